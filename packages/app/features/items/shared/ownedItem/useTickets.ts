import { useRef } from 'react';
import { useMessage } from '~/core/messages/useMessage';
import { isOutcomeUnknown } from '~/data/client/OperationError';
import { useLazyQuery } from '~/data/client/useLazyQuery';
import { useMutation } from '~/data/client/useMutation';
import type { PortfolioConnectionFragment } from '~/data/documents/fragments/PortfolioConnection.generated';
import { PortfolioDetailDocument } from '../ItemInformation.generated';
import { pickUsableTicketSerialIds } from './pickUsableTicketSerialIds';
import { PortfolioDocument } from './portfolio.generated';
import { UseTicketDocument } from './UseTicket.generated';

/** In milliseconds. Below a hall there may be no connection for long, and at its door others wait behind the fan. */
const timing = { idempotencyWindow: 86_400_000, timeout: 10_000 };

/**
 * Uses one ticket, or with `chooseCount` as many as are wanted, and tells a failure.
 * Resolves with how many are still to be used: a used ticket can't be given back, so the next try must ask for these only.
 */
export function useTickets(owned: PortfolioConnectionFragment | null | undefined) {
  const { showError, dismiss } = useMessage();
  const complaint = useRef(0);
  const [sendTicket] = useMutation(UseTicketDocument);
  const [readHolding] = useLazyQuery(PortfolioDocument, { fetchPolicy: 'network-only' });
  const itemId = owned?.item?.id ?? '';
  // Says nothing of the tickets' state: after a lost answer one would count as used, and the next swipe would take another.
  const affectedQuery = { query: PortfolioDetailDocument, variables: { id: itemId } };

  return async function onUseTicket(count: number, chooseCount: boolean) {
    dismiss(complaint.current);
    const wanted = chooseCount ? count : 1;
    const serialIds = pickUsableTicketSerialIds(owned?.serials ?? [], wanted);
    const uses = serialIds.map((serialId) =>
      sendTicket({ variables: { inputs: { itemId, serialId } }, affectedQuery, ...timing }),
    );
    const errors = (await Promise.allSettled(uses)).flatMap((use) => (use.status === 'rejected' ? [use.reason] : []));
    if (!errors.length) return wanted - serialIds.length;

    complaint.current = showError(errors.find((error) => !isOutcomeUnknown(error)) ?? errors[0]);
    // Another phone may have used them.
    if (!errors.some(isOutcomeUnknown)) readHolding({ variables: { id: itemId } }).catch(() => undefined);
    return errors.length;
  };
}
