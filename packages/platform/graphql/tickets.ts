/*
 * Describes the one gacha ticket there is and credits tickets from serials, each of which can be
 * claimed once. Queries show the ticket, a serial and the viewer's own balance. The mutation marks
 * a serial as claimed by the viewer, then adds its tickets to their purse.
 */
import { picture } from '../storage/service.ts';
import { now } from '../world/clock.ts';
import { artists, organizationId, type User } from '../world/people.ts';
import { changeTickets, gachaTicketId, purseOf, ticketSerials } from '../world/purse.ts';
import { type Resolvers, viewerId } from './context.ts';
import { notFound, Refusal } from './refusal.ts';

/**
 * Holds only fixed values; the artist, pictures and serials are added by the GachaTicket resolvers
 * below.
 */
export const ticket = {
  id: gachaTicketId,
  name: 'ガチャチケット',
  description: 'ガチャを1回引けるチケットです。',
  isPurchasable: true,
  price: 300,
  specifiedGachas: null,
};

export const ticketResolvers: Resolvers = {
  Query: {
    gachaTicket: (_: unknown, { id }: { id: string }) => (id === gachaTicketId ? ticket : null),
  },

  User: {
    // The balance is shown only to its owner: another user, a guest or a different ticket id gets
    // null.
    gachaTicket: ({ id }: User, { id: ticketId }: { id: string }, { account }) =>
      id === account?.id && ticketId === gachaTicketId ? { available: purseOf(id).tickets } : null,
  },

  GachaTicket: {
    artist: () => artists.find((artist) => artist.organizationId === organizationId),
    artistId: () => artists.find((artist) => artist.organizationId === organizationId)?.id,
    // Other ids serve to show tickets without an image.
    thumbnails: ({ id }: { id: string }) =>
      id === gachaTicketId && {
        reward: picture('/storage/tickets/reward.webp'),
        standard: picture('/storage/tickets/standard.webp'),
      },
    serial(_: unknown, { id }: { id: string }) {
      const serial = ticketSerials.get(id);
      if (!serial) return null;
      const { issueCount, createdAt, claimedAt } = serial;
      // The claim is the one change that counts as an update: a serial created at 100 and claimed
      // at 250 gives 250, an unclaimed one gives 100.
      return { id, issueCount, createdAt, updatedAt: claimedAt ?? createdAt, authentication: { authenticatedAt: claimedAt } };
    },
  },

  GachaTicketOrder: { gachaTicketId: () => gachaTicketId },

  Mutation: {
    obtainGachaTicketSerial(_: unknown, inputs: { gachaTicketId: string; serialId: string }, context) {
      const userId = viewerId(context);
      const serial = ticketSerials.get(inputs.serialId);
      // An unknown serial and a wrong ticket id give the same answer.
      if (!serial || inputs.gachaTicketId !== gachaTicketId) throw notFound();
      // Whoever claimed the serial also gets this refusal on a second try.
      if (serial.claimedBy) {
        throw new Refusal(
          { ja: 'このチケットはすでに獲得されています。', en: 'This ticket has already been claimed.' },
          { errorCode: 'SERIAL_ALREADY_OBTAINED' },
        );
      }
      // No await lies between the check above and this line, so no other request can claim the
      // serial in between.
      ticketSerials.patch(serial.id, { claimedBy: userId, claimedAt: now() });
      return changeTickets(userId, serial.issueCount, 'serial');
    },
  },
};
