import { useRef } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { untilAnswered } from '~/core/forms/untilAnswered';
import { isTransportFailure, OperationError } from '~/data/client/OperationError';
import { useMutation } from '~/data/client/useMutation';
import { ensureMetaMask } from '../../../features/items/shared/wallet/metaMask';
import { AddItemToCollectionDocument, RemoveItemToCollectionDocument } from './ConsoleCollectionDetail.generated';

const tokenUriOf = (itemId: string) => `${EnvironmentConfig.nft?.tokenURIPrefix}MorvelDigitalItem/items/${itemId}/metadata.json`;

const refetchQueries = ['ConsoleCollectionDetail'];

/** Puts one more of the artist's items into a collection. One with NFTs keeps only what the artist has signed for. */
export function useAddItem({ id: collectionId, isNft }: { id: string; isNft: boolean }) {
  const { user } = useCurrentUser();
  const [add, { loading: addingItem }] = useMutation(AddItemToCollectionDocument, { refetchQueries });
  const [takeOut] = useMutation(RemoveItemToCollectionDocument, { refetchQueries });
  const unsigned = useRef('');
  // In the collection without a voucher, it couldn't be chosen again. What is out already does no harm.
  const takeOutLater = () =>
    untilAnswered(async () => unsigned.current && takeOut({ variables: { collectionId, itemId: unsigned.current } }));

  async function register(itemId: string) {
    const { registerItemVoucher } = await import('../../../features/items/shared/voucher/registerItemVoucher');
    await registerItemVoucher({ itemId, artistId: user?.uid ?? '', tokenURI: tokenUriOf(itemId) });
  }

  /** Leaves the collection as it was; false if the item is registered, and only the relay's answer was lost. */
  async function undo(itemId: string) {
    try {
      await takeOut({ variables: { collectionId, itemId } });
      return true;
    } catch (refusal) {
      if (refusal instanceof OperationError && refusal.errorCode === 'ITEM_REGISTERED') return false;
      if (isTransportFailure(refusal)) {
        unsigned.current = itemId;
        void takeOutLater();
      }
      throw refusal;
    }
  }

  async function onAddItem(itemId: string) {
    // In the tap itself, since it may open a window; and before the item goes in for nothing.
    if (isNft) ensureMetaMask();
    // The last try must not be undone below this one.
    unsigned.current = '';
    try {
      await add({ variables: { collectionId, itemId } });
      if (isNft) await register(itemId);
    } catch (failure) {
      const isRefused = failure instanceof OperationError && !isTransportFailure(failure);
      // Twice the same is once: where nothing is signed, another try after a lost answer does no harm.
      if (!isNft || isRefused || (await undo(itemId))) throw failure;
    }
  }

  return { onAddItem, addingItem };
}
