import { now } from './clock.ts';
import { onAccountDeleted, organizationId } from './people.ts';
import { newId, type Row, table } from './store.ts';

/** A fan's points and gacha tickets. */
interface Purse extends Row {
  points: number;
  tickets: number;
}

type TicketOrderType =
  | 'membership:reward'
  | 'mission:reward'
  | 'gacha:roll'
  | 'admin:manual'
  | 'purchase'
  | 'purchase:bulk'
  | 'serial'
  | 'login:bonus';

/** One line of the ticket history; spent tickets count below zero. */
interface TicketOrder extends Row {
  userId: string;
  orderType: string;
  count: number;
  gachaId: string | null;
  createdAt: number;
}

/** A QR code that is worth tickets, once. */
interface TicketSerial extends Row {
  issueCount: number;
  claimedBy: string | null;
  claimedAt: number | null;
  createdAt: number;
}

/** The tenant's one kind of gacha ticket. */
export const gachaTicketId = `organization:${organizationId}`;

export const purses = table<Purse>('Purse');
export const ticketOrders = table<TicketOrder>('GachaTicketOrder');
export const ticketSerials = table<TicketSerial>('GachaTicketSerial');

export const purseOf = (userId: string): Purse => purses.get(userId) ?? { id: userId, points: 0, tickets: 0 };

/** Adds tickets, or takes them with a count below zero, and writes the history. The caller has checked the balance. */
export function changeTickets(
  userId: string,
  count: number,
  orderType: TicketOrderType,
  gachaId: string | null = null,
): TicketOrder {
  const purse = purseOf(userId);
  purses.put({ ...purse, tickets: purse.tickets + count });
  return ticketOrders.put({ id: newId(), userId, orderType, count, gachaId, createdAt: now() });
}

onAccountDeleted((userId) => {
  purses.delete(userId);
  for (const order of ticketOrders.where((each) => each.userId === userId)) ticketOrders.delete(order.id);
});
