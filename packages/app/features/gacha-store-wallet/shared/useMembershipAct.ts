import { useState } from 'react';
import { captureError } from '~/core/device/captureError';
import { useMessage } from '~/core/messages/useMessage';

/** What each screen gives to the acts that change a membership. */
export interface MembershipScreen {
  /** Names its failures in the crash reports. */
  tag: string;
  failed: string;
  /** Reads the screen's memberships anew. */
  refetch: () => Promise<unknown>;
  /** After a refusal, and where no answer came: only the server knows what holds then. */
  onFailure: () => unknown;
}

interface ActOptions extends MembershipScreen {
  completed: string;
  /** Tells the server's own words instead of `failed`. */
  tellsReason?: boolean;
}

/** One act that changes a membership, from the question to the word that it is done. `subject` is what the fan is asked about. */
export function useMembershipAct<Subject>(act: (subject: Subject) => Promise<unknown>, options: ActOptions) {
  const { tag, completed, failed, tellsReason, refetch, onFailure } = options;
  const { showError, showMessage } = useMessage();
  const [subject, setSubject] = useState<Subject>();
  const [open, setOpen] = useState(false);

  async function onConfirm() {
    if (subject) {
      try {
        await act(subject);
        // When this fails, it is done all the same.
        await refetch().catch(() => undefined);
        showMessage(completed);
      } catch (error) {
        captureError(error, tag);
        showError(tellsReason ? error : failed);
        onFailure();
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
