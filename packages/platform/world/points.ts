import { now } from './clock.ts';
import { onAccountDeleted, organizationId } from './people.ts';
import { purseOf, purses } from './purse.ts';
import { newId, type Row, table } from './store.ts';

/** One line of the point history; spent points count below zero. */
interface PointTransaction extends Row {
  userId: string;
  /** "get:charge", "consume:gacha" and the like. */
  type: string;
  transactionPrepaidPoint: number;
  prepaidPointBalance: number;
  prepaidPointBalanceBefore: number;
  description: string | null;
  createdAt: number;
}

/** Points on sale for money, on one platform. */
export interface PointPack extends Row {
  platform: 'web' | 'ios' | 'android';
  points: number;
  price: number;
  description: string;
  /** Its id in the platform's store. */
  productId: string;
  /** The store reports the purchase, but the points never come. */
  isNeverCredited?: boolean;
}

/** Gacha tickets on sale for points. */
export interface TicketPlan extends Row {
  count: number;
  price: number;
  prepaidPoints: number;
}

/** A fan's credit card, with no more data than a shop may store. */
export interface Card extends Row {
  token: string;
  brand: string;
  last4: string;
  name: string;
  expMonth: string;
  expYear: string;
  /** Accepted when it is registered, but declined when it is charged. */
  isDeclined: boolean;
  /** Its bank has to confirm it before it is registered. */
  needsConfirmation: boolean;
}

/** Money taken from a fan's card, in yen. */
interface CardCharge extends Row {
  userId: string;
  amount: number;
  createdAt: number;
}

/** The tenant's one kind of points. */
export const prepaidPointId = `organization:${organizationId}`;

export const pointTransactions = table<PointTransaction>('PrepaidPointTransaction');
export const pointPacks = table<PointPack>('PurchasablePrepaidPoint');
export const ticketPlans = table<TicketPlan>('PurchasableGachaTicket');
/** By fan, who has one card at most. */
export const cards = table<Card>('CreditCard');
/** Tokens of cards that haven't been registered yet. */
export const cardTokens = table<Card>('CardToken');

export const cardCharges = table<CardCharge>('CardCharge');

/** Makes the card behind a token the fan's card. */
export function registerCard(userId: string, { id: token, ...card }: Card) {
  cardTokens.delete(token);
  return cards.put({ ...card, id: userId, token: `card-${newId()}` });
}

/** Charges a fan's card. Returns false if there is none, or if it is declined. */
export function chargeCard(userId: string, amount: number) {
  if (cards.get(userId)?.isDeclined !== false) return false;
  cardCharges.put({ id: newId(), userId, amount, createdAt: now() });
  return true;
}

/** Adds points, or takes them with an amount below zero, and writes the history. The caller has checked the balance. */
export function changePoints(userId: string, amount: number, type: string, description: string | null = null): PointTransaction {
  const purse = purseOf(userId);
  const balance = purse.points + amount;
  purses.put({ ...purse, points: balance });
  return pointTransactions.put({
    id: newId(),
    userId,
    type,
    transactionPrepaidPoint: amount,
    prepaidPointBalance: balance,
    prepaidPointBalanceBefore: purse.points,
    description,
    createdAt: now(),
  });
}

onAccountDeleted((userId) => {
  cards.delete(userId);
  for (const charge of cardCharges.where((each) => each.userId === userId)) cardCharges.delete(charge.id);
  for (const transaction of pointTransactions.where((each) => each.userId === userId)) pointTransactions.delete(transaction.id);
});
