import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { isOutcomeUnknown, isRefusal, OperationError } from '~/data/client/OperationError';
import { retryUntilAnswered } from '~/data/client/retryUntilAnswered';
import { useMutation } from '~/data/client/useMutation';
import { ensureMetaMask } from '~/features/wallet/shared/crypto/metaMask';
import { AddItemToCollectionDocument, RemoveItemToCollectionDocument } from './ConsoleCollectionDetail.generated';

const tokenUriOf = (itemId: string) => `${EnvironmentConfig.nft?.tokenURIPrefix}MorvelDigitalItem/items/${itemId}/metadata.json`;

const refetchQueries = ['ConsoleCollectionDetail'];

/** Adds one of the artist's items to a collection. In an NFT collection it only stays if the artist has signed for it. */
export function useAddItem({ id: collectionId, isNft }: { id: string; isNft: boolean }) {
  const { user } = useCurrentUser();
  const [addItem] = useMutation(AddItemToCollectionDocument, { refetchQueries });
  const [add, addingItem] = useAsyncAction((itemId: string) => addItem({ variables: { collectionId, itemId } }));
  const [removeItem] = useMutation(RemoveItemToCollectionDocument, { refetchQueries });

  async function register(itemId: string) {
    const { registerItemVoucher } = await import('../shared/voucher/registerItemVoucher');
    await registerItemVoucher({ itemId, artistId: user?.uid ?? '', tokenURI: tokenUriOf(itemId) });
  }

  /**
   * Removes the item again. False if the server refuses because the item is registered: the registration has succeeded then, and
   * only its answer was lost.
   */
  async function undo(itemId: string) {
    const act = () => removeItem({ variables: { collectionId, itemId } });
    try {
      await act();
      return true;
    } catch (error) {
      if (error instanceof OperationError && error.errorCode === 'ITEM_REGISTERED') return false;
      // An unsigned item that stayed in the collection could never be chosen again.
      if (isOutcomeUnknown(error)) void retryUntilAnswered(act);
      throw error;
    }
  }

  async function onAddItem(itemId: string) {
    // First of all, since browsers let it open a window only right after the tap. If it fails, nothing has been added yet.
    if (isNft) ensureMetaMask();
    try {
      await add(itemId);
      if (isNft) await register(itemId);
    } catch (error) {
      // Without NFTs nothing has to be undone: adding the same item twice does no harm.
      if (!isNft || isRefusal(error) || (await undo(itemId))) throw error;
    }
  }

  return { onAddItem, addingItem };
}
