import { useState } from 'react';
import { useMessage } from '~/core/messages/useMessage';
import { captureError } from '~/core/reports/captureError';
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

/** What a `ConfirmDialog` needs for one act that changes a membership. `subject` is what the fan is asked about. */
export function useMembershipAct<Subject>(act: (subject: Subject) => Promise<unknown>, options: ActOptions) {
  const { tag, completed, failed, tellsReason, refetch } = options;
  const { showError } = useMessage();
  const [subject, setSubject] = useState<Subject>();
  const [open, setOpen] = useState(false);

  return {
    open,
    subject,
    onAsk(next: Subject) {
      setSubject(next);
      setOpen(true);
    },
    onClose: () => setOpen(false),
    async onConfirm() {
      if (subject) await act(subject);
      // The membership has changed, even if this fails.
      await refetch().catch(() => undefined);
    },
    successText: completed,
    onError(error: unknown) {
      captureError(error, tag);
      showError(tellsReason || error instanceof UnconfirmedPurchase ? error : failed);
      refetch().catch(() => undefined);
    },
  };
}
