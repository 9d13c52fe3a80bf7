/*
 * Runs the hook against the app's GraphQL client with only `fetch` replaced: a request joins the
 * shared `requests` queue and stays open until a test takes it out and answers or fails it. Each
 * test thus decides the order in which the network and the fan act, and an empty queue proves that
 * nothing more was asked. Most tests first write a list to the cache, then check which cursor is
 * requested and which rows are shown after the answer.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';
import { act, cleanup, render, renderHook, screen, waitFor } from '@testing-library/react';
import { Activity, type ReactNode } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setCacheAccount } from '~/data/client/account';
import { setSessionAccess } from '~/data/client/sessionAccess';
import { getGraphqlClient } from '~/data/client/useGraphqlClient';
import { initI18n } from '~/locales/i18n';
import { MessageContext } from '../messages/MessageContext';
import { InfiniteList } from './InfiniteList';
import { usePagedList } from './usePagedList';

interface Page {
  edges: { node: { id: string } }[];
  pageInfo: { endCursor: string | null; hasNextPage: boolean };
}
type Orders = TypedDocumentNode<{ userItemOrders: Page }, { pageInput?: { limit?: number; cursor?: string } }>;

/**
 * Both order queries select the same field with the same argument, so the rows that a refresh
 * brings show up in the list that the other query reads.
 */
const fields = 'userItemOrders(pageInput: $pageInput) { edges { node { id } } pageInfo { endCursor hasNextPage } }';
const ordersQuery: Orders = gql`query Orders($pageInput: PageInput) { ${fields} }`;
const newOrdersQuery: Orders = gql`query NewOrders($pageInput: PageInput) { ${fields} }`;
const requestsQuery: TypedDocumentNode<{ list: Page }, { status: string[]; pageInput?: { cursor?: string } }> = gql`
  query Requests($status: [TradeNegotiationStatus!], $pageInput: PageInput) {
    list: tradeNegotiationsMyRequests(status: $status, pageInput: $pageInput) {
      edges { node { id } }
      pageInfo { endCursor hasNextPage }
    }
  }
`;

/** A page of rows named by its letters; its cursor is the last one. */
const page = (rows: string, hasNextPage = true) => ({
  userItemOrders: {
    __typename: 'PageResult',
    edges: [...rows].map((id) => ({ __typename: 'Edge', node: { __typename: 'ItemOrder', id } })),
    pageInfo: { __typename: 'PageInfo', endCursor: rows.at(-1) ?? null, hasNextPage },
  },
});

void initI18n();

/**
 * Requests that no test has taken yet, oldest first. `nextRequest` removes the one it returns, so
 * a length of 0 afterwards means that no second one was sent.
 */
const requests: { cursor?: string; answer: (data: object) => void; fail: () => void }[] = [];
const showError = vi.fn();
const preferences = { get: async () => ({ value: null }), set: async () => {}, remove: async () => {} };
setSessionAccess({ getAccessToken: async () => null, preferences });
const wrapper = ({ children }: { children: ReactNode }) => (
  <MessageContext value={{ showError, showMessage: () => 0, dismiss() {} }}>{children}</MessageContext>
);

beforeEach(async () => {
  requests.length = 0;
  showError.mockClear();
  vi.stubGlobal('fetch', (_url: string, { body }: { body: string }) => {
    // The first page is requested without `pageInput`, which leaves the cursor undefined.
    const { cursor } = JSON.parse(body).variables.pageInput ?? {};
    return new Promise((resolve, reject) => {
      const answer = (data: object) => resolve({ json: async () => ({ data }) });
      // Neither promise settles by itself; `fail` rejects with a TypeError, as `fetch` does
      // without a network.
      requests.push({ cursor, answer, fail: () => reject(new TypeError('Failed to fetch')) });
    });
  });
  await setCacheAccount('ann');
});
afterEach(async () => {
  // First, or the list would ask a real server for the next account.
  cleanup();
  // Done here and not in the test that fakes the timers, so that real ones return even when that
  // test fails halfway.
  vi.useRealTimers();
  vi.unstubAllGlobals();
  await setCacheAccount(null);
});

async function nextRequest() {
  await waitFor(() => expect(requests).not.toHaveLength(0));
  return requests.shift() as (typeof requests)[number];
}

const fetchNew = { query: newOrdersQuery };

function openOrders(options: { fetchNew?: typeof fetchNew; furtherLimit?: number }) {
  const { result } = renderHook(() => usePagedList(ordersQuery, (data) => data.userItemOrders, options), { wrapper });
  return { result, rows: () => result.current.page?.edges.map(({ node }) => node.id).join('') };
}

test.each([
  ['the query itself', {}],
  ['a refresh beside it', { fetchNew }],
])('the next page waits for %s to bring the current first page, so that no row is missed', async (_, options) => {
  getGraphqlClient().cache.writeQuery({ query: ordersQuery, data: page('cd') });
  const { result, rows } = openOrders(options);
  expect(rows()).toBe('cd');
  const refresh = await nextRequest();
  // The first page is still being fetched, so this call only joins the waiting ones and sends
  // nothing.
  act(() => void result.current.list.onFetchMore());
  expect(requests).toHaveLength(0);

  // Two rows are new and one has gone.
  refresh.answer(page('ab'));
  const further = await nextRequest();
  // The cursor is read after the refresh. Behind the cached "d" the next page would begin at "e",
  // and row "d", which the new first page "ab" doesn't hold, would be missing.
  expect(further.cursor).toBe('b');
  further.answer(page('de', false));
  await waitFor(() => expect(rows()).toBe('abde'));
  expect(result.current.list.hasNextPage).toBe(false);
});

test.each([
  ['the query itself', {}],
  ['a refresh beside it', { fetchNew }],
])(
  '%s refetches a list that was opened without a network once the device is online, and keeps its further rows',
  async (_, options) => {
    getGraphqlClient().cache.writeQuery({ query: ordersQuery, data: page('cdef') });
    const { rows } = openOrders(options);
    // A load fails for good only at its second request: the first failure is followed by another
    // try.
    for (let tries = 0; tries < 2; tries += 1) (await nextRequest()).fail();
    // Time for a third request to show up, which must not happen before the device is online.
    await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
    expect(requests).toHaveLength(0);
    act(() => void window.dispatchEvent(new Event('online')));
    (await nextRequest()).answer(page('bcd'));
    // The new first page "bcd" overlaps the cached "cdef" at "c" and "d"; "e" and "f" stay behind
    // it.
    await waitFor(() => expect(rows()).toBe('bcdef'));
    // The refetch has succeeded by now, so coming online once more must request nothing.
    act(() => void window.dispatchEvent(new Event('online')));
    await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
    expect(requests).toHaveLength(0);
  },
);

test('a list shown again after its tab was hidden is refetched once', async () => {
  getGraphqlClient().cache.writeQuery({ query: ordersQuery, data: page('cd') });
  // The ids become neighbouring text nodes of one element, which `findByText` reads as a single
  // word.
  const Orders = () =>
    usePagedList(ordersQuery, (data) => data.userItemOrders, { fetchNew }).page?.edges.map(({ node }) => node.id);
  // A hidden `Activity` keeps the state of its children but cleans up their effects, and runs
  // these again when shown.
  const tab = (mode: 'visible' | 'hidden') => (
    <Activity mode={mode}>
      <Orders />
    </Activity>
  );
  const { rerender } = render(tab('visible'), { wrapper });
  (await nextRequest()).answer(page('bcd'));
  await screen.findByText('bcd');
  rerender(tab('hidden'));
  // Apollo keeps a subscription that is taken up again at once.
  await new Promise((resolve) => setTimeout(resolve));
  rerender(tab('visible'));
  (await nextRequest()).answer(page('abcd'));
  await screen.findByText('abcd');
  // The query and its `fetchNew` together sent one request, not one each.
  expect(requests).toHaveLength(0);
});

test('where the refetched list has ended, no further page is requested', async () => {
  getGraphqlClient().cache.writeQuery({ query: ordersQuery, data: page('ab') });
  const { result, rows } = openOrders({});
  const refresh = await nextRequest();
  let ended = false;
  // The call waits for the refresh. As that says there is no next page, its promise must still
  // resolve, or the list would wait for ever.
  act(() => void result.current.list.onFetchMore().then(() => (ended = true)));
  refresh.answer(page('a', false));
  await waitFor(() => expect(ended).toBe(true));
  expect([rows(), requests.length]).toEqual(['a', 0]);
});

test('a list that could not be loaded says so and can be loaded again', async () => {
  const { result, rows } = openOrders({});
  expect(result.current.list).toMatchObject({ loading: true, onRetry: undefined });
  (await nextRequest()).fail();
  (await nextRequest()).fail();
  await waitFor(() => expect(result.current.list.onRetry).toBeDefined());
  // Two requests failed, but the fan reads one message.
  expect(showError).toHaveBeenCalledTimes(1);

  act(() => void result.current.list.onRetry?.());
  await waitFor(() => expect(result.current.list.loading).toBe(true));
  (await nextRequest()).answer(page('a'));
  await waitFor(() => expect(rows()).toBe('a'));
  expect(result.current.list.onRetry).toBeUndefined();
});

test('another list that the fan chooses on the screen is fetched, whatever is cached of it', async () => {
  const listOf = (status: string) => ({ query: requestsQuery, variables: { status: [status] } });
  for (const [status, rows] of [
    ['agreed', 'a'],
    ['dropped', 'd'],
  ] as const)
    getGraphqlClient().cache.writeQuery({ ...listOf(status), data: { list: page(rows).userItemOrders } });
  const { result, rerender } = renderHook(
    (status: string) =>
      usePagedList(requestsQuery, ({ list }) => list, { variables: { status: [status] }, fetchNew: listOf(status) }),
    { wrapper, initialProps: 'agreed' },
  );
  const rows = () => result.current.page?.edges.map(({ node }) => node.id).join('');
  (await nextRequest()).answer({ list: page('ba').userItemOrders });
  await waitFor(() => expect(rows()).toBe('ba'));

  rerender('dropped');
  expect(rows()).toBe('d');
  // The cached "d" is shown at once, yet its cursor must not be used before the first page has
  // come anew.
  act(() => void result.current.list.onFetchMore());
  const first = await nextRequest();
  // A single request without a cursor: the first page, while the further one is held back.
  expect([first.cursor, requests.length]).toEqual([undefined, 0]);
  first.answer({ list: page('ed').userItemOrders });
  expect((await nextRequest()).cursor).toBe('d');
});

test.each([
  ['chooses another list', 'b'],
  ['loads it anew', 'b'],
  ['loads anew one whose last page is empty', ''],
])('each time a fan %s, further pages come', async (action, rows) => {
  const { result, rerender } = renderHook(
    (status: number) => usePagedList(requestsQuery, ({ list }) => list, { variables: { status: [`${status}`] } }),
    { wrapper, initialProps: 0 },
  );
  for (let time = 0; time < 3; time += 1) {
    // In the first round neither action changes anything, since the list is just loading for the
    // first time.
    if (action === 'chooses another list') rerender(time);
    else if (time) act(() => void result.current.refetch());
    (await nextRequest()).answer({ list: page('a').userItemOrders });
    await waitFor(() => expect(result.current.list.hasNextPage).toBe(true));
    act(() => void result.current.list.onFetchMore());
    // An empty last page is remembered across a reload, so in the third case this request comes
    // after a pause of 500 ms from the second round on, still within the second that `waitFor`
    // allows.
    const further = await nextRequest();
    expect(further.cursor).toBe('a');
    // The list ends in every round; if that end outlived the reload, `hasNextPage` would not
    // become true again in the next one.
    further.answer({ list: page(rows, false).userItemOrders });
    await waitFor(() => expect(result.current.list.hasNextPage).toBe(false));
  }
});

test('a list without a row fetches further pages until one has a row, but only two in a second', async () => {
  vi.useFakeTimers();
  const Orders = () => {
    const { page: orders, list } = usePagedList(ordersQuery, (data) => data.userItemOrders);
    return <InfiniteList {...list} nodes={orders?.edges.map(({ node }) => <p key={node.id}>{node.id}</p>)} emptyMessage="none" />;
  };
  render(<Orders />, { wrapper });
  // The async variant also lets promises settle between timers, which the answers need to reach
  // the list.
  const wait = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));
  let emptyPages = 0;
  for (let time = 0; time < 10_000; time += 50) {
    await wait(50);
    for (const { answer } of requests.splice(0)) {
      emptyPages += 1;
      const { userItemOrders } = page('');
      // A new cursor each time, so that the end of the list moves although no row was added.
      answer({ userItemOrders: { ...userItemOrders, pageInfo: { endCursor: `${emptyPages}`, hasNextPage: true } } });
    }
  }
  // A round takes the pause of 500 ms and up to 50 ms until this loop answers, so 10 seconds hold
  // about 18 to 20 pages. Without the pause there could be one in each of the 200 steps.
  expect(emptyPages).toBeGreaterThan(15);
  expect(emptyPages).toBeLessThan(25);

  await wait(500);
  requests.shift()?.answer(page('a', false));
  await wait(50);
  expect(screen.getByText('a')).toBeTruthy();
});
