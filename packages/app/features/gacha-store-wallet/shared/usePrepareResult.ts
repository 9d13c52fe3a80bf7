import { useLazyQuery } from '~/data/client/useLazyQuery';
import { GachaResultDocument } from '../GachaResult/GachaResult.generated';
import { gachaTicketId } from './gachaTicketId';

/** Loads a new order and its cards' pictures while the draw's animation plays, so that the result stands complete at its end. */
export function usePrepareResult() {
  const [readOrder] = useLazyQuery(GachaResultDocument, { fetchPolicy: 'network-only' });

  return async function prepareResult(gachaOrderId: string) {
    // The result asks again itself, and tells a failure.
    const { data } = await readOrder({ variables: { gachaOrderId, gachaTicketId } }).catch(() => ({ data: undefined }));
    for (const { userItem } of data?.user?.gachaOrder?.rewardItems ?? []) {
      const { front, back } = userItem?.item?.thumbnail ?? {};
      for (const picture of [front, back]) new Image().src = picture?.mediumUri ?? picture?.uri ?? '';
    }
  };
}
