import type { ReactNode } from 'react';
import { Button, InformationModal } from 'morvel-ui';
import { useOneAtATime } from '~/core/forms/useOneAtATime';

interface SpendDialogProps {
  open: boolean;
  onClose: () => void;
  title: string;
  content: ReactNode;
  cancelText: string;
  confirmText: string;
  /** Pays, tells a failure itself, and closes the dialog. Rejecting lets the fan try again in the open dialog. */
  onConfirm: () => Promise<unknown> | unknown;
  /** Something else that pays is still under way. */
  busy?: boolean;
  disabled?: boolean;
}

/** Asks before anything is paid. Once confirmed it stays until the answer is there: a closed dialog would look like a way back. */
export function SpendDialog({ open, onClose, title, content, cancelText, confirmText, onConfirm, busy, disabled }: SpendDialogProps) {
  const [confirm, confirming] = useOneAtATime(async () => onConfirm(), open);
  const isPaying = busy || confirming;
  return (
    <InformationModal
      open={open}
      onClose={() => !isPaying && onClose()}
      disableEnforceFocus
      title={title}
      content={content}
      cancelText={cancelText}
      buttons={
        <Button size="large" loading={isPaying} disabled={disabled} onClick={() => confirm().catch(() => undefined)} sx={{ minWidth: 212 }}>
          {confirmText}
        </Button>
      }
    />
  );
}
