/*
 * Handles prepaid points, the card that pays for them and the gacha tickets bought with them.
 * Money becomes points by charging the fan's card for a pack, and points become tickets by way of
 * buyTickets, which both ticket mutations share. Queries and mutations work on the viewer's own
 * purse, card and history. Each purchase checks or collects the payment before it hands anything
 * over, and that order has to stay.
 */
import { now } from '../world/clock.ts';
import {
  type Card,
  cards,
  cardTokens,
  changePoints,
  chargeCard,
  type PointPack,
  pointPacks,
  pointTransactions,
  prepaidPointId,
  registerCard,
  type TicketPlan,
  ticketPlans,
} from '../world/points.ts';
import { changeTickets, gachaTicketId, purseOf, ticketOrders } from '../world/purse.ts';
import { type Resolvers, viewerId } from './context.ts';
import { type PageInput, page } from './page.ts';
import { notFound, Refusal } from './refusal.ts';

/**
 * Applies to point packs when the client names no limit; page has a larger default of its own.
 */
const packPageSize = 10;

/** Clients recognise this error by its code or by its exact message. */
export const pointsTooFew = () =>
  new Refusal(
    { ja: 'ポイント残高が不足しています。', en: 'You do not have enough points.' },
    { errorCode: 'INSUFFICIENT_PREPAID_POINT_BALANCE', message: 'Insufficient Prepaid Point balance.' },
  );

/**
 * Thrown when no ticket plan matches what the client sent, for example after a plan's price was
 * changed while the page was open.
 */
const wrongRate = () =>
  new Refusal(
    {
      ja: '交換レートが変わりました。画面を開き直してください。',
      en: 'The exchange rate has changed. Please open this page again.',
    },
    { errorCode: 'INVALID_PREPAID_POINT_EXCHANGE_RATE' },
  );

export const cardDeclined = () =>
  new Refusal(
    {
      ja: 'カードでの決済ができませんでした。残高や利用限度額を確認するか、設定の「支払い方法」で別のカードを登録してください。',
      en: 'Your card was declined. Please check its balance and limit, or register another one in the settings, under "Payment Method".',
    },
    { errorCode: 'CARD_DECLINED' },
  );

/**
 * The URL travels with the error, so that the client can send the fan to the confirmation.
 */
const cardUnconfirmed = (confirmationUrl: string) =>
  new Refusal(
    {
      ja: 'カードの登録には、カード会社による本人認証が必要です。',
      en: 'Your bank has to confirm a card before it is registered.',
    },
    { errorCode: 'CARD_UNCONFIRMED', confirmationUrl },
  );

/**
 * Picks the fields that clients may see. The id they get is the card's token, not the id under
 * which the card is stored.
 */
const cardRecord = ({ token, last4, name, brand, expMonth, expYear }: Card) => ({
  id: token,
  last4,
  name,
  brand,
  expMonth,
  expYear,
});

/** Exchanges points for the plan's tickets. The server's plan decides, whatever the client believes. */
function buyTickets(userId: string, plan: TicketPlan | undefined, orderType: 'purchase' | 'purchase:bulk') {
  if (!plan) throw wrongRate();
  // Checked before either change, so a refusal leaves both points and tickets as they were. A
  // balance equal to the price is enough.
  if (purseOf(userId).points < plan.prepaidPoints) throw pointsTooFew();
  changePoints(userId, -plan.prepaidPoints, 'consume:gacha');
  changeTickets(userId, plan.count, orderType);
  return { gachaTicketId, count: plan.count };
}

export const purchasableTickets = () => ticketPlans.all().map((plan) => ({ ...plan, displayCount: plan.count }));

export const pointResolvers: Resolvers = {
  Query: {
    prepaidPointBalance: (_: unknown, __: unknown, context) => ({ prepaidPointId, balance: purseOf(viewerId(context)).points }),
    paymentSource(_: unknown, __: unknown, context) {
      const card = cards.get(viewerId(context));
      return card ? cardRecord(card) : null;
    },
    purchasableGachaTickets: purchasableTickets,
    purchasablePrepaidPoints: (_: unknown, { platform, pageInput }: { platform: string; pageInput?: PageInput }) =>
      page(
        pointPacks.where((pack) => pack.platform === platform),
        { limit: packPageSize, ...pageInput },
        { by: ({ points }) => points, ascending: true },
      ),
    prepaidPointTransactions(_: unknown, { pageInput }: { pageInput?: PageInput }, context) {
      const userId = viewerId(context);
      return page(
        pointTransactions.where((each) => each.userId === userId),
        pageInput,
        { by: ({ createdAt }) => createdAt },
      );
    },
    gachaTicketOrders(_: unknown, { pageInput }: { pageInput?: PageInput }, context) {
      const userId = viewerId(context);
      return page(
        ticketOrders.where((each) => each.userId === userId),
        pageInput,
        { by: ({ createdAt }) => createdAt },
      );
    },
  },

  PurchasablePrepaidPoint: {
    metadata: ({ productId, platform }: PointPack) => ({ id: productId, platform }),
    prepaidPointId: () => prepaidPointId,
  },
  PrepaidPointTransaction: { expiredPrepaidPoint: () => 0, prepaidPointId: () => prepaidPointId },

  Mutation: {
    chargePrepaidPoint(_: unknown, { inputs }: { inputs: { purchasablePrepaidPointId: string } }, context) {
      const userId = viewerId(context);
      const pack = pointPacks.get(inputs.purchasablePrepaidPointId);
      // An unknown pack and one for another platform get the same answer; only packs for the web
      // are charged to a card here.
      if (pack?.platform !== 'web') throw notFound();
      // The points are added only after the charge has succeeded. In the other order, a declined
      // card would still yield points.
      if (!chargeCard(userId, pack.price)) throw cardDeclined();
      return changePoints(userId, pack.points, 'get:charge');
    },

    createPaymentSource(_: unknown, { token }: { token: string }, context) {
      const card = cardTokens.get(token);
      const userId = viewerId(context);
      if (!card) throw cardDeclined();
      // Ends the mutation before registerCard, so an unconfirmed card isn't stored. The token and
      // the fan's id go along in the URL, encoded by URLSearchParams.
      if (card.needsConfirmation) throw cardUnconfirmed(`/card-service/confirmation?${new URLSearchParams({ token, userId })}`);
      return cardRecord(registerCard(userId, card));
    },

    deletePaymentSource(_: unknown, __: unknown, context) {
      const card = cards.get(viewerId(context));
      if (!card) throw notFound();
      // The record read above is still needed for the answer, which describes the card just
      // removed.
      cards.delete(card.id);
      return cardRecord(card);
    },

    // Both the count and the price have to match one plan. A client with an old price finds none
    // and gets the error about the rate.
    purchaseGachaTicketByPoint: (_: unknown, { inputs }: { inputs: { count: number; point: number } }, context) =>
      buyTickets(
        viewerId(context),
        ticketPlans.find(({ count, prepaidPoints }) => count === inputs.count && prepaidPoints === inputs.point),
        'purchase',
      ),

    // The client sends only a price here, so the plan is found by it. Plans for a single ticket
    // are left out, even at that price.
    purchaseGachaTicketByPointInBulk: (_: unknown, { inputs }: { inputs: { point: number } }, context) =>
      buyTickets(
        viewerId(context),
        ticketPlans.find(({ count, prepaidPoints }) => count > 1 && prepaidPoints === inputs.point),
        'purchase:bulk',
      ),
  },
};

/**
 * A card is valid through the whole of its month. Date.UTC counts months from 0, so expMonth 12 of
 * 2027 means 1 January 2028, the first moment at which the card is expired. The remainder lets the
 * year be given as 27 or 2027.
 */
export const isExpired = (expMonth: number, expYear: number) => now() >= Date.UTC(2000 + (expYear % 100), expMonth, 1);
