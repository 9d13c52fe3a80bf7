import { gql, type TypedDocumentNode } from '@apollo/client';
import { act, renderHook, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setCacheAccount } from '~/data/client/account';
import { OperationError, transportError } from '~/data/client/OperationError';
import { handSessionAccess } from '~/data/client/sessionAccess';
import { openGraphqlClient, renewGraphqlClient } from '~/data/client/useGraphqlClient';
import { useQuery } from '~/data/client/useQuery';
import { usePayment } from './usePayment';

const query: TypedDocumentNode<{ points: number }, Record<string, never>> = gql`query Points { points }`;
const preferences = { get: async () => ({ value: null }), set: async () => {}, remove: async () => {} };
handSessionAccess({ getAccessToken: async () => 'token', preferences });

const lost = transportError(undefined);

/** Answers a look at the points, in the test's own time. */
let tell: (points: number) => void;
const look = vi.fn(
  () =>
    new Promise((resolve) => {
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

test('all buttons that buy the same thing wait until it is known what became of it', async () => {
  const pay = () => Promise.reject(lost);
  const open = (about: 'gacha 1' | 'gacha 2') => renderHook(() => usePayment({ about, pay, holdings: { query, variables: {} } }));
  const sheet = open('gacha 1');
  const page = open('gacha 1');
  const other = open('gacha 2');
  await act(async () => void (await expect(sheet.result.current[0](1)).rejects.toBe(lost)));
  sheet.unmount();
  expect([page.result.current[1], other.result.current[1]]).toEqual(['inDoubt', undefined]);

  await waitFor(() => expect(look).toHaveBeenCalled());
  await act(async () => tell(300));
  await waitFor(() => expect(page.result.current[1]).toBeUndefined());
});

test('nothing can be bought again beside the old balance', async () => {
  const pay = () => Promise.reject(lost);
  const drawn: (string | number | undefined)[][] = [];
  const { result } = renderHook(() => {
    const [payOnce, stage] = usePayment({ about: 'gacha 1', pay, holdings: { query, variables: {} } });
    drawn.push([stage, useQuery(query, { fetchPolicy: 'cache-first' }).data?.points]);
    return payOnce;
  });
  await act(async () => void (await expect(result.current(1)).rejects.toBe(lost)));
  await waitFor(() => expect(look).toHaveBeenCalled());
  drawn.length = 0;
  tell(200);
  await waitFor(() => expect(drawn.at(-1)).toEqual([undefined, 200]));
  expect(drawn).not.toContainEqual([undefined, 300]);
});

test('who stands before the question again when the new balance comes gets what was paid already', async () => {
  const pay = vi.fn((_input: number, _requestId: string) => Promise.reject(lost));
  const { result } = renderHook(() => usePayment({ about: 'gacha 1', pay, holdings: { query, variables: {} } }));
  const tap = () => act(async () => void (await expect(result.current[0](1)).rejects.toBe(lost)));
  await tap();
  await waitFor(() => expect(look).toHaveBeenCalled());
  await act(async () => tell(200));
  await tap();
  const [first, second] = pay.mock.calls.map(([, requestId]) => requestId);
  expect(second).toBe(first);
});

const answerOnce = (points: number) => look.mockImplementationOnce(async () => ({ json: async () => ({ data: { points } }) }));

/** Pays on a line that never answers, and gives the id of the request. */
async function payInVain(meanwhile?: () => void) {
  const pay = vi.fn((_input: number, _requestId: string) => new Promise(() => {}));
  const { result } = renderHook(() => usePayment({ about: 'gacha 1', pay, holdings: { query, variables: {} } }));
  meanwhile?.();
  act(() => void result.current[0](1));
  await waitFor(() => expect(pay).toHaveBeenCalled());
  return pay.mock.lastCall?.[1];
}

function openTab(points?: number) {
  renewGraphqlClient();
  if (points !== undefined) openGraphqlClient().writeQuery({ query, data: { points } });
}

test('what hangs in one tab is not paid again in another, which still shows the points of before', async () => {
  const requestId = await payInVain();
  openTab(100);
  answerOnce(300);
  expect(await payInVain()).toBe(requestId);
});

test.each([
  ['the old one', 300],
  ['none', undefined],
])('nor by who has loaded the page anew, saw %s, and taps as soon as the new balance comes', async (_, points) => {
  const requestId = await payInVain();
  openTab(points);
  expect(await payInVain(() => openGraphqlClient().writeQuery({ query, data: { points: 200 } }))).toBe(requestId);
});

test('points bought elsewhere, while this page was out of sight, are not taken for those of a payment that hangs', async () => {
  answerOnce(500);
  const requestId = await payInVain(() => document.dispatchEvent(new Event('visibilitychange')));
  openTab(500);
  expect(await payInVain()).toBe(requestId);
});

test('a thing at which the server fails for good locks nothing but itself, and is paid once', async () => {
  const broken = { errors: [{ message: 'Internal server error' }] };
  const stock: typeof query = gql`query Stock { points: stock }`;
  openGraphqlClient().writeQuery({ query: stock, data: { points: 1 } });
  vi.stubGlobal('fetch', async () => ({ json: async () => broken }));
  const failure = new OperationError('', { graphQLErrors: broken.errors });
  const draw = vi.fn(async (_input: number, _requestId: string) => Promise.reject(failure));
  const gacha = renderHook(() => usePayment({ about: 'gacha 1', pay: draw, holdings: { query, variables: {} } })).result;
  const tap = () => act(async () => void (await expect(gacha.current[0](1)).rejects.toBe(failure)));
  await tap();
  await waitFor(() => expect(gacha.current[1]).toBeUndefined());

  const buy = vi.fn(async () => true);
  for (const [about, held] of [
    ['item 1', stock],
    ['gacha 2', query],
  ] as const) {
    const { result } = renderHook(() => usePayment({ about, pay: buy, holdings: { query: held, variables: {} } }));
    await act(async () => void (await result.current[0](1)));
  }
  expect(buy).toHaveBeenCalledTimes(2);
  await tap();
  const [first, second] = draw.mock.calls.map(([, requestId]) => requestId);
  expect(second).toBe(first);
});

test('a tab that hears late that its account has ended leaves the next one its open payments', async () => {
  const requestId = await payInVain();
  const stored = { ...localStorage };
  await setCacheAccount('bob');
  expect(localStorage).toHaveLength(0);
  Object.assign(localStorage, stored);
  await setCacheAccount('ann');
  openGraphqlClient().writeQuery({ query, data: { points: 300 } });
  expect(await payInVain()).toBe(requestId);
});

test('nobody pays for the account before, which ended while it was still asked what it holds', async () => {
  const pay = vi.fn(async () => true);
  const { result } = renderHook(() => usePayment({ about: 'gacha 1', pay, holdings: { query, variables: {} } }));
  document.dispatchEvent(new Event('visibilitychange'));
  const paying = result.current[0](1);
  await waitFor(() => expect(look).toHaveBeenCalled());
  await setCacheAccount('bob');
  tell(300);
  await expect(paying).rejects.toThrow();
  expect(pay).not.toHaveBeenCalled();
});

const purse: TypedDocumentNode<object, Record<string, never>> = gql`query Purse {
  tickets
  prepaidPointBalance { prepaidPointId balance }
}`;

/** A fan whose draws are never answered, nor are large packs of points; each try takes ten seconds. */
async function startDrawing() {
  let balance = 300;
  let tickets = 0;
  vi.stubGlobal('fetch', async () => {
    const prepaidPointBalance = { __typename: 'PrepaidPointBalance', prepaidPointId: 'points', balance };
    return { json: async () => ({ data: { tickets, prepaidPointBalance } }) };
  });
  const pass = (milliseconds: number) => act(async () => void (await vi.advanceTimersByTimeAsync(milliseconds)));
  async function learn(points: number, bonus = 0) {
    balance = points;
    tickets += bonus;
    void openGraphqlClient().query({ query: purse, fetchPolicy: 'network-only' });
    await pass(0);
  }
  await learn(balance);

  const ids = new Set<string>();
  const lose = (_: void, requestId: string) => {
    ids.add(requestId);
    return new Promise((_, fail) => setTimeout(fail, 10_000, lost));
  };
  const holdings = { query: purse, variables: {} };
  const openScreen = () =>
    renderHook(() => {
      const [drawOnce] = usePayment({ about: 'gacha 1', pay: lose, holdings });
      const [chargeMuch] = usePayment({ about: 'points', pay: lose, holdings });
      const [charge] = usePayment({ about: 'points', pay: async (_: void) => void (balance += 1200), holdings });
      const [buyItem] = usePayment({ about: 'item 1', pay: async (_: void) => void (balance -= 100), holdings });
      return { drawOnce, chargeMuch, charge, buyItem };
    });
  let screen = openScreen();
  const tryIn = async (acting: Promise<unknown>, meanwhile?: () => Promise<void>) => {
    void acting.catch(() => undefined);
    await pass(1000);
    await meanwhile?.();
    await pass(9500);
  };
  return {
    ids,
    pass,
    learn,
    draw: (meanwhile?: () => Promise<void>) => tryIn(screen.result.current.drawOnce(), meanwhile),
    chargeMuch: () => tryIn(screen.result.current.chargeMuch(undefined, 5000)),
    charge: () => act(() => screen.result.current.charge()),
    buyItem: () => act(() => screen.result.current.buyItem()),
    watchStream() {
      screen.unmount();
      renderHook(() => usePayment({ about: 'gift 1', pay: lose, holdings, readAt: 'itself' }));
    },
    comeBack() {
      screen = openScreen();
    },
    look(at: DocumentVisibilityState) {
      vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(at);
      act(() => void document.dispatchEvent(new Event('visibilitychange')));
    },
  };
}

test.each<[string, draws: number, (fan: Awaited<ReturnType<typeof startDrawing>>) => Promise<void>]>([
  [
    'fails, and so does the next try, for which points were bought',
    1,
    async ({ draw, charge }) => {
      await draw();
      await charge();
      await draw();
      await draw();
    },
  ],
  [
    'is still under way when points have been bought, a minute later',
    1,
    async ({ draw, charge, pass }) => {
      await draw();
      await charge();
      await pass(60_000);
      await draw();
    },
  ],
  [
    'is done, as the new balance says while the fan still waits',
    1,
    async ({ draw, learn }) => {
      await draw(() => learn(0));
      await draw();
    },
  ],
  [
    'is done, as a page says that is out of sight',
    1,
    async ({ draw, learn, look, pass }) => {
      await draw();
      look('hidden');
      await learn(0);
      await pass(5000);
      look('visible');
      await pass(500);
      await draw();
    },
  ],
  [
    'is done, as the balance says while the screen doesn’t show it',
    1,
    async ({ draw, learn, watchStream, comeBack, pass }) => {
      await draw();
      watchStream();
      await learn(0);
      await pass(5000);
      comeBack();
      await pass(500);
      await draw();
    },
  ],
  [
    'hangs while a mission brings a ticket',
    1,
    async ({ draw, learn, pass }) => {
      await draw();
      await learn(300, 1);
      await pass(3000);
      await draw();
    },
  ],
  [
    'brings points, and hangs while a bonus brings others',
    1,
    async ({ chargeMuch, learn, pass }) => {
      await chargeMuch();
      await learn(310);
      await pass(3000);
      await chargeMuch();
    },
  ],
  [
    'fails after an item was bought, whose price is missing now',
    1,
    async ({ draw, buyItem, pass }) => {
      await draw(buyItem);
      await pass(3000);
      await draw();
    },
  ],
  [
    'is done, as the fan sees who then buys points at once',
    2,
    async ({ draw, learn, charge, pass }) => {
      await draw();
      await learn(0);
      await charge();
      await pass(3000);
      await draw();
    },
  ],
  [
    'is done, as the fan has read',
    2,
    async ({ draw, learn, pass }) => {
      await draw();
      await learn(0);
      await pass(3000);
      await draw();
    },
  ],
])('a payment that %s: to the server, all tries are %i', async (_, draws, live) => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date', 'performance'] });
  try {
    const fan = await startDrawing();
    await live(fan);
    expect(fan.ids.size).toBe(draws);
  } finally {
    vi.restoreAllMocks();
    vi.useRealTimers();
  }
});

test.each([
  ['has thrown away', false],
  ['shows again', true],
])('what was answered out of sight is another try only in a page that the phone %s', async (_, isSeen) => {
  const view = vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  const pay = vi.fn(async (_input: number, _requestId: string) => true);
  const { result } = renderHook(() => usePayment({ about: 'gacha 1', pay, holdings: { query, variables: {} } }));
  await act(async () => void (await result.current[0](1)));
  view.mockRestore();
  if (isSeen) document.dispatchEvent(new Event('visibilitychange'));
  openTab(300);
  expect((await payInVain()) === pay.mock.lastCall?.[1]).toBe(!isSeen);
});

test('a draw that was sent before the application was updated is not paid again after it', async () => {
  const requestId = await payInVain();
  const [key = '', text = ''] = Object.entries({ ...localStorage }).find(([name]) => name.endsWith(requestId ?? '')) ?? [];
  localStorage.setItem(key, text.replace('1]', '1,{\\"points\\":300}]'));
  openTab(300);
  expect(await payInVain()).toBe(requestId);
});
