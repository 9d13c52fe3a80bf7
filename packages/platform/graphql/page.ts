import type { Row } from '../world/store.ts';
import { Refusal } from './refusal.ts';

export interface PageInput {
  limit?: number | null;
  cursor?: string | null;
}

type Key = number | string;

const usualLimit = 20;
const highestLimit = 100;

function compare([a, aId]: [Key, string], [b, bId]: [Key, string]) {
  if (a !== b) return a < b ? -1 : 1;
  return aId === bId ? 0 : aId < bId ? -1 : 1;
}

const write = (place: [Key, string]) => Buffer.from(JSON.stringify(place)).toString('base64url');

function read(cursor: string): [Key, string] {
  try {
    const place: unknown = JSON.parse(Buffer.from(cursor, 'base64url').toString());
    if (Array.isArray(place) && place.length === 2 && typeof place[1] === 'string') return place as [Key, string];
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
 * One page of a list, with cursor pagination. A cursor holds a row's sort key, not its position, so it still works when rows were
 * added or removed, even that row itself.
 */
export function page<R extends Row>(
  rows: readonly R[],
  input: PageInput | null | undefined,
  { by, ascending = false }: Order<R>,
) {
  const limit = Math.min(Math.max(Math.trunc(input?.limit ?? usualLimit), 1), highestLimit);
  const direction = ascending ? 1 : -1;
  const after = input?.cursor ? read(input.cursor) : undefined;
  const places = rows
    .map((row) => ({ row, place: [by(row), row.id] as [Key, string] }))
    .filter(({ place }) => !after || compare(place, after) * direction > 0)
    .sort((one, other) => compare(one.place, other.place) * direction);
  const edges = places.slice(0, limit).map(({ row, place }) => ({ cursor: write(place), node: row }));
  return {
    edges,
    pageInfo: {
      hasNextPage: places.length > limit,
      hasPreviousPage: after !== undefined,
      startCursor: edges[0]?.cursor ?? null,
      endCursor: edges.at(-1)?.cursor ?? null,
    },
  };
}
