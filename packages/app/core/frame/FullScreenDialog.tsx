import { IconButton, Modal } from 'morvel-ui';
import type { ReactNode } from 'react';
import { BaseLayout } from './BaseLayout';
import { OverlayPage } from './OverlayPage';

interface FullScreenDialogProps {
  open: boolean;
  onClose: () => void;
  title: string;
  /** Shows a back arrow in place of the cross, for a preview between two steps. */
  isStep?: boolean;
  /** At the end of its header. */
  right?: ReactNode;
  children?: ReactNode;
}

/** A dialog that covers the whole page. It has no URL of its own. */
export const FullScreenDialog = ({ open, onClose, title, isStep, right, children }: FullScreenDialogProps) => {
  const CloseButton = isStep ? IconButton.Back : IconButton.Close;
  return (
    <Modal bare open={open} onClose={onClose} aria-label={title}>
      <OverlayPage>
        <BaseLayout isFullScreen header={{ left: <CloseButton edge="start" onClick={onClose} />, title, right }}>
          {children}
        </BaseLayout>
      </OverlayPage>
    </Modal>
  );
};
