/*
 * Fills the first artist's store with 33 items and records the sales that some of them already
 * have. The lists are joined in order, and an item's position gives its creation time. Sales come
 * afterwards, because `sell` reads the price and the creation time back from the stored item. Each
 * sale makes a serial and an order, and `purchasedNumber` has to agree with the number of serials.
 */
import { day, hour } from './clock.ts';
import { fanIds } from './fans.ts';
import { type Item, itemOrders, items, serials } from './items.ts';

type Seed = Partial<Item> & Pick<Item, 'id' | 'title'>;

/** Newest first. */
const featured: Seed[] = [
  { id: 's-multi', title: '三枚そろえたい星', rarityId: 'rare', purchaseLimitByUser: 3 },
  { id: 's-free', title: 'はじめましての星', price: 0, purchaseLimitByUser: 1 },
  { id: 's-member', title: '会員だけの夜ふかし', rarityId: 'rare', isPremium: true },
  { id: 's-last', title: '最後の一番星', rarityId: 'superrare', issuedNumber: 100, purchasedNumber: 99 },
  { id: 's-nine', title: '九つめの流れ星', issuedNumber: 100, purchasedNumber: 91 },
  { id: 's-ten', title: '十番目の月', issuedNumber: 100, purchasedNumber: 90 },
  { id: 's-sold', title: '完売御礼のペンライト', issuedNumber: 50, purchasedNumber: 50 },
  { id: 's-done', title: '三度目のアンコール', purchaseLimitByUser: 3 },
  { id: 's-owned', title: 'もう一枚のアンコール', purchaseLimitByUser: 3 },
  { id: 's-stopped', title: 'おやすみ中のレコード', salesStatus: 'stopped' },
  { id: 's-nft', title: '鎖でつながる星座', rarityId: 'superrare' },
  { id: 's-merch', title: 'ツアーTシャツ 夜明け色', type: 'merch', rarityId: 'rare', resource: null },
  { id: 's-draft', title: '下書きのままの歌', isPublished: false },
  { id: 's-future', title: '二時間後の星' },
];

/**
 * The optional third entry replaces defaults such as the rarity.
 */
const plain: [title: string, price: number, more?: Partial<Item>][] = [
  ['歌', 300],
  ['雨の日だけ聴こえてくる、窓辺のちいさな子守唄', 500],
  ['流星のレコード', 1200],
  ['おやすみの手紙', 300],
  ['青い惑星', 800],
  ['リハーサル前の五分間に撮ったフィルム', 2000],
  ['月', 400],
  ['銀色のマイク', 1500],
  ['薔薇色の夕暮れ', 3000, { rarityId: 'rare' }],
  ['耳をすませば宇宙のはしっこまで届くヘッドフォン', 2500],
  ['譜面台の上の夜', 600],
  ['客席の海', 700],
  ['金色の拍手', 3500, { rarityId: 'rare' }],
  ['星の便り 号外', 900],
  ['丘', 350],
  ['最終公演のいちばん後ろの席から見えた光', 1800],
  ['竪琴', 1000],
  ['夜明けの約束', 5000, { rarityId: 'superrare' }],
];

/** The oldest, so that few come across a title that looks like a bug. */
const special: Seed = { id: 's-text', title: 'A&B #1 <b>x</b> {{point}} $t(common:gacha)' };

/** The items that the artist sells for points. */
export function fillStore(start: number) {
  // The order matters: each item is 12 hours older than the one before it, so `special` ends up
  // oldest, at 16 and a half days.
  const seeds = [
    ...featured,
    ...plain.map(([title, price, more], index) => ({ id: `s-${String(index + 1).padStart(2, '0')}`, title, price, ...more })),
    special,
  ];
  seeds.forEach((seed, index) => {
    const front = `/storage/items/${seed.id}.webp`;
    const createdAt = start - (index + 1) * 12 * hour;
    // Seeds name only what differs from these defaults. The seed is spread last, so a price of 0
    // or a resource of null also replaces the default.
    items.put({
      artistId: 'artist-1',
      type: 'image',
      description: 'Lirelのストアだけで手に入るデジタルトレーディングカードです。',
      rarityId: 'common',
      front,
      back: null,
      thumbnailType: 'rectangle',
      issuedNumber: null,
      resource: { uri: front },
      isPublished: true,
      price: 300,
      salesStatus: 'active',
      createdAt,
      publishedAt: seed.id === 's-future' ? start + 2 * hour : createdAt,
      ...seed,
    });
  });
  // The period depends on `start`, which the constant seeds can't know, so it is added afterwards.
  items.patch('s-merch', { receptionPeriod: { startedAt: start - 7 * day, endedAt: start + 30 * day } });

  // Serials are obtained one minute apart, counted from the item's creation: number 5 is obtained
  // five minutes after it.
  const sell = (userId: string, itemId: string, serialNumber: number) => {
    const { price = 0, createdAt } = items.get(itemId) as Item;
    const id = `s-${itemId}-${serialNumber}`;
    const obtainedAt = createdAt + serialNumber * 60_000;
    serials.put({ id, itemId, serialNumber, ownerId: userId, obtainedAt, isProtected: false, usedAt: null, expiredAt: null });
    itemOrders.put({ id: `o-${id}`, userId, itemId, price, isPurchase: true, createdAt: obtainedAt });
  };
  // Makes one serial for each copy counted as sold. `s-last` gets 99 of its 100, which leaves one,
  // while `s-nine` has 9 left and `s-ten` has 10.
  for (const { id, purchasedNumber = 0 } of featured) {
    for (let number = 1; number <= purchasedNumber; number += 1) sell(fanIds[number % fanIds.length], id, number);
  }
  // `user-other` reaches the limit of three for `s-done`, but may still buy two more of `s-owned`.
  for (const number of [1, 2, 3]) sell('user-other', 's-done', number);
  sell('user-other', 's-owned', 1);
  // Set only now, and not in the seeds: the loop above would otherwise sell serials 1 to 3 to
  // other fans, under the same ids.
  items.patch('s-done', { purchasedNumber: 3 });
  items.patch('s-owned', { purchasedNumber: 1 });
}
