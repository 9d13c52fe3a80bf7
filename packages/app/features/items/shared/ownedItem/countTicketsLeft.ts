import type { UserItemSerialDetailFragment } from '~/data/documents/fragments/UserItemSerialDetail.generated';

export interface TicketAttempt {
  serialId: string;
  /** "unanswered": the server may have used the ticket all the same. */
  outcome: 'used' | 'refused' | 'unanswered';
}

/**
 * How many of the tickets sent out still have to be used, by the holding as it was read afterwards.
 * A refused ticket counts as left even when it is used by now: it was used elsewhere, and lets nobody in here.
 */
export function countTicketsLeft(attempts: readonly TicketAttempt[], serials: readonly UserItemSerialDetailFragment[]) {
  const used = new Set(serials.filter(({ serial }) => serial?.ticketStatus?.isUsed).map(({ id }) => id));
  return attempts.filter(({ serialId, outcome }) => outcome === 'refused' || (outcome === 'unanswered' && !used.has(serialId)))
    .length;
}
