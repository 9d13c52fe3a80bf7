/*
 * Checks the pagination helper on plain rows, without a platform: cursors that outlive changes to
 * the list, ties, limits and malformed cursors.
 */
import { expect, test } from 'vitest';
import { page } from './page.ts';

const rows = (...times: number[]) => times.map((time) => ({ id: `row-${time}`, time }));
const by = ({ time }: { time: number }) => time;
const ids = ({ edges }: ReturnType<typeof page>) => edges.map(({ node }) => node.id);

test('goes on behind a row that was removed, past rows that were added', () => {
  const first = page(rows(1, 2, 3, 4, 5), { limit: 2 }, { by });
  expect(ids(first)).toEqual(['row-5', 'row-4']);
  // Row 4, where the first page ended, is gone and rows 6 and 7 are new. The cursor still says
  // "after 4", so rows 3 and 2 follow, and row 1 is left for another page.
  const second = page(rows(1, 2, 3, 5, 6, 7), { limit: 2, cursor: first.pageInfo.endCursor }, { by });
  expect(ids(second)).toEqual(['row-3', 'row-2']);
  expect(second.pageInfo.hasNextPage).toBe(true);
  expect(page(rows(1), { cursor: second.pageInfo.endCursor }, { by }).pageInfo.hasNextPage).toBe(false);
});

test('tells rows of the same moment apart, in both directions', () => {
  // With equal times, only the ids can order the rows.
  const same = ['a', 'b', 'c'].map((id) => ({ id, time: 1 }));
  for (const ascending of [true, false]) {
    const seen: string[] = [];
    let cursor: string | null | undefined;
    do {
      const { edges, pageInfo }: ReturnType<typeof page<(typeof same)[0]>> = page(same, { limit: 1, cursor }, { by, ascending });
      seen.push(...edges.map(({ node }) => node.id));
      cursor = pageInfo.hasNextPage ? pageInfo.endCursor : null;
    } while (cursor);
    expect(seen).toEqual(ascending ? ['a', 'b', 'c'] : ['c', 'b', 'a']);
  }
});

test.each([
  [undefined, 20],
  [{ limit: 500 }, 100],
  [{ limit: 0 }, 1],
])('%j gives %i rows', (input, count) => {
  // There are 150 rows, more than the largest page, so the count shows the limit and not the
  // length of the list.
  expect(page(rows(...Array(150).keys()), input, { by }).edges).toHaveLength(count);
});

// The first fails to parse; the second is valid JSON but not a pair of key and id.
test.each(['nonsense', Buffer.from('{}').toString('base64url')])('refuses the cursor "%s"', (cursor) => {
  expect(() => page(rows(1), { cursor }, { by })).toThrow('This page does not exist.');
});
