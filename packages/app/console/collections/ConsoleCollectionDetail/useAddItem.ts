import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { loadBundle } from '~/core/router/loadBundle';
import { OperationError } from '~/data/client/OperationError';
import { useMutation } from '~/data/client/useMutation';
import { ensureMetaMask } from '../../../features/items/shared/wallet/metaMask';
import { AddItemToCollectionDocument, RemoveItemToCollectionDocument } from './ConsoleCollectionDetail.generated';

const tokenUriOf = (itemId: string) => `${EnvironmentConfig.nft?.tokenURIPrefix}MorvelDigitalItem/items/${itemId}/metadata.json`;

/** Puts one more of the artist's items into a collection. One with NFTs keeps only what the artist has signed for. */
export function useAddItem({ id: collectionId, isNft }: { id: string; isNft: boolean }) {
  const { user } = useCurrentUser();
  const [add, { loading: addingItem }] = useMutation(AddItemToCollectionDocument, {
    refetchQueries: ['ConsoleCollectionDetail'],
  });
  const [takeOut] = useMutation(RemoveItemToCollectionDocument);

  async function register(itemId: string) {
    const { registerItemVoucher } = await loadBundle(() => import('../../../features/items/shared/voucher/registerItemVoucher'));
    await registerItemVoucher({ itemId, artistId: user?.uid ?? '', tokenURI: tokenUriOf(itemId) });
  }

  async function onAddItem(itemId: string) {
    // In the tap itself, since it may open a window; and before the item goes in for nothing.
    if (isNft) ensureMetaMask();
    const variables = { collectionId, itemId };
    // Twice the same is once: after a lost answer another try does no harm.
    await add({ variables });
    if (!isNft) return;
    try {
      await register(itemId);
    } catch (failure) {
      try {
        await takeOut({ variables });
      } catch (refusal) {
        // Only the relay's answer was lost, then.
        if (refusal instanceof OperationError && refusal.errorCode === 'ITEM_REGISTERED') return;
        throw refusal;
      }
      throw failure;
    }
  }

  return { onAddItem, addingItem };
}
