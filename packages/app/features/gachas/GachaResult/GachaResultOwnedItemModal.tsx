/*
 * Opens when the parent passes a portfolio and closes when the parent clears it, with the actions
 * of useOwnedItemActions spread into the detail view.
 */
import { Modal } from 'morvel-ui';
import { OverlayPage } from '~/core/frame/OverlayPage';
import { OwnedItemDetailTemplate } from '~/features/items/shared/ownedItem/OwnedItemDetailTemplate';
import { type OwnedItem, useOwnedItemActions } from '~/features/items/shared/ownedItem/useOwnedItemActions';

interface GachaResultOwnedItemModalProps {
  portfolio: OwnedItem | null | undefined;
  onClose: () => void;
}

/** A drawn item as its owner sees it, with everything they can do with it. */
export function GachaResultOwnedItemModal({ portfolio, onClose }: GachaResultOwnedItemModalProps) {
  // Runs while the modal is closed too, with no portfolio, since a hook can't be called
  // conditionally.
  const actions = useOwnedItemActions(portfolio);
  return (
    <Modal bare open={!!portfolio} onClose={onClose} aria-label={portfolio?.item?.title ?? undefined}>
      <OverlayPage>
        <OwnedItemDetailTemplate state={{ loading: false, portfolio }} onClose={onClose} {...actions} />
      </OverlayPage>
    </Modal>
  );
}
