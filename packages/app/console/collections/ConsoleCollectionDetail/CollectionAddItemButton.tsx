/*
 * Leads from the create button through the item picker to the added item. For an NFT collection
 * without a connected wallet, the button opens the wallet dialogs instead of the picker. While an
 * item is being added, the progress modal lies over the picker, which closes only on success.
 */
import { useState } from 'react';
import { useMessage } from '~/core/messages/useMessage';
import { ItemType } from '~/data/types/schema.generated';
import { ConnectWalletDialogs } from '~/features/wallet/shared/crypto/ConnectWalletDialogs';
import type { ConnectWallet } from '~/features/wallet/shared/crypto/useConnectWallet';
import { useTranslator } from '~/locales/useTranslator';
import { ItemPickerDialog } from '../../items/shared/ItemPickerDialog';
import { CreateButton } from '../../shell/CreateButton';
import { AddItemProgressModal } from './AddItemProgressModal';
import { PickerItemCard } from './PickerItemCard';

interface CollectionAddItemButtonProps {
  isNft: boolean;
  /**
   * Undefined counts as no wallet here, so render the button for an NFT collection only once this
   * is known.
   */
  hasWallet?: boolean;
  connectWallet: ConnectWallet;
  /** True while the item is being added to the collection. */
  addingItem: boolean;
  onAddItem: (itemId: string) => Promise<unknown>;
}

/**
 * The item types that an NFT collection accepts. Other collections take any type.
 */
const nftTypes: ItemType[] = [ItemType.Audio, ItemType.Video, ItemType.Magazine, ItemType.Wallpaper, ItemType.Avatar];

/** Adds one of the artist's items to the collection. An item is in one collection at most, so only free ones are offered. */
export function CollectionAddItemButton(props: CollectionAddItemButtonProps) {
  const { isNft, hasWallet, connectWallet, addingItem, onAddItem } = props;
  const { t } = useTranslator('consoleCollectionCreate');
  const { showError, showMessage } = useMessage();
  const [open, setOpen] = useState(false);
  // True for the whole of `onAddItem`, whereas the `addingItem` prop covers only the adding
  // itself. The modal needs both to tell its two steps apart.
  const [adding, setAdding] = useState(false);

  // A failure is shown and not passed on, so the picker stays open for another try. `adding` is
  // reset after either outcome, or the modal would stay.
  async function add(itemId: string) {
    setAdding(true);
    try {
      await onAddItem(itemId);
      showMessage(t('editMessage'), 'success');
      setOpen(false);
    } catch (error) {
      showError(error);
    }
    setAdding(false);
  }

  return (
    <>
      <CreateButton aria-haspopup="dialog" onClick={() => (isNft && !hasWallet ? connectWallet.onOpen() : setOpen(true))} />
      {isNft && <ConnectWalletDialogs connectWallet={connectWallet} />}
      <ItemPickerDialog
        open={open}
        onClose={() => setOpen(false)}
        t={t}
        isOffered={({ collection, type }) => !collection && (!isNft || nftTypes.includes(type))}
        renderItem={(choice) => <PickerItemCard key={choice.item.id} {...choice} />}
        onAdd={({ id }) => add(id)}
      />
      <AddItemProgressModal open={adding} isNft={isNft} addingItem={addingItem} nftIssuing={adding} />
    </>
  );
}
