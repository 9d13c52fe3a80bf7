import type { Row } from '../world/store.ts';
import { Refusal } from './refusal.ts';

export interface PageInput {
  limit?: number | null;
  cursor?: string | null;
}

type Key = number | string;

const defaultLimit = 20;
const maxLimit = 100;

function compare([a, aId]: [Key, string], [b, bId]: [Key, string]) {
  if (a !== b) return a < b ? -1 : 1;
  return aId === bId ? 0 : aId < bId ? -1 : 1;
}

const encodeCursor = (sortKey: [Key, string]) => Buffer.from(JSON.stringify(sortKey)).toString('base64url');

function decodeCursor(cursor: string): [Key, string] {
  try {
    const sortKey: unknown = JSON.parse(Buffer.from(cursor, 'base64url').toString());
    if (Array.isArray(sortKey) && sortKey.length === 2 && typeof sortKey[1] === 'string') return sortKey as [Key, string];
  } catch {
    // refused below
  }
  throw new Refusal({ ja: 'ページの指定が正しくありません。', en: 'This page does not exist.' }, { errorCode: 'INVALID_CURSOR' });
}

interface Order<R> {
  /** The sort key; rows with the same one are in the order of their ids. */
  by: (row: R) => Key;
  /** By default, a list begins with the highest key, which is the newest row. */
  ascending?: boolean;
}

/**
 * One page of a list, with cursor pagination. A cursor holds a row's sort key, not its index, so it still works when rows were
 * added or removed, even that row itself.
 */
export function page<R extends Row>(
  rows: readonly R[],
  input: PageInput | null | undefined,
  { by, ascending = false }: Order<R>,
) {
  const limit = Math.min(Math.max(Math.trunc(input?.limit ?? defaultLimit), 1), maxLimit);
  const direction = ascending ? 1 : -1;
  const after = input?.cursor ? decodeCursor(input.cursor) : undefined;
  const remaining = rows
    .map((row) => ({ row, sortKey: [by(row), row.id] as [Key, string] }))
    .filter(({ sortKey }) => !after || compare(sortKey, after) * direction > 0)
    .sort((one, other) => compare(one.sortKey, other.sortKey) * direction);
  const edges = remaining.slice(0, limit).map(({ row, sortKey }) => ({ cursor: encodeCursor(sortKey), node: row }));
  return {
    edges,
    pageInfo: {
      hasNextPage: remaining.length > limit,
      hasPreviousPage: after !== undefined,
      startCursor: edges[0]?.cursor ?? null,
      endCursor: edges.at(-1)?.cursor ?? null,
    },
  };
}
