import type { Call } from '../http/call.ts';
import { applyIntercept } from '../http/intercepts.ts';
import { hour, minute, now } from '../world/clock.ts';
import { transactionsOf } from '../world/revenue.ts';
import { newId, type Row, table } from '../world/store.ts';

/** A CSV export. Its id can't be guessed, and is all that is needed to read it. */
interface RevenueFile extends Row {
  artistId: string;
  year: number;
  endsAt: number;
}

const files = table<RevenueFile>('RevenueFile');
const lifetime = 5 * minute;

const typeNames: Record<string, string> = {
  deposit: '入金',
  withdraw: '引き出し',
  payout: '振込',
  bill: '振込（請求書）',
};

const inJapan = (time: number) => new Date(time + 9 * hour).toISOString();

const linesOf = (artistId: string, year: number) =>
  transactionsOf(artistId).filter(({ createdAt }) => inJapan(createdAt).startsWith(`${year}-`));

/**
 * Returns the URL of a CSV file with an artist's revenue of a year, valid for a few minutes; null for a year without any. The
 * slash after its folder is "%2F", as in the URLs of Firebase Storage.
 */
export function exportYear(artistId: string, year: number) {
  if (!linesOf(artistId, year).length) return null;
  const { id } = files.put({ id: newId(32), artistId, year, endsAt: now() + lifetime });
  return `/revenue-files/${id}%2Frevenue-${year}.csv`;
}

/** Serves the CSV files. They begin with a byte-order mark, without which spreadsheets don't read Japanese. */
export async function revenueFileService(call: Call) {
  if (!(await applyIntercept(call, 'revenueFile'))) return;
  const file = files.get(call.path.split('/')[2]);
  if (!file || file.endsAt < now()) return call.send(404, 'text/plain', 'Not found');
  const rows = linesOf(file.artistId, file.year).map(({ createdAt, type, amount, balance }) =>
    [inJapan(createdAt).slice(0, 16).replace('T', ' '), typeNames[type] ?? type, amount, balance].join(','),
  );
  call.send(200, 'text/csv; charset=utf-8', `\uFEFF${['日時,内容,金額,残高', ...rows, ''].join('\r\n')}`);
}
