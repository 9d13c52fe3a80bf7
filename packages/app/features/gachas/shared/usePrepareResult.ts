import { useLazyQuery } from '~/data/client/useLazyQuery';
import { GachaResultDocument } from './GachaResult.generated';
import { gachaTicketId } from './gachaTicketId';
import { listImagesToPreload } from './resultCards';

/** Preloads a new order and its cards' images while the draw's animation plays, so that the result is complete at its end. */
export function usePrepareResult() {
  const [readOrder] = useLazyQuery(GachaResultDocument, { fetchPolicy: 'network-only' });

  return async function prepareResult(gachaOrderId: string) {
    // No error is shown here: the result screen runs the query again itself, and shows why it fails.
    const { data } = await readOrder({ variables: { gachaOrderId, gachaTicketId } }).catch(() => ({ data: undefined }));
    for (const uri of listImagesToPreload(data?.user?.gachaOrder?.rewardItems)) new Image().src = uri;
  };
}
