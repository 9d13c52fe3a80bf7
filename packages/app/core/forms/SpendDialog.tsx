import { Button, InformationModal } from 'morvel-ui';
import { memo, type ReactNode, startTransition, useEffect, useRef, useState } from 'react';
import { whenIdle } from '~/data/whenIdle';
import { useOneAtATime } from './useOneAtATime';

interface SpendDialogProps {
  open: boolean;
  onClose: () => void;
  /** Called in place of `onClose` when the fan taps beside the dialog or presses Escape. */
  onDismiss?: () => void;
  title: string;
  content: ReactNode;
  cancelText: string;
  confirmText: string;
  /** Pays, tells a failure itself, and closes the dialog. Rejecting lets the fan try again in the open dialog. */
  onConfirm: () => Promise<unknown> | unknown;
  /** Also after the answer, such as while a film plays. */
  busy?: boolean;
  disabled?: boolean;
  /**
   * Draws the closed dialog while the page idles, so that it opens at once. Not for one that opens above a sheet: of the two,
   * the one drawn first lies below.
   */
  isMadeAhead?: boolean;
}

/**
 * Asks before anything is paid. After the tap it stays open until there is an answer: closing it would look like a way to
 * cancel.
 */
export const SpendDialog = memo(
  function SpendDialog(props: SpendDialogProps) {
    const {
      open,
      onClose,
      onDismiss = onClose,
      title,
      content,
      cancelText,
      confirmText,
      onConfirm,
      busy,
      disabled,
      isMadeAhead,
    } = props;
    const [confirm, confirming] = useOneAtATime(async () => onConfirm(), { open });
    const isPaying = busy || confirming;
    const [isIdle, setIdle] = useState(false);
    useEffect(() => {
      if (isMadeAhead) whenIdle(() => startTransition(() => setIdle(true)));
    }, [isMadeAhead]);

    const confirmButton = useRef<HTMLButtonElement>(null);
    const wasPaying = useRef(false);
    useEffect(() => {
      // The button was disabled while paying, so it has lost the focus. It needs it back for Escape to close the dialog.
      const isLost = wasPaying.current && !isPaying && document.activeElement === document.body;
      if (open && isLost) confirmButton.current?.focus();
      wasPaying.current = isPaying;
    }, [open, isPaying]);

    return (
      <InformationModal
        open={open}
        onClose={isPaying ? undefined : onDismiss}
        disableEnforceFocus
        keepMounted={isMadeAhead && isIdle}
        title={title}
        content={content}
        buttons={
          <>
            <Button
              ref={confirmButton}
              size="large"
              loading={isPaying}
              disabled={disabled}
              onClick={() => confirm().catch(() => undefined)}
              sx={{ minWidth: 212 }}
            >
              {confirmText}
            </Button>
            <Button variant="text" color="primary" disabled={isPaying} onClick={onClose}>
              {cancelText}
            </Button>
          </>
        }
      />
    );
  },
  // Nobody sees what changes in a closed dialog.
  (before, after) => !before.open && !after.open,
);
