/*
 * Drives the query and mutation hooks with a network that the test controls and a store kept in
 * memory. The stubbed `fetch` queues each request in `requests`; a test takes the oldest with
 * `nextRequest` and decides whether and when it is answered or fails. An empty queue at the end
 * therefore shows that nothing more was sent. Every test starts signed in as "ann", and afterwards
 * signs out and empties the store, because client, queue and store are shared by all tests.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';
import { act, render, renderHook, screen, waitFor } from '@testing-library/react';
import dayjs from 'dayjs';
import { Suspense, use, useEffect } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { PreferencesStore } from '../cache/PersistentStorageAdapter';
import { setCacheAccount } from './account';
import { isTransportError, OperationError } from './OperationError';
import { setSessionAccess } from './sessionAccess';
import { getGraphqlClient, resetGraphqlClient } from './useGraphqlClient';
import { useLazyQuery } from './useLazyQuery';
import { useMutation } from './useMutation';
import { useQuery } from './useQuery';

interface Viewer {
  user: { __typename: 'User'; id: string; name: string };
}

const viewerQuery: TypedDocumentNode<Viewer, Record<string, never>> = gql`query Viewer { user { id name } }`;
const renameMutation: TypedDocumentNode<
  { rename: Viewer['user'] },
  Record<string, never>
> = gql`mutation Rename { rename { id name } }`;

const stored = new Map<string, string>();
const preferences: PreferencesStore = {
  get: async ({ key }) => ({ value: stored.get(key) ?? null }),
  set: async ({ key, value }) => void stored.set(key, value),
  remove: async ({ key }) => void stored.delete(key),
};

setSessionAccess({ getAccessToken: async () => 'token', preferences });
/**
 * The name contains the id, so a search for "ann" in the cache or the store finds either field.
 */
const viewer = (id: string): Viewer => ({ user: { __typename: 'User', id, name: `name of ${id}` } });

/** The requests sent, which the test answers in its own time. */
const requests: { name: string; language: string; answer: (body: unknown) => void; fail: () => void }[] = [];
/**
 * Takes the request out of the queue, so a later `toHaveLength(0)` counts only requests that the
 * test hasn't handled.
 */
const nextRequest = async () => {
  await waitFor(() => expect(requests.length).toBeGreaterThan(0));
  return requests.shift() as (typeof requests)[number];
};

beforeEach(async () => {
  // Empties the array in place, because the stubbed `fetch` and `nextRequest` hold on to this same
  // one.
  requests.length = 0;
  vi.stubGlobal('fetch', (_url: string, { body, headers }: { body: string; headers: Record<string, string> }) => {
    // Stays pending until the test calls `answer` or `fail`, which makes the order of answers a
    // choice of each test.
    return new Promise((resolve, reject) => {
      requests.push({
        name: JSON.parse(body).operationName,
        language: headers['accept-language'] ?? '',
        answer: (answer) => resolve({ json: async () => answer }),
        // Browsers reject `fetch` with a `TypeError` when the network fails, as opposed to an
        // answer that holds errors.
        fail: () => reject(new TypeError('Failed to fetch')),
      });
    });
  });
  await setCacheAccount('ann');
});

afterEach(async () => {
  vi.unstubAllGlobals();
  // Signing out comes before `stored.clear()`, so that anything written meanwhile is removed too.
  await setCacheAccount(null);
  stored.clear();
});

/**
 * Logs draws, completed data and the opening effect in one list, so tests can compare their order.
 */
function renderScreen() {
  const events: string[] = [];
  const screen = renderHook(() => {
    // Stands before `useQuery`, so its effect runs ahead of the hook's ordinary effects.
    // `onCompleted` can be logged before "opened" only because it runs in a layout effect.
    useEffect(() => {
      events.push('opened');
    }, []);
    const result = useQuery(viewerQuery, { onCompleted: ({ user }) => events.push(user.id) });
    events.push(result.data ? 'drawn with data' : 'drawn without');
    return result;
  });
  return { ...screen, events };
}

test('onCompleted gets cached data before the screen has opened, and the query is sent once', async () => {
  getGraphqlClient().cache.writeQuery({ query: viewerQuery, data: viewer('ann') });
  const { events, result } = renderScreen();
  // With cached data there is one draw, then the layout effect that calls `onCompleted`, then the
  // ordinary effect.
  expect(events).toEqual(['drawn with data', 'ann', 'opened']);
  expect(result.current.loading).toBe(false);

  (await nextRequest()).answer({ data: viewer('bob') });
  await waitFor(() => expect(events.at(-1)).toBe('bob'));
  // The subscription made during the first render and the mounted hook must share one request; a
  // second would be left in the queue here.
  expect(requests).toHaveLength(0);
});

test('the query is sent while the screen still renders, and once', async () => {
  let finish = () => {};
  // While this promise is pending, `Rest` suspends and React can't mount `Screen`, so no effect of
  // the screen runs.
  const rest = new Promise<void>((resolve) => (finish = resolve));
  const Rest = () => use(rest) ?? 'drawn';
  function Screen() {
    const { data } = useQuery(viewerQuery);
    return (
      <>
        {data?.user.id} <Rest />
      </>
    );
  }
  await act(async () => {
    render(
      <Suspense>
        <Screen />
      </Suspense>,
    );
  });
  // The request arrives although `finish` hasn't been called, so it can't have come from an effect
  // of the mounted screen.
  const { answer } = await nextRequest();
  await act(async () => finish());
  answer({ data: viewer('ann') });
  await screen.findByText('ann drawn');
  expect(requests).toHaveLength(0);
});

test('without cached data onCompleted gets the answer', async () => {
  const { events, result } = renderScreen();
  expect(events).toEqual(['drawn without', 'opened']);
  expect(result.current.loading).toBe(true);
  (await nextRequest()).answer({ data: viewer('ann') });
  // `slice(2)` leaves out the two events of the opening. The answer causes exactly one more draw
  // and one `onCompleted`.
  await waitFor(() => expect(events.slice(2)).toEqual(['drawn with data', 'ann']));
});

test('a lost query is sent once more, a lost mutation never; both errors have a code for which showError has a text', async () => {
  const { result } = renderScreen();
  (await nextRequest()).fail();
  // The second failure belongs to the automatic repeat. Only after it does the hook show an error.
  (await nextRequest()).fail();
  await waitFor(() => expect(result.current.error?.code).toBe('auth/network-request-failed'));

  const { result: rename } = renderHook(() => useMutation(renameMutation));
  let failure: unknown;
  act(() => void rename.current[0]().catch((error: unknown) => (failure = error)));
  (await nextRequest()).fail();
  await waitFor(() => expect(failure).toBeInstanceOf(OperationError));
  // The rejection has already arrived, and a repeat would have had to be sent before it, so no
  // wait is needed here.
  expect(requests).toHaveLength(0);
});

test('a query that the server answers with an error is not repeated', async () => {
  const { result } = renderScreen();
  (await nextRequest()).answer({ data: viewer('ann') });
  await waitFor(() => expect(result.current.data).toBeDefined());
  // One internal error and one refusal with an `errorCode`: both are answers from the server, so
  // neither counts as a lost request.
  for (const extensions of [{ code: 'INTERNAL_SERVER_ERROR' }, { errorCode: 'NEED_PATRON' }]) {
    const refetching = result.current.refetch();
    (await nextRequest()).answer({ errors: [{ message: 'No', extensions }] });
    await expect(refetching).rejects.toThrow('No');
    expect(requests).toHaveLength(0);
  }
});

test('onError gets the errors of a screen that can not open, and none of its later refetches', async () => {
  const reported: string[] = [];
  const { result } = renderHook(() => useQuery(viewerQuery, { onError: ({ message }) => reported.push(message) }));
  const refuse = async (message: string) =>
    (await nextRequest()).answer({ errors: [{ message, extensions: { userMessage: message } }] });
  await refuse('opening');
  await waitFor(() => expect(reported).toEqual(['opening']));

  // Nothing is shown yet, so the fan asks for another try.
  void result.current.refetch();
  await refuse('another try');
  await waitFor(() => expect(reported).toEqual(['opening', 'another try']));

  void result.current.refetch();
  (await nextRequest()).answer({ data: viewer('ann') });
  await waitFor(() => expect(result.current.data?.user.id).toBe('ann'));
  // Now there is data and the screen is no longer opening, so the error goes to the caller of
  // `refetch` and to `error`, but not to `onError`.
  const refetching = result.current.refetch();
  await refuse('after a purchase');
  await expect(refetching).rejects.toThrow('after a purchase');
  await waitFor(() => expect(result.current.error?.message).toBe('after a purchase'));
  expect(reported).toEqual(['opening', 'another try']);
});

test('a screen shows cache updates while its own request is pending, and keeps them when it fails', async () => {
  const { result } = renderHook(() => useQuery(viewerQuery));
  (await nextRequest()).answer({ data: viewer('ann') });
  await waitFor(() => expect(result.current.data?.user.id).toBe('ann'));

  const refetching = result.current.refetch();
  // Waits for the request without taking it, so that the cache is written while it is still
  // pending.
  await waitFor(() => expect(requests).toHaveLength(1));
  const { user } = viewer('ann');
  // Keeps the type and id of the user, so the write changes the object that the screen already
  // shows.
  act(() => void getGraphqlClient().cache.writeQuery({ query: viewerQuery, data: { user: { ...user, name: 'new' } } }));
  await waitFor(() => expect(result.current.data?.user.name).toBe('new'));
  // Two failures are needed, because a lost query is sent once more before `refetch` rejects.
  for (let tries = 0; tries < 2; tries += 1) (await nextRequest()).fail();
  await expect(refetching).rejects.toThrow();
  await waitFor(() => expect(result.current.error).toBeDefined());
  expect(result.current.data?.user.name).toBe('new');
  expect(requests).toHaveLength(0);
});

test('back online, what failed is refetched, although the cache has changed since, and nothing else', async () => {
  getGraphqlClient().cache.writeQuery({ query: viewerQuery, data: viewer('ann') });
  const { result } = renderHook(() => useQuery(viewerQuery));
  for (let tries = 0; tries < 2; tries += 1) (await nextRequest()).fail();
  await waitFor(() => expect(result.current.error).toBeDefined());
  // Such as "4 minutes ago" instead of 3.
  act(() => void getGraphqlClient().cache.writeQuery({ query: viewerQuery, data: viewer('bob') }));
  // The cache update has removed the visible error, so the refetch below can't depend on the hook
  // still showing one.
  await waitFor(() => expect(result.current.error).toBeUndefined());

  window.dispatchEvent(new Event('online'));
  (await nextRequest()).answer({ data: viewer('cleo') });
  await waitFor(() => expect(result.current.data?.user.id).toBe('cleo'));
  // The refetch has succeeded, so a second "online" event finds nothing to repeat.
  window.dispatchEvent(new Event('online'));
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(requests).toHaveLength(0);
});

test('a mutation without an answer times out', async () => {
  // Must come before the mutation, so that its timeout is set on the fake clock.
  vi.useFakeTimers();
  // The expectation is attached before the clock moves; otherwise the rejection would come while
  // nobody handles it.
  const renamed = expect(getGraphqlClient().mutate({ mutation: renameMutation })).rejects.toSatisfy(isTransportError);
  await vi.advanceTimersByTimeAsync(60_000);
  vi.useRealTimers();
  await renamed;
});

test('screens with the same query share a request', async () => {
  // Both hooks are rendered before any answer. The single answer below has to fill both, and no
  // second request may remain.
  const screens = [1, 2].map(() => renderHook(() => useQuery(viewerQuery)).result);
  const { answer } = await nextRequest();
  answer({ data: viewer('ann') });
  await waitFor(() => expect(screens.map(({ current }) => current.data?.user.id)).toEqual(['ann', 'ann']));
  expect(requests).toHaveLength(0);
});

test('a refusal keeps what the server said, in the language on screen', async () => {
  dayjs.locale('en');
  // By a browser that translates the page.
  document.documentElement.lang = 'fr';
  const { result } = renderScreen();
  const refusal = { message: 'no', extensions: { userMessage: 'Not today', errorCode: 'NEED_PATRON' } };
  const { answer, language } = await nextRequest();
  // The header follows the dayjs locale, "en", and not the page's `lang`, which is "fr" by now.
  expect(language).toBe('en');
  answer({ data: null, errors: [refusal] });
  await waitFor(() => expect(result.current.error).toMatchObject({ graphQLErrors: [refusal], errorCode: 'NEED_PATRON' }));
});

// `undefined` stands for the hook's default. The second run asks the same query again, and must be
// sent even where the first answer is cached.
test.each([undefined, 'network-only', 'no-cache'] as const)('a lazy query (%s) fetches at each run', async (fetchPolicy) => {
  const { result } = renderHook(() => useLazyQuery(viewerQuery, { fetchPolicy }));
  for (const id of ['ann', 'bob']) {
    // Declared anew for each run, so the second can't pass with the answer of the first.
    let answer: unknown;
    act(() => void result.current[0]().then(({ data }) => (answer = data?.user.id)));
    (await nextRequest()).answer({ data: viewer(id) });
    await waitFor(() => expect(answer).toBe(id));
    await waitFor(() => expect(result.current[1].data?.user.id).toBe(id));
    // A change that another screen brings must not count as the next answer.
    await act(
      async () =>
        void getGraphqlClient().writeQuery({ query: viewerQuery, data: { user: { ...viewer(id).user, name: 'renamed' } } }),
    );
  }
  expect(requests).toHaveLength(0);
});

test('emptying the cache while a screen opens is no failure', async () => {
  const shown: unknown[] = [];
  const failures: unknown[] = [];
  renderHook(() => {
    const { data, loading, error } = useQuery(viewerQuery, { onError: (failure) => failures.push(failure) });
    // Gives each state its own entry, so that even a single draw with an error, or with neither
    // data nor loading, is recorded.
    shown.push(data?.user.id ?? error ?? (loading ? 'loading' : 'nothing there'));
  });
  // Taken before the cache is emptied, so its answer comes too late and the screen has to send a
  // second request.
  const lost = await nextRequest();
  act(resetGraphqlClient);
  lost.answer({ data: viewer('ann') });
  (await nextRequest()).answer({ data: viewer('ann') });
  await waitFor(() => expect(shown.at(-1)).toBe('ann'));
  // As a set, the number of draws doesn't matter, only that no other state was ever drawn.
  expect(new Set(shown)).toEqual(new Set(['loading', 'ann']));
  expect(failures).toEqual([]);
});

test('nothing of an account is shown, cached or stored after the next one has come', async () => {
  const { result } = renderScreen();
  (await nextRequest()).answer({ data: viewer('ann') });
  await waitFor(() => expect(result.current.data?.user.id).toBe('ann'));

  const refetching = result.current.refetch();
  // This refetch and the mutation below are both left unanswered, so that their answers arrive
  // after the next account has come.
  const slow = await nextRequest();
  const { result: rename } = renderHook(() => useMutation(renameMutation));
  const renaming = rename.current[0]();
  const paid = await nextRequest();

  await act(() => setCacheAccount('bob'));
  // The old data is gone as soon as the account has changed, before anything for "bob" has been
  // answered.
  expect(result.current.data).toBeUndefined();
  slow.answer({ data: viewer('ann') });
  paid.answer({ data: { rename: viewer('ann').user } });
  // Whether the old refetch resolves or rejects is left open; only its traces matter.
  await refetching.catch(() => undefined);
  // The caller of the mutation still gets its answer, although nothing of it may reach the new
  // account's cache.
  expect((await renaming).data.rename.id).toBe('ann');

  (await nextRequest()).answer({ data: viewer('bob') });
  await waitFor(() => expect(result.current.data?.user.id).toBe('bob'));
  // Saving happens with a delay, so the store is inspected only after more than a second.
  await new Promise((resolve) => setTimeout(resolve, 1100));
  expect(JSON.stringify([getGraphqlClient().cache.extract(), ...stored.values()])).not.toContain('ann');
  // Proves that a save has run, so the check above didn't pass merely because the store was empty.
  expect([...stored.values()].join()).toContain('name of bob');
});

test('a sign-out cancels the pending save', async () => {
  const { unmount } = renderScreen();
  (await nextRequest()).answer({ data: viewer('ann') });
  // The data must be in the cache before the sign-out, or there would be nothing to save and the
  // test would prove nothing.
  await waitFor(() => expect(JSON.stringify(getGraphqlClient().cache.extract())).toContain('ann'));
  unmount();
  await setCacheAccount(null);
  // Neither this event nor the wait after it may still write what the signed-out account had in
  // the cache.
  document.dispatchEvent(new Event('visibilitychange'));
  await new Promise((resolve) => setTimeout(resolve, 1100));
  expect([...stored.values()].join()).not.toContain('ann');
});
