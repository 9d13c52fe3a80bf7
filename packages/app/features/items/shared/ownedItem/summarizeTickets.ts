import type { UserItemSerialDetailFragment } from '~/data/documents/fragments/UserItemSerialDetail.generated';

interface TicketUseSummary {
  /** None can be used. */
  disabled: boolean;
  /** Those to choose from; 0 where there is nothing to choose. */
  unusedCount: number;
  formattedUsedAt: string | null;
  /** Of several that all ran out unused. */
  formattedExpiredAt: string | null;
  /** Used up: what the person at the door wants to see. */
  succeed: boolean;
}

const none: TicketUseSummary = {
  disabled: false,
  unusedCount: 0,
  formattedUsedAt: null,
  formattedExpiredAt: null,
  succeed: false,
};

/** What a fan's copies of one ticket come to. */
export function summarizeTickets(serials: readonly UserItemSerialDetailFragment[] | null | undefined): TicketUseSummary {
  if (!serials) return none;
  const tickets = serials.flatMap(({ serial }) => serial?.ticketStatus ?? []);
  const unusedCount = tickets.filter(({ canUseTicket }) => canUseTicket).length;
  if (unusedCount) return { ...none, unusedCount: serials.length > 1 ? unusedCount : 0 };

  const latest = (time: 'usedAt' | 'expiredAt') => [...tickets].sort((one, other) => (other[time] ?? 0) - (one[time] ?? 0)).at(0);
  const formattedUsedAt = latest('usedAt')?.formattedUsedAt ?? null;
  return {
    ...none,
    disabled: true,
    formattedUsedAt,
    formattedExpiredAt: serials.length > 1 && !formattedUsedAt ? (latest('expiredAt')?.formattedExpiredAt ?? null) : null,
    succeed: !!formattedUsedAt,
  };
}
