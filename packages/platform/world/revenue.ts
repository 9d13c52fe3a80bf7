import { day, hour, now } from './clock.ts';
import { newId, type Row, table } from './store.ts';

export type SaleSource = 'store' | 'subscription' | 'tip';

/** A line of an artist's account in yen, with the balances after it. The ids are in the order of the lines. */
interface Transaction extends Row {
  artistId: string;
  type: string;
  amount: number;
  /** Of a deposit. */
  source: SaleSource | null;
  balance: number;
  balanceInPayout: number;
  createdAt: number;
}

/** A transfer that an artist has asked for. */
interface Payout extends Row {
  artistId: string;
  amount: number;
  status: 'open' | 'paid';
  createdAt: number;
}

/** For each transfer. */
export const transferFee = 500;
const transferTime = 7 * day;
const weekdaysUntilReady = 4;

const transactions = table<Transaction>('Transaction');
export const payouts = table<Payout>('Payout');

export const transactionsOf = (artistId: string) => transactions.where((each) => each.artistId === artistId);

export function balancesOf(artistId: string) {
  const { balance = 0, balanceInPayout = 0 } = transactionsOf(artistId).at(-1) ?? {};
  return { balance, balanceInPayout };
}

interface Line extends Pick<Transaction, 'type' | 'amount'> {
  source?: SaleSource;
  /** What it adds to each balance. */
  saved?: number;
  inPayout?: number;
  at?: number;
}

export function writeTransaction(
  artistId: string,
  { type, amount, source, saved = 0, inPayout = 0, at = now() }: Line,
): Transaction {
  const { balance, balanceInPayout } = balancesOf(artistId);
  return transactions.put({
    id: String(transactions.all().length + 1).padStart(9, '0'),
    artistId,
    type,
    amount,
    source: source ?? null,
    balance: balance + saved,
    balanceInPayout: balanceInPayout + inPayout,
    createdAt: at,
  });
}

/** Adds revenue from a sale, a membership or a tip to an artist's account; a point is worth a yen. */
export function earn(artistId: string, source: SaleSource, amount: number, at?: number) {
  if (amount > 0) writeTransaction(artistId, { type: 'deposit', amount, source, saved: amount, at });
}

/** Goes back in time by a number of weekdays in Japan. */
function weekdaysBefore(time: number, count: number) {
  let moment = time;
  for (let left = count; left > 0; ) {
    moment -= day;
    const isWeekend = new Date(moment + 9 * hour).getUTCDay() % 6 === 0;
    if (!isWeekend) left -= 1;
  }
  return moment;
}

/** The amount that has been on the account long enough to be transferred. */
export function transferableAmount(artistId: string) {
  const latest = weekdaysBefore(now(), weekdaysUntilReady);
  const tooRecent = transactionsOf(artistId).filter(({ source, createdAt }) => source && createdAt > latest);
  return tooRecent.reduce((rest, { amount }) => rest - amount, balancesOf(artistId).balance);
}

/** Starts a transfer of all that can be transferred. The caller has checked that it is worth the fee. */
export function openPayout(artistId: string) {
  const whole = transferableAmount(artistId);
  const amount = whole - transferFee;
  writeTransaction(artistId, { type: 'withdraw', amount: whole, saved: -whole, inPayout: amount });
  return payouts.put({ id: newId(), artistId, amount, status: 'open', createdAt: now() });
}

export function settlePayouts() {
  const due = payouts.where(({ status, createdAt }) => status === 'open' && createdAt + transferTime <= now());
  for (const { id, artistId, amount } of due) {
    payouts.patch(id, { status: 'paid' });
    writeTransaction(artistId, { type: 'payout', amount, inPayout: -amount });
  }
}
