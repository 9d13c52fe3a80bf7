import type { UserItemSerialDetailFragment } from '~/data/documents/fragments/UserItemSerialDetail.generated';

interface TicketUseSummary {
  /** None can be used. */
  disabled: boolean;
  /** How many the fan can choose from; 0 also for a single ticket, which leaves no choice. */
  unusedCount: number;
  formattedUsedAt: string | null;
  /** The first expiry of those that can be used; if none can, the latest. */
  formattedExpiredAt: string | null;
  /** None can be used any more, and at least one was used: the staff at the door then see a check mark. */
  succeed: boolean;
}

const none: TicketUseSummary = {
  disabled: false,
  unusedCount: 0,
  formattedUsedAt: null,
  formattedExpiredAt: null,
  succeed: false,
};

/** Summarises the states of a fan's copies of one ticket. */
export function summarizeTickets(serials: readonly UserItemSerialDetailFragment[] | null | undefined): TicketUseSummary {
  if (!serials) return none;
  const tickets = serials.flatMap(({ serial }) => serial?.ticketStatus ?? []);
  const usable = tickets.filter(({ canUseTicket }) => canUseTicket);
  if (usable.length) {
    const [{ formattedExpiredAt }] = usable.sort((one, other) => (one.expiredAt ?? Infinity) - (other.expiredAt ?? Infinity));
    return { ...none, unusedCount: serials.length > 1 ? usable.length : 0, formattedExpiredAt };
  }

  const latest = (time: 'usedAt' | 'expiredAt') => [...tickets].sort((one, other) => (other[time] ?? 0) - (one[time] ?? 0)).at(0);
  const formattedUsedAt = latest('usedAt')?.formattedUsedAt ?? null;
  return {
    ...none,
    disabled: true,
    formattedUsedAt,
    formattedExpiredAt: latest('expiredAt')?.formattedExpiredAt ?? null,
    succeed: !!formattedUsedAt,
  };
}
