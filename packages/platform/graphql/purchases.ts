/*
 * Sells items to signed-in fans for points, and tells how many copies were sold in all and how
 * many the viewer bought. The mutation first runs through its refusals, from the state of the sale
 * over price, stock and limit to membership, wallet and points. Only then does it take the points,
 * book the artist's revenue, hand out the copies and raise the sold count. The small builders
 * return a Refusal without throwing it, so each caller has to throw.
 */
import { now } from '../world/clock.ts';
import { type Item, isReleased, itemOrders, items } from '../world/items.ts';
import { memberPlan } from '../world/memberships.ts';
import { giveItem } from '../world/obtaining.ts';
import { changePoints } from '../world/points.ts';
import { purseOf } from '../world/purse.ts';
import { earn } from '../world/revenue.ts';
import { type Resolvers, viewer } from './context.ts';
import { pointsTooFew } from './points.ts';
import { invalidInput, type LocalizedText, notFound, Refusal } from './refusal.ts';

interface PurchaseInput {
  itemId: string;
  purchaseNumber?: number | null;
  prepaidPoint?: number | null;
}

const refuse = (errorCode: string, text: LocalizedText) => new Refusal(text, { errorCode });

const notOnSale = () =>
  refuse('ITEM_NOT_ON_SALE', { ja: 'このアイテムは現在販売されていません。', en: 'This item is not on sale at the moment.' });

const wrongCount = () =>
  invalidInput({
    field: 'purchaseNumber',
    type: 'number.min',
    message: { ja: '1枚以上を選択してください。', en: 'Please choose at least one copy.' },
  });

const priceChanged = () =>
  refuse('ITEM_PRICE_CHANGED', {
    ja: '価格が変更されました。内容をご確認のうえ、もう一度お試しください。',
    en: 'The price has changed. Please check it and try again.',
  });

/**
 * `left` can be zero or below, when the fan already holds the limit or more; both cases get the
 * text without a number.
 */
const limitExceeded = (left: number) =>
  refuse('PURCHASE_LIMIT_EXCEEDED', {
    ja: left > 0 ? `お一人様の上限まで、あと${left}枚です。` : 'お一人様の上限に達しています。',
    en: left > 0 ? `You can get only ${left} more of this item.` : 'You have reached the limit for this item.',
  });

const soldOut = (left: number) =>
  refuse('ITEM_SOLD_OUT', {
    ja: left > 0 ? `残り${left}枚です。` : 'このアイテムは完売しました。',
    en: left > 0 ? `Only ${left} left.` : 'This item is sold out.',
  });

const membersOnly = () =>
  refuse('NEED_PATRON', { ja: 'メンバーシップ限定のアイテムです。', en: 'This item is for members only.' });

const walletMissing = () =>
  refuse('NEED_CRYPTO_WALLET', {
    ja: 'このアイテムの購入には、仮想通貨ウォレットの連携が必要です。',
    en: 'Please connect a cryptocurrency wallet to get this item.',
  });

/**
 * Counts order records, and the limit below sets that number against copies. Orders not marked as
 * a purchase don't use up the allowance.
 */
const countBought = (userId: string | undefined, itemId: string) =>
  itemOrders.where((order) => order.userId === userId && order.itemId === itemId && order.isPurchase === true).length;

/** How fans buy items with points. */
export const purchaseResolvers: Resolvers = {
  Item: {
    purchasedNumber: ({ purchasedNumber = 0 }: Item) => purchasedNumber,
    purchasedByPointNumber: ({ id }: Item, _: unknown, { account }) => countBought(account?.id, id),
  },

  Mutation: {
    purchaseItemByPoint(_: unknown, { itemId, purchaseNumber, prepaidPoint }: PurchaseInput, context) {
      const { id: userId, cryptoWallet } = viewer(context);
      const item = items.get(itemId);
      if (!item || !isReleased(item)) throw notFound();
      const { price, salesStatus, receptionPeriod, purchaseLimitByUser, issuedNumber, purchasedNumber = 0 } = item;
      const count = purchaseNumber ?? 1;
      // Only a missing price is refused here; a price of 0 goes on as a free item.
      if (price === undefined || salesStatus !== 'active') throw notOnSale();
      if (receptionPeriod && receptionPeriod.endedAt < now()) throw notOnSale();
      if (count < 1) throw wrongCount();
      // The client sends the price of one copy as it was shown, not the total: for 3 copies at 200
      // it sends 200. Leaving it out is refused too, even for a free item.
      if (prepaidPoint !== price) throw priceChanged();

      // With a limit of 3 and 2 bought, 1 is left. Without a limit, or with 0, the allowance
      // equals the requested count, so the check below can't fail; stock works the same way.
      const allowance = purchaseLimitByUser ? purchaseLimitByUser - countBought(userId, itemId) : count;
      const stock = issuedNumber ? issuedNumber - purchasedNumber : count;
      if (count > stock) throw soldOut(stock);
      if (count > allowance) throw limitExceeded(allowance);
      if (item.isPremium && !memberPlan(userId, item.artistId)) throw membersOnly();
      if (item.chains && !cryptoWallet) throw walletMissing();
      if (purseOf(userId).points < price * count) throw pointsTooFew();

      // A free item makes no change of points.
      if (price) changePoints(userId, -price * count, 'consume:purchase');
      earn(item.artistId, 'store', price * count);
      giveItem(userId, itemId, count, price);
      // Adds to the count read at the start: 5 sold and 2 bought now give 7.
      items.patch(itemId, { purchasedNumber: purchasedNumber + count });
      return itemOrders.where((order) => order.userId === userId && order.itemId === itemId).at(-1);
    },
  },
};
