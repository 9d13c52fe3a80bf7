import type { UserItemSerialDetailFragment } from '~/data/documents/fragments/UserItemSerialDetail.generated';

/** The first tickets that can be used, in the order of the list. */
export const pickUsableTicketSerialIds = (serials: readonly UserItemSerialDetailFragment[], count: number) =>
  serials
    .filter(({ serial }) => serial?.ticketStatus?.canUseTicket)
    .slice(0, count)
    .map(({ id }) => id);
