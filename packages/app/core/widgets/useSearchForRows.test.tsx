/*
 * Plays the paged list by hand: `onFetchMore` leaves an open promise in a queue, the test settles
 * it, and `rerender` then passes the cursor and number of rows that such a page would have
 * brought.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { useSearchForRows } from './useSearchForRows';

interface Request {
  answer: () => void;
  fail: () => void;
}

test('pages are fetched one by one until there are enough rows; after a failure only on request', async () => {
  const requests: Request[] = [];
  const list = (cursor: string | null, hasNextPage = true) => ({
    loading: false,
    hasNextPage,
    cursor,
    onLoadAgain: undefined,
    onFetchMore: () => new Promise<void>((answer, reject) => requests.push({ answer, fail: () => reject(new Error('lost')) })),
  });
  const { result, rerender } = renderHook(({ cursor, shown }) => useSearchForRows(list(cursor), shown, 10), {
    initialProps: { cursor: 'a', shown: 8 },
  });
  expect(requests).toHaveLength(1);
  // The end of the list is in view as well, and asks for the same page.
  void result.current.onFetchMore();
  // Both calls share one promise until it settles.
  expect(requests).toHaveLength(1);

  await act(async () => requests[0]?.answer());
  rerender({ cursor: 'b', shown: 9 });
  expect(requests).toHaveLength(2);
  await act(async () => requests[1]?.fail());
  rerender({ cursor: 'b', shown: 9 });
  // The cursor is still "b", where the search failed, so it doesn't go on by itself.
  expect(requests).toHaveLength(2);
  expect(result.current.loading).toBe(false);

  await act(async () => void result.current.onLoadAgain?.());
  expect(requests).toHaveLength(3);
  await act(async () => requests[2]?.answer());
  rerender({ cursor: 'c', shown: 10 });
  // With 10 rows shown and 10 wanted the search ends, although there is a next page.
  expect(requests).toHaveLength(3);
});
