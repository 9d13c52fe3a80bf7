import { useRef } from 'react';
import { useMessage } from '~/core/messages/useMessage';
import { isTransportFailure } from '~/data/client/OperationError';
import { useLazyQuery } from '~/data/client/useLazyQuery';
import { useMutation } from '~/data/client/useMutation';
import { PortfolioDocument } from '~/data/documents/portfolio.generated';
import type { PortfolioConnectionFragment } from '~/data/documents/fragments/PortfolioConnection.generated';
import { countTicketsLeft, type TicketAttempt } from './countTicketsLeft';
import { pickUsableTicketSerialIds } from './pickUsableTicketSerialIds';
import { UseTicketDocument } from './UseTicket.generated';

/**
 * Uses one ticket, or with `chooseCount` as many as are wanted, and tells a failure.
 * Resolves with how many are still to be used: a used ticket can't be given back, so the next try must ask for these only.
 */
export function useTickets(owned: PortfolioConnectionFragment | null | undefined) {
  const { showError } = useMessage();
  const [sendTicket] = useMutation(UseTicketDocument);
  const [readHolding] = useLazyQuery(PortfolioDocument, { fetchPolicy: 'network-only' });
  /** Whether these were used was never told; a later refusal may only say that they were. */
  const unanswered = useRef(new Set<string>());
  const itemId = owned?.item?.id ?? '';

  async function send(serialId: string): Promise<TicketAttempt & { error?: unknown }> {
    try {
      await sendTicket({ variables: { inputs: { itemId, serialId } } });
      return { serialId, outcome: 'used' };
    } catch (error) {
      if (isTransportFailure(error)) unanswered.current.add(serialId);
      return { serialId, outcome: unanswered.current.has(serialId) ? 'unanswered' : 'refused', error };
    }
  }

  return async function onUseTicket(count: number, chooseCount: boolean) {
    const wanted = chooseCount ? count : 1;
    const attempts = await Promise.all(pickUsableTicketSerialIds(owned?.serials ?? [], wanted).map(send));
    const failed = attempts.find(({ outcome }) => outcome !== 'used');
    if (!failed) return wanted - attempts.length;

    const { data } = await readHolding({ variables: { id: itemId } }).catch(() => ({ data: undefined }));
    const left = countTicketsLeft(attempts, data?.portfolio?.serials ?? []);
    if (left) showError(failed.error);
    return left;
  };
}
