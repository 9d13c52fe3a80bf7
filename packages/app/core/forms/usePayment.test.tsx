/*
 * Checks two things that a payment leaves behind: the lock on its buttons, which all mounted hooks
 * share, and the stored record that gives the next equal try the same request id. The payment
 * request is a stub of each test, while the look at the balance goes through a stubbed fetch that
 * stays unanswered until the test calls tell. Most tests pay from a freshly mounted hook and
 * compare request ids, which shows whether the second payment counts as another try of the first.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';
import { act, renderHook, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setCacheAccount } from '~/data/client/account';
import { OperationError, transportError } from '~/data/client/OperationError';
import { handSessionAccess } from '~/data/client/sessionAccess';
import { openGraphqlClient, renewGraphqlClient } from '~/data/client/useGraphqlClient';
import { useQuery } from '~/data/client/useQuery';
import { getLocation } from '../router/location';
import { ShownPageContext } from '../router/shownPage';
import { usePayment } from './usePayment';

const query: TypedDocumentNode<{ points: number }, Record<string, never>> = gql`query Points { points }`;
const preferences = { get: async () => ({ value: null }), set: async () => {}, remove: async () => {} };
handSessionAccess({ getAccessToken: async () => 'token', preferences });

const lost = transportError(undefined);
const refused = new OperationError('No', { graphQLErrors: [{ message: 'No', extensions: { userMessage: 'No' } }] });

/** Answers a look at the points, in the test's own time. */
let tell: (points: number) => void;
const look = vi.fn(
  () =>
    new Promise((resolve) => {
      // Set only once a look has begun, so a test waits for the look before it calls tell, which
      // then answers the latest one.
      tell = (points) => resolve({ json: async () => ({ data: { points } }) });
    }),
);

beforeEach(async () => {
  look.mockClear();
  vi.stubGlobal('fetch', look);
  await setCacheAccount('ann');
  openGraphqlClient().writeQuery({ query, data: { points: 300 } });
});
afterEach(async () => {
  await setCacheAccount(null);
  vi.unstubAllGlobals();
});

const holdings = { query, variables: {} };
type About = 'gacha 1' | 'gacha 2' | 'item 1';

/** What a screen has for a payment; `pay` is its request to the server. */
const open = <Answer,>(pay: (wish: number, requestId: string, means?: string) => Promise<Answer>, about: About = 'gacha 1') =>
  renderHook(() => usePayment({ about, pay, holdings }));

test('all buttons that pay for the same thing wait until the server has told what the fan has', async () => {
  const pay = () => Promise.reject(lost);
  const sheet = open(pay);
  const page = open(pay);
  const other = open(pay, 'gacha 2');
  await act(async () => void (await expect(sheet.result.current[0](1, undefined)).rejects.toBe(lost)));
  // The lock outlives the sheet that paid: page shares "gacha 1" and waits, other pays for "gacha
  // 2" and doesn't.
  sheet.unmount();
  expect([page.result.current[1], other.result.current[1]]).toEqual([true, false]);

  await waitFor(() => expect(look).toHaveBeenCalled());
  // The same balance as before will do: the answer itself starts the pause after which the lock
  // ends, not a change in the points.
  await act(async () => tell(300));
  await waitFor(() => expect(page.result.current[1]).toBe(false));
});

test('a refusal lets them go at once: on a dead line the question could not be closed else', async () => {
  const { result } = open(() => Promise.reject(refused));
  await act(async () => void (await expect(result.current[0](1, undefined)).rejects.toBe(refused)));
  // No look has been answered here, so the refusal itself must have lifted the lock.
  expect(result.current[1]).toBe(false);
});

test('nothing can be bought again beside the old balance', async () => {
  const pay = () => Promise.reject(lost);
  const drawn: [boolean, number | undefined][] = [];
  const { result } = renderHook(() => {
    const [payOnce, isPaying] = usePayment({ about: 'gacha 1', pay, holdings });
    drawn.push([isPaying, useQuery(query, { fetchPolicy: 'cache-first' }).data?.points]);
    return payOnce;
  });
  await act(async () => void (await expect(result.current(1)).rejects.toBe(lost)));
  await waitFor(() => expect(look).toHaveBeenCalled());
  // The draws before the payment rightly show a free button beside 300, so they are dropped. From
  // here on, that pair would mean that the lock ended before the new balance was drawn.
  drawn.length = 0;
  tell(200);
  await waitFor(() => expect(drawn.at(-1)).toEqual([false, 200]));
  expect(drawn).not.toContainEqual([false, 300]);
});

/** Pays, and gives the id by which the server knows the try. */
async function tryOnce(answer: Promise<unknown>, { about, means }: { about?: About; means?: string } = {}) {
  const pay = vi.fn((_wish: number, _requestId: string, _means?: string) => answer);
  const { result, unmount } = open(pay, about);
  // The payment isn't awaited, because an answer that never comes would hold the test up for good.
  await act(async () => {
    void result.current[0](1, means).catch(() => undefined);
  });
  // The next try comes from another hook, so the id can't be kept in the state of this one.
  unmount();
  return pay.mock.lastCall?.[1];
}
const never = new Promise(() => {});
const lose = () => tryOnce(Promise.reject(lost));
const learn = (points: number) => openGraphqlClient().writeQuery({ query, data: { points } });

// The second field says whether the id must stay the same, the last that the purchase is no longer
// listed as untold although it does. The limit of 15 minutes counts from the last try: 14 minutes
// keep the id, 15 don't, and 10 plus 10 with a try between them do.
test.each<[string, isSame: boolean, () => unknown, isRefused?: true]>([
  ['whose answer got lost', true, () => {}],
  ['that hangs, for whoever reloads the page', true, renewGraphqlClient],
  ['that was done, as the new balance has long said', true, () => (learn(200), vi.advanceTimersByTime(14 * 60_000))],
  ['that is then tried by other means', true, () => tryOnce(Promise.reject(lost), { means: 'points' })],
  ['that was refused at the second try, since the first may still arrive', true, () => tryOnce(Promise.reject(refused)), true],
  ['that was lost again after a refusal', true, () => tryOnce(Promise.reject(refused)).then(lose)],
  ['that was last tried a quarter of an hour ago', false, () => vi.advanceTimersByTime(15 * 60_000)],
  [
    'that was tried again meanwhile',
    true,
    async () => {
      vi.advanceTimersByTime(10 * 60_000);
      await lose();
      vi.advanceTimersByTime(10 * 60_000);
    },
  ],
  ['that was then answered', false, () => tryOnce(Promise.resolve(true))],
])('a payment %s: whether the next one is another try of it is %s', async (_, isSame, live, isRefused) => {
  // Only the clock is faked. Real timers go on running, so waiting and rendering aren't held up.
  vi.useFakeTimers({ toFake: ['Date'] });
  try {
    const first = await lose();
    await live();
    // Whoever paid with the last points must be able to try again; whoever was refused is told what is missing.
    expect(open(() => never).result.current[2]()).toHaveLength(isSame && !isRefused ? 1 : 0);
    expect((await tryOnce(never)) === first).toBe(isSame);
    expect(await tryOnce(never, { about: 'gacha 2' })).not.toBe(first);
  } finally {
    vi.useRealTimers();
  }
});

test('a tab that hears late that its account has ended leaves the next one its open payments', async () => {
  const requestId = await lose();
  const stored = { ...localStorage };
  await setCacheAccount('bob');
  expect(localStorage).toHaveLength(0);
  // Puts back what the change to "bob" removed. The change to "ann" must leave it there, or the
  // next try would get a new id.
  Object.assign(localStorage, stored);
  await setCacheAccount('ann');
  expect(await lose()).toBe(requestId);
});

test.each([
  ['has thrown away', false],
  ['shows again', true],
])('what was answered out of sight is another try only in a page that the phone %s', async (_, isSeen) => {
  const view = vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  const requestId = await tryOnce(Promise.resolve(true));
  // Restoring the getter tells no listener. Without the event below, the answer counts as unseen
  // and its record stays open.
  view.mockRestore();
  if (isSeen) document.dispatchEvent(new Event('visibilitychange'));
  expect((await lose()) === requestId).toBe(!isSeen);
});

test('a screen that says by itself when it has told the answer is believed, and the next draw is another', async () => {
  const view = vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  const pay = vi.fn(async (_wish: number, _requestId: string) => true);
  // This whenTold ends the record at once, in place of the default, which waits for a page that is
  // on screen and seen.
  const { result } = renderHook(() => usePayment({ about: 'gacha 1', pay, holdings, whenTold: (end) => end() }));
  await act(async () => void (await result.current[0](1)));
  view.mockRestore();
  expect(await lose()).not.toBe(pay.mock.lastCall?.[1]);
});

test('whoever had left before the answer was told nothing, and the same again is another try', async () => {
  // Makes the hook take its page for one that was left, so the default whenTold doesn't pass end
  // on and the record stays open.
  const elsewhere = { location: getLocation(), params: {}, isMeant: () => false };
  const pay = vi.fn(async (_wish: number, _requestId: string) => true);
  const { result } = renderHook(() => usePayment({ about: 'gacha 1', pay, holdings }), {
    wrapper: ({ children }) => <ShownPageContext value={elsewhere}>{children}</ShownPageContext>,
  });
  await act(async () => void (await result.current[0](1)));
  expect(await lose()).toBe(pay.mock.lastCall?.[1]);
});

test('what was sent before the application was updated is not paid again after it', async () => {
  const tryDraw = async () => {
    const pay = vi.fn((_wish: { count: number }, _requestId: string) => never);
    const { result } = renderHook(() => usePayment({ about: 'gacha 1', pay, holdings }));
    await act(async () => void result.current[0]({ count: 1 }));
    return pay.mock.lastCall?.[1];
  };
  const requestId = await tryDraw();
  const [key = '', text = ''] = Object.entries({ ...localStorage }).find(([name]) => name.endsWith(requestId ?? '')) ?? [];
  // Gives the stored act ["gacha 1",{"count":1}] a second field after the count. The hook looks
  // for acts that begin with ["gacha 1",{"count":1, and so finds this record and keeps it under
  // the short act, with its id. The added quotes are escaped because the act is a string inside
  // JSON.
  localStorage.setItem(key, text.replace('1}]', '1,\\"rollType\\":\\"gacha_ticket\\"}]'));
  expect(await tryDraw()).toBe(requestId);
});
