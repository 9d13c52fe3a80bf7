import { useState } from 'react';
import { usePayment } from '~/core/forms/usePayment';
import { useSettle } from '~/core/forms/useSettle';
import { useMessage } from '~/core/messages/useMessage';
import { captureError } from '~/core/reports/captureError';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { HeldMembershipDocument, type HeldMembershipQuery } from './ChangeMembership.generated';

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
        showError(tellsReason ? error : failed);
        void refetch().catch(() => undefined);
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

/** Begins a membership, or makes it a dearer one. All that changes the same membership waits until it is known what was paid. */
export function usePayMembership<Input>(artistId: string, pay: (input: Input, requestId: string) => Promise<unknown>) {
  const holdings = { query: HeldMembershipDocument, variables: { id: artistId } };
  return usePayment({ about: `membership ${artistId}`, pay, holdings });
}

type Held = NonNullable<NonNullable<HeldMembershipQuery['artist']>['patron']>;

/** Changes what becomes of a membership when the period that is paid for ends. */
export function useArrangeMembership<Input extends { artistId: string }>(
  act: (input: Input, requestId: string) => Promise<unknown>,
  isArranged: (held: Held, input: Input) => boolean | null,
) {
  const client = useGraphqlClient();
  return useSettle({
    act,
    async isDone(input: Input) {
      const variables = { id: input.artistId };
      const { data } = await client.query({ query: HeldMembershipDocument, variables, fetchPolicy: 'network-only' });
      const held = data?.artist?.patron;
      return !!held && !!isArranged(held, input);
    },
  });
}
