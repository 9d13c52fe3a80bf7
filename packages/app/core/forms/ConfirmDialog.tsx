import { Button, InformationModal } from 'morvel-ui';
import { memo, type ReactNode, startTransition, useEffect, useState } from 'react';
import { isOutcomeUnknown } from '~/data/client/OperationError';
import { whenIdle } from '~/data/whenIdle';
import { useMessage } from '../messages/useMessage';
import { useAsyncAction } from './useAsyncAction';

interface ConfirmDialogProps {
  open: boolean;
  onClose: () => void;
  /** Called in place of `onClose` when the fan taps beside the dialog or presses Escape. */
  onDismiss?: () => void;
  title: string;
  content?: ReactNode;
  cancelText: string;
  confirmText: string;
  /**
   * The confirmed action. If it fails, it rejects with the server's own error, since any other counts as a refusal. What must not
   * be tried again, such as a payment that may still come through, resolves.
   */
  onConfirm: () => Promise<unknown> | unknown;
  /** Shown after a success, and the dialog closes. Without it, `onConfirm` closes the dialog or opens another page. */
  successText?: string;
  /** Shows an error in place of `showError`. */
  onError?: (error: unknown) => unknown;
  /** The dialog stays open after a refusal, too. */
  staysOpenOnRefusal?: boolean;
  /** Called in place of `onClose` after a refusal, for what has to be refetched then. */
  onRefusal?: (refusal: unknown) => unknown;
  /** Keeps the dialog busy after the answer, such as while a video plays. */
  busy?: boolean;
  disabled?: boolean;
  /**
   * Renders the closed dialog while the browser is idle, so that it opens at once. Not for one that opens above a sheet: of the
   * two, the one rendered first lies below.
   */
  prerender?: boolean;
}

/**
 * A confirmation dialog for payments, deletions and whatever else can't be undone. It stays open until there is an answer: closing
 * it would look like a way to cancel. A refusal closes it. After a lost answer it stays: confirming again retries the same mutation.
 */
export const ConfirmDialog = memo(
  function ConfirmDialog(props: ConfirmDialogProps) {
    const { showError, showMessage } = useMessage();
    const {
      open,
      onClose,
      onDismiss = onClose,
      title,
      content,
      cancelText,
      confirmText,
      onConfirm,
      successText,
      onError = showError,
      staysOpenOnRefusal,
      onRefusal = onClose,
      busy,
      disabled,
      prerender,
    } = props;
    const [confirm, confirming] = useAsyncAction(
      async () => {
        try {
          await onConfirm();
        } catch (error) {
          onError(error);
          if (staysOpenOnRefusal || isOutcomeUnknown(error)) throw error;
          return onRefusal(error);
        }
        if (!successText) return;
        showMessage(successText);
        onClose();
      },
      { open },
    );
    const isBusy = busy || confirming;
    const [isIdle, setIdle] = useState(false);
    useEffect(() => {
      if (prerender) whenIdle(() => startTransition(() => setIdle(true)));
    }, [prerender]);

    return (
      <InformationModal
        open={open}
        onClose={isBusy ? undefined : onDismiss}
        disableEnforceFocus
        keepMounted={prerender && isIdle}
        title={title}
        content={content}
        buttons={
          <>
            <Button
              size="large"
              loading={isBusy}
              disabled={disabled}
              // While it fades out, the dialog still takes taps.
              onClick={() => open && confirm().catch(() => undefined)}
              sx={{ minWidth: 212 }}
            >
              {confirmText}
            </Button>
            <Button variant="text" color="primary" disabled={isBusy} onClick={onClose}>
              {cancelText}
            </Button>
          </>
        }
      />
    );
  },
  // A closed dialog needn't render again.
  (before, after) => !before.open && !after.open,
);
