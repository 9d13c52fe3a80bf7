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

/** In milliseconds. In a venue there may be no connection for hours, and at its door others queue behind the fan. */
const timing = { idempotencyWindow: 86_400_000, timeout: 10_000 };

/**
 * Uses one ticket, or with `chooseCount` as many as `count` says, and shows an error.
 * Resolves with how many are still to be used: a used ticket can't be given back, so the next try must ask for these only.
 */
export function useTickets(owned: PortfolioConnectionFragment | null | undefined) {
  const { showError, dismiss } = useMessage();
  const errorMessageId = useRef(0);
  const [sendTicket] = useMutation(UseTicketDocument);
  const [refetchPortfolio] = useLazyQuery(PortfolioDocument, { fetchPolicy: 'network-only' });
  const itemId = owned?.item?.id ?? '';
  // This query must not contain `ticketStatus`: after a lost answer the ticket would count as used, and the next swipe would use
  // another.
  const affectedQuery = { query: PortfolioDetailDocument, variables: { id: itemId } };

  return async function onUseTicket(count: number, chooseCount: boolean) {
    dismiss(errorMessageId.current);
    const wanted = chooseCount ? count : 1;
    const serialIds = pickUsableTicketSerialIds(owned?.serials ?? [], wanted);
    const uses = serialIds.map((serialId) =>
      sendTicket({ variables: { inputs: { itemId, serialId } }, affectedQuery, ...timing }),
    );
    const errors = (await Promise.allSettled(uses)).flatMap((use) => (use.status === 'rejected' ? [use.reason] : []));
    if (!errors.length) return wanted - serialIds.length;

    errorMessageId.current = showError(errors.find((error) => !isOutcomeUnknown(error)) ?? errors[0]);
    // Another phone may have used them.
    if (!errors.some(isOutcomeUnknown)) refetchPortfolio({ variables: { id: itemId } }).catch(() => undefined);
    return errors.length;
  };
}
