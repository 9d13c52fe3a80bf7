import { useState } from 'react';
import { useMessage } from '~/core/messages/useMessage';
import { captureError } from '~/core/reports/captureError';
import { UnconfirmedPurchase } from '~/features/wallet/shared/purchaseInAppProduct';

/** What each screen passes to the hooks that change a membership. */
export interface MembershipScreen {
  /** Names its failures in the crash reports. */
  tag: string;
  failed: string;
  /** Refetches the screen's memberships. */
  refetch: () => Promise<unknown>;
}

interface ActOptions extends MembershipScreen {
  completed: string;
  /** Shows the server's own message instead of `failed`. */
  showsServerError?: boolean;
}

/** Props of the `ConfirmDialog` for one way to change a membership. `onAsk` opens it; `subject` is what it asks about. */
export function useMembershipAct<Subject>(act: (subject: Subject) => Promise<unknown>, options: ActOptions) {
  const { tag, completed, failed, showsServerError, refetch } = options;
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
      showError(showsServerError || error instanceof UnconfirmedPurchase ? error : failed);
      refetch().catch(() => undefined);
    },
  };
}
