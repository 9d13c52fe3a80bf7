/*
 * Stocks the shop with ticket plans and point packs, gives two users a card and writes 45 rows
 * each of point and ticket history for `user-rich`. The history starts from the balance that
 * `purseOf` returns, so the purse has to hold its final amount before `fillMoney` is called.
 */
import { day, hour } from './clock.ts';
import { cards, type PointPack, pointPacks, pointTransactions, ticketPlans } from './points.ts';
import { purseOf, ticketOrders } from './purse.ts';

/**
 * Count, price and prepaid points. For ten tickets the last two differ, 3000 against 2800.
 */
const plans = [
  [1, 300, 300],
  [10, 3000, 2800],
  [30, 8000, 8000],
] as const;

const webPacks = [
  [300, 370],
  [1200, 1000],
  [2500, 2000],
  [3800, 3000],
  [5200, 4000],
  [6600, 5000],
  [8000, 6000],
  [10_000, 7400],
  [14_000, 10_000],
  [21_500, 15_000],
  [29_000, 20_000],
  [45_000, 30_000],
] as const;

/**
 * The name becomes part of the id and of the product id, and `uncredited` also sets
 * `isNeverCredited`.
 */
const storePacks = [
  ['300', 300, 400, 'ライトパック'],
  ['1200', 1200, 1100, 'スタンダードパック'],
  ['cancelled', 2500, 2200, 'ストアが取り消すパック'],
  ['uncredited', 3800, 3300, '反映されないパック'],
] as const;

const pointRows: [type: string, amount: number, description?: string][] = [
  ['get:charge', 1200],
  ['consume:purchase', -1000],
  ['consume:gacha', -300],
  ['get:login', 50],
  ['consume:tip', -100],
  ['get:missionReward', 500, 'ミッション「はじめてのコメント」をクリアしました。つぎのミッションにもチャレンジしてみましょう'],
];

const ticketRows: [type: string, count: number][] = [
  ['membership:reward', 3],
  ['mission:reward', 1],
  ['gacha:roll', -10],
  ['admin:manual', 5],
  ['purchase', 1],
  ['purchase:bulk', 10],
  ['serial', 3],
  ['login:bonus', 1],
];

const rowCount = 45;

export function fillMoney(start: number) {
  plans.forEach(([count, price, prepaidPoints]) => ticketPlans.put({ id: `plan-${count}`, count, price, prepaidPoints }));
  // The label goes to index 1, the pack of 1200 points. A pack inserted above it would move the
  // label to another pack.
  webPacks.forEach(([points, price], index) =>
    pointPacks.put({
      id: `pack-web-${points}`,
      platform: 'web',
      points,
      price,
      description: index === 1 ? 'いちばん人気' : '',
      productId: `web.points.${points}`,
    }),
  );
  for (const platform of ['ios', 'android'] as const) {
    for (const [name, points, price, description] of storePacks) {
      const pack: PointPack = {
        id: `pack-${platform}-${name}`,
        platform,
        points,
        price,
        description,
        productId: `${platform}.points.${name}`,
      };
      pointPacks.put({ ...pack, isNeverCredited: name === 'uncredited' });
    }
  }

  for (const [id, name] of [
    ['user-rich', 'MINORI HOSHINO'],
    ['user-edge', 'HARUTO KISE'],
  ] as const) {
    const card = { brand: 'Visa', last4: '4242', name, expMonth: '12', expYear: '30' };
    cards.put({ ...card, id, token: `card-${id}`, isDeclined: false, needsConfirmation: false });
  }

  // From today's balance back into the past.
  let balance = purseOf('user-rich').points;
  for (let index = 0; index < rowCount; index += 1) {
    // Rows are 16.8 hours apart, so two can fall on the same day, and the last lies about 31 days
    // back.
    const createdAt = start - hour - index * 0.7 * day;
    const [type, amount, description = null] = pointRows[index % pointRows.length];
    pointTransactions.put({
      id: `points-${index + 1}`,
      userId: 'user-rich',
      type,
      transactionPrepaidPoint: amount,
      prepaidPointBalance: balance,
      prepaidPointBalanceBefore: balance - amount,
      description,
      createdAt,
    });
    // With 50,000 now, row 1 (+1200) goes from 48,800 to 50,000, and row 2 (-1000) from 49,800 to
    // 48,800. An older row thus ends where the newer one begins.
    balance -= amount;
    const [orderType, count] = ticketRows[index % ticketRows.length];
    ticketOrders.put({
      id: `tickets-${index + 1}`,
      userId: 'user-rich',
      orderType,
      count,
      gachaId: orderType === 'gacha:roll' ? 'g-either' : null,
      createdAt,
    });
  }
}
