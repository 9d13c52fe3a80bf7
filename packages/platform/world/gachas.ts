import { now } from './clock.ts';
import { onAccountDeleted } from './people.ts';
import { type Row, table } from './store.ts';

/** URLs of the videos for an ordinary draw and for one that contains a super-rare item. */
export interface Films {
  normal: string | null;
  special: string | null;
}

export interface GachaContent {
  itemId: string;
  /** Share of the draws. */
  weight: number;
  /** Copies that the gacha began with and has left; only a limited one counts them. */
  count: number;
  left: number;
}

export interface Gacha extends Row {
  artistId: string;
  name: string;
  description: string;
  thumbnail: string;
  rollType: 'gacha_ticket' | 'prepaid_point';
  /** Points for one draw. On a gacha for tickets, they are the other way to pay. */
  price: number | null;
  algorithm: 'limitless' | 'limited';
  total: number;
  remaining: number;
  startAt: number;
  endAt: number;
  area: { approximateAddress: string; latitude: number; longitude: number; radius: number } | null;
  contents: GachaContent[];
  /** Videos that the client preloads. */
  films: { single: Films; bulk: Films } | null;
  /** Animated images instead of videos, by the number of draws. */
  pictures: { single: string | null; bulk: string | null } | null;
  /** Items of the next draws, in order, before they are random again. */
  nextRewards: string[];
}

export interface GachaOrder extends Row {
  userId: string;
  gachaId: string;
  rewards: { itemId: string; serialIds: string[] }[];
  /** URL of the animation. */
  animation: string | null;
  createdAt: number;
}

export const gachas = table<Gacha>('Gacha');
export const gachaOrders = table<GachaOrder>('GachaOrder');

export const isRunning = ({ startAt, endAt }: Gacha) => startAt <= now() && now() < endAt;

/** Draws a random item. Also returns the changed gacha: a limited one has one copy less. */
export function pickReward(gacha: Gacha): { itemId: string; gacha: Gacha } {
  const [planned, ...nextRewards] = gacha.nextRewards;
  const isLimited = gacha.algorithm === 'limited';
  const shares = gacha.contents.map(({ weight, left }) => (isLimited ? left : weight));
  let threshold = Math.random() * shares.reduce((sum, share) => sum + share, 0);
  const drawn = gacha.contents.find((_, index) => (threshold -= shares[index] ?? 0) < 0) ?? gacha.contents.at(-1);
  const itemId = planned ?? drawn?.itemId;
  if (!itemId) throw new Error(`The gacha "${gacha.id}" holds nothing.`);
  const contents = gacha.contents.map((each) =>
    isLimited && each.itemId === itemId ? { ...each, left: Math.max(0, each.left - 1) } : each,
  );
  return { itemId, gacha: { ...gacha, contents, nextRewards, remaining: isLimited ? gacha.remaining - 1 : gacha.remaining } };
}

onAccountDeleted((userId) => {
  for (const order of gachaOrders.where((each) => each.userId === userId)) gachaOrders.delete(order.id);
});
