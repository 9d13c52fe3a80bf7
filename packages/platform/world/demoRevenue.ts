import { day, hour } from './clock.ts';
import { hasLiveStreams } from './people.ts';
import { balancesOf, earn, type SaleSource, transactionsOf, transferFee, writeTransaction } from './revenue.ts';

const artistId = 'artist-1';
const lineCount = 65;

/** Fans give tips in live streams only. */
const tip = hasLiveStreams() ? 'tip' : 'store';

const sales: [SaleSource, number][] = [
  ['store', 300],
  ['subscription', 500],
  ['store', 1200],
  [tip, 100],
  ['subscription', 1000],
  ['store', 4500],
  [tip, 10_000],
  ['store', 800],
];

/** Pays out the whole balance, by a transfer or against a bill. */
function payOut(type: 'payout' | 'bill', at: number) {
  const { balance } = balancesOf(artistId);
  const amount = balance - transferFee;
  writeTransaction(artistId, { type: 'withdraw', amount: balance, saved: -balance, inPayout: amount, at });
  writeTransaction(artistId, { type, amount, inPayout: -amount, at: at + 7 * day });
}

/** Revenue from three calendar years ago and from the last ten months: the year before the last has none. */
export function fillRevenue(start: number) {
  const first = Date.UTC(new Date(start).getUTCFullYear() - 3, 5);
  for (const [index, [source, amount]] of sales.entries()) earn(artistId, source, amount * 10, first + index * hour);
  payOut('payout', first + 10 * day);
  writeTransaction(artistId, { type: 'correction', amount: 0, at: first + 20 * day });

  // Three more lines follow below.
  for (let index = 0; transactionsOf(artistId).length < lineCount - 3; index += 1) {
    // A pause after each transfer, which is paid before the next sale.
    const at = start - 300 * day + (index + Math.floor(index / 16)) * 5 * day;
    const [source, amount] = sales[index % sales.length];
    earn(artistId, source, amount, at);
    if (index % 16 === 15) payOut(index === 31 ? 'bill' : 'payout', at + hour);
  }
  earn(artistId, 'store', 48_200 - balancesOf(artistId).balance, start - 10 * day);
  // Too recent to be transferred.
  earn(artistId, 'subscription', 1000, start - 2 * hour);
  earn(artistId, 'store', 2000, start - hour);
}
