import { useState } from 'react';
import { useMessage } from '~/core/messages/useMessage';
import { captureError } from '~/core/reports/captureError';
import { leavesOpen } from '~/data/client/OperationError';
import { UnconfirmedPurchase } from '~/features/wallet/shared/purchaseInAppProduct';

/** What each screen gives to the acts that change a membership. */
export interface MembershipScreen {
  /** Names its failures in the crash reports. */
  tag: string;
  failed: string;
  /** Reads the screen's memberships anew. */
  refetch: () => Promise<unknown>;
}

interface ActOptions extends MembershipScreen {
  completed: string;
  /** Tells the server's own words instead of `failed`. */
  tellsReason?: boolean;
}

/** One act that changes a membership, from the question to the word that it is done. `subject` is what the fan is asked about. */
export function useMembershipAct<Subject>(act: (subject: Subject) => Promise<unknown>, options: ActOptions) {
  const { tag, completed, failed, tellsReason, refetch } = options;
  const { showError, showMessage } = useMessage();
  const [subject, setSubject] = useState<Subject>();
  const [open, setOpen] = useState(false);

  async function onConfirm() {
    if (subject) {
      try {
        await act(subject);
        // The membership has changed, even if this fails.
        await refetch().catch(() => undefined);
        showMessage(completed);
      } catch (error) {
        captureError(error, tag);
        showError(tellsReason || error instanceof UnconfirmedPurchase ? error : failed);
        void refetch().catch(() => undefined);
        // The question stays: another yes is another try of the same.
        if (leavesOpen(error)) throw error;
      }
    }
    setOpen(false);
  }

  return {
    open,
    subject,
    onAsk(next: Subject) {
      setSubject(next);
      setOpen(true);
    },
    onConfirm,
    onClose: () => setOpen(false),
  };
}
