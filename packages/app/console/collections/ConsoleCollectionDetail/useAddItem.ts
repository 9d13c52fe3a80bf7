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

  /** Takes the item out again. False if the server refuses because the item is registered: then only the answer was lost. */
  async function undo(itemId: string) {
    const act = () => removeItem({ variables: { collectionId, itemId } });
    try {
      await act();
      return true;
    } catch (refusal) {
      if (refusal instanceof OperationError && refusal.errorCode === 'ITEM_REGISTERED') return false;
      // An unsigned item that stayed in the collection could never be chosen again.
      if (isOutcomeUnknown(refusal)) void retryUntilAnswered(act);
      throw refusal;
    }
  }

  async function onAddItem(itemId: string) {
    // Right in the tap, since it may open a window, which browsers allow only then. If it fails, nothing has been added yet.
    if (isNft) ensureMetaMask();
    try {
      await add(itemId);
      if (isNft) await register(itemId);
    } catch (failure) {
      // Without a signature nothing has to be undone: adding the same item twice does no harm.
      if (!isNft || isRefusal(failure) || (await undo(itemId))) throw failure;
    }
  }

  return { onAddItem, addingItem };
}
