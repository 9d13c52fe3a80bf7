import { useLazyQuery } from '~/data/client/useLazyQuery';
import { GachaResultDocument } from './GachaResult.generated';
import { gachaTicketId } from './gachaTicketId';
import { listFirstPictures } from './resultCards';

/** Loads a new order and its cards' pictures while the draw's animation plays, so that the result stands complete at its end. */
export function usePrepareResult() {
  const [readOrder] = useLazyQuery(GachaResultDocument, { fetchPolicy: 'network-only' });

  return async function prepareResult(gachaOrderId: string) {
    // The result asks again itself, and tells a failure.
    const { data } = await readOrder({ variables: { gachaOrderId, gachaTicketId } }).catch(() => ({ data: undefined }));
    for (const uri of listFirstPictures(data?.user?.gachaOrder?.rewardItems)) new Image().src = uri;
  };
}
