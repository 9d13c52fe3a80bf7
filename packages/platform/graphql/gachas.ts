/*
 * Lists gachas, carries out draws and shows their orders. A draw passes all its checks, takes the
 * payment, picks the items one by one, stores the reduced gacha, hands out the copies and ends
 * with an order that the fan can read later. The checks come first because nothing here takes a
 * payment back. Points, tickets and copies belong to the world modules, and this code only fixes
 * the order in which they change.
 */
import { picture } from '../storage/service.ts';
import { now } from '../world/clock.ts';
import { isFollowing } from '../world/follows.ts';
import {
  type Films,
  type Gacha,
  type GachaContent,
  type GachaOrder,
  gachaOrders,
  gachas,
  isRunning,
  pickReward,
} from '../world/gachas.ts';
import { items } from '../world/items.ts';
import { giveItem } from '../world/obtaining.ts';
import { artists, type User } from '../world/people.ts';
import { changePoints } from '../world/points.ts';
import { changeTickets, purseOf } from '../world/purse.ts';
import { newId } from '../world/store.ts';
import { type Resolvers, viewerId } from './context.ts';
import { userItem } from './items.ts';
import { type PageInput, page } from './page.ts';
import { pointsTooFew, purchasableTickets } from './points.ts';
import { invalidInput, notFound, Refusal } from './refusal.ts';

type RollType = 'gacha_ticket' | 'prepaid_point';

const soldOut = () =>
  new Refusal(
    { ja: '売り切れのため、ガチャをまわせませんでした。', en: 'This gacha is sold out.' },
    { errorCode: 'NO_ITEM_SET_AVAILABLE', message: 'There is no item set available.' },
  );

const notRunning = () =>
  new Refusal(
    { ja: 'このガチャは現在ご利用いただけません。', en: 'This gacha is not open at the moment.' },
    { errorCode: 'GACHA_CLOSED' },
  );

const ticketsTooFew = () =>
  new Refusal(
    { ja: 'ガチャチケットが不足しています。', en: 'You do not have enough gacha tickets.' },
    { errorCode: 'INSUFFICIENT_GACHA_TICKET' },
  );

const wrongCount = () =>
  invalidInput({
    field: 'count',
    type: 'any.only',
    message: { ja: 'まわせる回数は1回か10回です。', en: 'You can draw once or ten times.' },
  });

/**
 * Each branch checks the balance before it changes it, so a refusal leaves the purse as it was.
 * Tickets cost one per draw, points the price per draw: ten draws at 300 need 3,000.
 */
function takePayment(userId: string, { id, price, rollType: gachaRollType }: Gacha, count: number, rollType: RollType) {
  if (rollType === 'gacha_ticket') {
    if (gachaRollType !== 'gacha_ticket') throw notRunning();
    if (purseOf(userId).tickets < count) throw ticketsTooFew();
    changeTickets(userId, -count, 'gacha:roll', id);
    return;
  }
  // A null price means that points are not accepted here. A price of 0 is a free draw: it passes
  // the check below and records no transaction.
  if (price === null) throw notRunning();
  if (purseOf(userId).points < price * count) throw pointsTooFew();
  if (price) changePoints(userId, -price * count, 'consume:gacha');
}

function chooseAnimation({ films, pictures }: Gacha, count: number, itemIds: string[]) {
  const size = count === 1 ? 'single' : 'bulk';
  // One superrare item among ten is enough for the special film.
  const isSpecial = itemIds.some((itemId) => items.get(itemId)?.rarityId === 'superrare');
  // A picture for this size takes precedence over the films. A gacha with neither gives null.
  return pictures?.[size] ?? films?.[size][isSpecial ? 'special' : 'normal'] ?? null;
}

/**
 * Both lists go through here, so a gacha that isn't running appears in neither, whatever else the
 * caller asks for.
 */
const listGachas = (isWanted: (gacha: Gacha) => boolean, pageInput: PageInput | undefined) =>
  page(
    gachas.where((gacha) => isRunning(gacha) && isWanted(gacha)),
    pageInput,
    { by: ({ startAt }) => startAt },
  );

const animationSet = ({ normal, special }: Films) => ({ animation: { normal: picture(normal), special: picture(special) } });

export const gachaResolvers: Resolvers = {
  Query: {
    // Unlike the lists, this also finds a gacha that isn't running.
    gacha: (_: unknown, { id }: { id: string }) => gachas.get(id) ?? null,
    gachas: (_: unknown, { artistId, pageInput }: { artistId?: string | null; pageInput?: PageInput }) =>
      listGachas((gacha) => !artistId || gacha.artistId === artistId, pageInput),
  },

  Organization: {
    followArtistGachas: (_: unknown, { pageInput }: { pageInput?: PageInput }, { account }) =>
      listGachas(({ artistId }) => isFollowing(account?.id, artistId), pageInput),
  },

  User: {
    gachaOrder({ id }: User, { id: orderId }: { id: string }, { account }) {
      const order = gachaOrders.get(orderId);
      // Two conditions must hold: the order belongs to the user it is read from, and that user is
      // the viewer. Otherwise the answer is null, the same as for an unknown id.
      return order?.userId === id && id === account?.id ? order : null;
    },
  },

  Gacha: {
    artist: ({ artistId }: Gacha) => artists.get(artistId),
    gachaRollType: ({ rollType }: Gacha) => rollType,
    gpsData: ({ area }: Gacha) => area,
    items: ({ contents }: Gacha) => contents,
    purchasableGachaTickets: purchasableTickets,
    remainingLimitedItemCount: ({ remaining }: Gacha) => remaining,
    rewardAnimations: ({ films }: Gacha) => films && { single: animationSet(films.single), bulk: animationSet(films.bulk) },
    rollAlgorithm: ({ algorithm }: Gacha) => algorithm,
    thumbnail: ({ thumbnail }: Gacha) => picture(thumbnail),
    totalLimitedItemCount: ({ total }: Gacha) => total,
  },

  GachaItem: { item: ({ itemId }: GachaContent) => items.get(itemId) },

  GachaOrder: {
    gacha: ({ gachaId }: GachaOrder) => gachas.get(gachaId),
    rewardAnimation: ({ animation }: GachaOrder) => picture(animation),
    // The count comes from the order and stays as drawn, while `userItem` is looked up anew. Its
    // number covers all copies the fan holds now, and it is null once none are left.
    rewardItems: ({ userId, rewards }: GachaOrder) =>
      rewards.map(({ itemId, serialIds }) => ({
        itemId,
        count: serialIds.length,
        userItem: userItem(userId, itemId),
      })),
  },

  Mutation: {
    rollGacha(_: unknown, { gachaId, inputs }: { gachaId: string; inputs: { count: number; rollType: RollType } }, context) {
      const userId = viewerId(context);
      const { count, rollType } = inputs;
      // Reassigned in the loop below, because each draw returns the gacha as it stands afterwards.
      let gacha = gachas.get(gachaId);
      if (!gacha) throw notFound();
      if (count !== 1 && count !== 10) throw wrongCount();
      if (!isRunning(gacha)) throw notRunning();
      // There is no partial draw: with 4 copies left, a request for 10 is refused as a whole.
      // Gachas with another algorithm skip this check.
      if (gacha.algorithm === 'limited' && gacha.remaining < count) throw soldOut();
      // The last step that can refuse the draw for lack of balance. It has to stay ahead of the
      // loop, or items would be picked before they are paid for.
      takePayment(userId, gacha, count, rollType);

      const itemIds: string[] = [];
      for (let drawn = 0; drawn < count; drawn += 1) {
        const reward = pickReward(gacha);
        // The next round must pick from the gacha this one returned, or the draws of one request
        // would all start from the same stock. The result is stored once, after the loop.
        ({ gacha } = reward);
        itemIds.push(reward.itemId);
      }
      gachas.put(gacha);
      // Groups equal items: draws of a, b, a become two rewards, a with two copies and b with one.
      // Each item is thus given in a single call.
      const rewards = [...new Set(itemIds)].map((itemId) => ({
        itemId,
        serialIds: giveItem(userId, itemId, itemIds.filter((id) => id === itemId).length).map(({ id }) => id),
      }));
      const animation = chooseAnimation(gacha, count, itemIds);
      return { gachaOrder: gachaOrders.put({ id: newId(), userId, gachaId, rewards, animation, createdAt: now() }) };
    },
  },
};
