import { gql, type TypedDocumentNode } from '@apollo/client';
import { act, cleanup, renderHook } from '@testing-library/react';
import { useRef } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

/*
 * Fans on a terrible line, who reload the page when it takes too long. What they are told has to be what the server did: no
 * less, and no more.
 */

/** Gives the same numbers in each run. */
function createDice(seed: number) {
  let state = seed * 7919 + 1;
  const roll = () => {
    state = (state * 48_271) % 2_147_483_647;
    return state / 2_147_483_647;
  };
  return {
    roll,
    isLucky: (share: number) => roll() < share,
    pick: <Side,>(sides: readonly Side[]) => sides[Math.floor(roll() * sides.length)] as Side,
  };
}
type Dice = ReturnType<typeof createDice>;

/** "late": done only when the next mutation has come. "hangs": neither an answer nor a failure, until the page is reloaded. */
const endings = ['done', 'done', 'slow', 'refused', 'answer lost', 'never sent', 'late', 'hangs'] as const;
/** Of a server whose database comes and goes, maybe between its work and the answer. */
const brokenEndings = [...endings, 'done, then broken', 'broken'] as const;
const refusal = { errors: [{ message: 'No', extensions: { userMessage: 'No' } }] };
const internalError = { errors: [{ message: 'Internal server error', extensions: { code: 'INTERNAL_SERVER_ERROR' } }] };
const never = new Promise<never>(() => {});

type Resolvers = Record<string, (variables: never) => object>;

interface Session {
  /** The server's database comes and goes. */
  breaks?: boolean;
  /** The fan buys points only when told that they don't suffice, and the server refuses nothing that it has done. */
  isThrifty?: boolean;
}

function startServer(seed: number, dice: Dice, mutations: Resolvers, queries: Resolvers, { breaks, isThrifty }: Session = {}) {
  localStorage.clear();
  // The client waits by chance. With dice of its own a session that failed can be played again.
  vi.spyOn(Math, 'random').mockImplementation(createDice(seed).roll);
  const answers = new Map<string, object>();
  const log: string[] = [`Session ${seed}`];
  const late: (() => void)[] = [];
  /** What the device keeps of the cache: it may be older than the last payment. */
  const stored = new Map<string, string>();
  let page = 0;
  let isHanging = false;

  async function answer(body: string): Promise<object> {
    const { operationName, variables, extensions } = JSON.parse(body);
    const query = queries[operationName];
    if (query) {
      if (dice.isLucky(0.4)) throw new TypeError('Failed to fetch');
      if (!breaks || dice.isLucky(0.8)) return { data: query(variables as never) };
      await new Promise((go) => setTimeout(go, 10));
      return internalError;
    }
    for (const arrive of late.splice(0)) arrive();
    const ending = dice.pick(breaks ? brokenEndings : endings);
    log.push(`${operationName} ${JSON.stringify(variables)} ${extensions.requestId.slice(0, 4)}: ${ending}`);
    if (ending === 'refused' && !(isThrifty && answers.has(extensions.requestId))) return refusal;
    if (ending === 'broken') return internalError;

    const run = () => {
      const done = answers.get(extensions.requestId) ?? mutations[operationName]?.(variables as never) ?? {};
      if (done === refusal) return done;
      answers.set(extensions.requestId, done);
      return { data: done };
    };
    if (ending === 'late' || (ending === 'hangs' && dice.isLucky(0.5))) late.push(run);
    else if (ending !== 'never sent') {
      const done = run();
      if (ending === 'slow') await new Promise((go) => setTimeout(go, 5000));
      if (ending === 'slow' || ending === 'done') return done;
      if (ending === 'done, then broken') return internalError;
    }
    isHanging = ending === 'hangs';
    if (isHanging) return never;
    throw new TypeError('Failed to fetch');
  }

  const runLater = setTimeout;
  vi.stubGlobal('setTimeout', (run: (...given: unknown[]) => void, delay: number, ...given: unknown[]) => {
    const planning = page;
    return runLater(() => planning === page && run(...given), delay);
  });
  vi.stubGlobal('fetch', async (_url: string, { body }: { body: string }) => {
    const asking = page;
    const json = await answer(body).catch((error: unknown) => (asking === page ? Promise.reject(error) : never));
    return asking === page ? { json: async () => json } : never;
  });

  return {
    log,
    /** What the fan hears of an act, which is nothing if it hangs. */
    async hear(acting: Promise<unknown>, meanwhile?: () => void) {
      let heard = '';
      acting.then(
        () => (heard = 'done'),
        () => (heard = 'failed'),
      );
      await until(() => {
        meanwhile?.();
        return !!heard || isHanging;
      });
      log.push(`${heard || 'nothing'} heard`);
      return heard;
    },
    /** The new page knows nothing but what is on the device. The old one hears nothing more, and does nothing. */
    async loadPage() {
      cleanup();
      page += 1;
      isHanging = false;
      log.push('(the page is loaded)');
      const own = page;
      vi.resetModules();
      const { setCacheAccount } = await import('~/data/client/account');
      const { handSessionAccess } = await import('~/data/client/sessionAccess');
      const client = await import('~/data/client/useGraphqlClient');
      const preferences = {
        get: async ({ key }: { key: string }) => ({ value: stored.get(key) ?? null }),
        set: async ({ key, value }: { key: string; value: string }) => void (own === page && stored.set(key, value)),
        remove: async ({ key }: { key: string }) => void (own === page && stored.delete(key)),
      };
      handSessionAccess({ getAccessToken: () => (own === page ? Promise.resolve('token') : never), preferences });
      client.openGraphqlClient();
      await setCacheAccount('ann');
      return {
        ...client,
        ...(await import('~/data/client/useMutation')),
        ...(await import('~/data/client/useQuery')),
        ...(await import('./useCreateOnce')),
        ...(await import('./usePayment')),
        ...(await import('./useSettle')),
        ...(await import('./useTodaysPrices')),
      };
    },
  };
}

const pass = (milliseconds: number) => act(async () => void (await vi.advanceTimersByTimeAsync(milliseconds)));

/** After several failures in a row the client asks only twice a minute, and every other answer may get lost again. */
const longestWait = 600_000;

async function until(isSo: () => boolean) {
  for (let waited = 0; !isSo(); waited += 500) {
    if (waited > longestWait) throw new Error('This takes for ever.');
    await pass(500);
  }
}

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date', 'performance'] });
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  vi.useRealTimers();
});

const seeds = Array.from({ length: 50 }, (_, place) => place + 1);

interface Points {
  prepaidPointBalance: { balance: number };
}
const shownPoints: TypedDocumentNode<Points, Record<string, never>> = gql`query Shown { prepaidPointBalance { balance } }`;
/** More than the screen has asked for. */
const purse: TypedDocumentNode<
  Points,
  Record<string, never>
> = gql`query Purse { prepaidPointBalance { balance prepaidPointId } }`;
const charge: TypedDocumentNode<object, Record<string, never>> = gql`
  mutation Charge { chargePrepaidPoint { prepaidPointBalance } }
`;
const spend: TypedDocumentNode<object, { prepaidPoint: number; purchaseNumber: number }> = gql`
  mutation Spend($prepaidPoint: Int, $purchaseNumber: Int) {
    purchaseItemByPoint(prepaidPoint: $prepaidPoint, purchaseNumber: $purchaseNumber) { price }
  }
`;

async function buyAndSpend(seed: number, { breaks, isThrifty }: Session = {}) {
  const dice = createDice(seed);
  let balance = 0;
  const readPoints = () => ({ prepaidPointBalance: { __typename: 'PrepaidPointBalance', prepaidPointId: 'points', balance } });
  const done = { charge: 0, spend: 0 };
  const server = startServer(
    seed,
    dice,
    {
      Charge() {
        balance += 300;
        done.charge += 1;
        return { chargePrepaidPoint: { __typename: 'PrepaidPointTransaction', prepaidPointBalance: balance } };
      },
      Spend() {
        if (balance < 300) return refusal;
        balance -= 300;
        done.spend += 1;
        return { purchaseItemByPoint: { __typename: 'ItemOrder', price: 300 } };
      },
    },
    { Shown: readPoints, Purse: readPoints },
    { breaks, isThrifty },
  );

  async function openPage() {
    const { useMutation, useQuery, usePayment, useTodaysPrices, renewGraphqlClient } = await server.loadPage();
    const { result } = renderHook(() => {
      const [sendCharge] = useMutation(charge);
      const [sendSpend] = useMutation(spend);
      const holdings = { query: purse, variables: {} };
      const answer = useQuery(breaks ? purse : shownPoints);
      return {
        shown: answer.data?.prepaidPointBalance.balance,
        isOfToday: useTodaysPrices(answer),
        isFailed: !!answer.error,
        look: () => void answer.refetch().catch(() => undefined),
        charge: usePayment({ about: 'points', holdings, pay: (_: void, requestId) => sendCharge({ requestId }) }),
        spend: usePayment({
          about: 'item 1',
          holdings,
          pay: (_: void, requestId) => sendSpend({ variables: { prepaidPoint: 300, purchaseNumber: 1 }, requestId }),
        }),
      };
    });
    /** Leaves for a live stream, which begins with an empty cache, or looks at the points elsewhere. */
    const wander = () => act(() => dice.pick([renewGraphqlClient, result.current.look])());
    return {
      wander,
      shown: () => result.current.shown,
      /** As screens do, before they send anything. */
      tellsShortage: () => (result.current.shown ?? 0) < 300 && !result.current.spend[2]().length,
      isReady(what?: keyof typeof done) {
        const { shown, isOfToday, isFailed, look } = result.current;
        if (isFailed && shown === undefined) look();
        return !(what && result.current[what][1]) && isOfToday && shown !== undefined;
      },
      pay: (what: keyof typeof done) => server.hear(result.current[what][0](), () => dice.isLucky(0.1) && wander()),
    };
  }

  let page = await openPage();
  const wanted = { charge: 0, spend: 0 };
  const readPage = () => page.shown() ?? 0;

  /** Pays until it was done, as the list of the fan's orders says: who was told "done", and finds no new one, pays again. */
  async function fulfil(what: keyof typeof done) {
    wanted[what] += 1;
    server.log.push(`${readPage()} points: ${what}`);
    for (let tries = 0, isFulfilled = false; !isFulfilled; tries += 1) {
      if (what === 'spend' && isThrifty) {
        // Another phone may have spent the points.
        if (dice.isLucky(0.1)) balance = 0;
        await until(() => page.isReady('charge') && page.isReady('spend'));
        if (page.tellsShortage()) {
          await fulfil('charge');
          continue;
        }
      }
      // Some take a failure for a lack of points.
      else if (what === 'spend' && tries && dice.isLucky(0.3)) await fulfil('charge');
      await until(() => page.isReady(what));
      const heard = await page.pay(what);
      if (!heard || dice.isLucky(0.2)) page = await openPage();
      // Not everybody looks after a failure, and who does may take the time that it needs.
      const isLooking = heard === 'done' || dice.isLucky(0.5);
      if (isLooking) await pass(dice.pick([0, 5000, 60_000]));
      isFulfilled = isLooking && done[what] === wanted[what];
    }
  }

  for (let wish = 0; wish < 10; wish += 1) {
    await until(() => page.isReady());
    await fulfil(isThrifty || (readPage() >= 300 && dice.isLucky(0.7)) ? 'spend' : 'charge');
    await until(() => {
      // Where the server fails at the look that follows a payment, the old balance stays until the next one.
      if (breaks && page.shown() !== balance && dice.isLucky(0.1)) page.wander();
      return page.isReady() && page.shown() === balance;
    });
    expect([done, page.shown()], server.log.join('\n')).toEqual([wanted, balance]);
    if (isThrifty) expect(balance, server.log.join('\n')).toBe(0);
    if (dice.isLucky(0.2)) page.wander();
  }
}

test.each(seeds)('points are bought and spent as often as the fan wanted, session %i', (seed) => buyAndSpend(seed), 60_000);

test.each(seeds)(
  'so they are where the server breaks down, too, session %i',
  (seed) => buyAndSpend(seed, { breaks: true }),
  60_000,
);

test.each(seeds.slice(0, 10))(
  'whoever buys only the points that are missing has none left over, session %i',
  (seed) => buyAndSpend(seed, { isThrifty: true }),
  60_000,
);

const state: TypedDocumentNode<{ on: boolean }, Record<string, never>> = gql`query IsOn { on }`;
const turnOn: TypedDocumentNode<object, Record<string, never>> = gql`mutation TurnOn { turnOn }`;
const turnOff: TypedDocumentNode<object, Record<string, never>> = gql`mutation TurnOff { turnOff }`;

/** Two buttons of which each takes back what the other did. */
async function turnOnAndOff(seed: number) {
  const dice = createDice(seed);
  let on = false;
  const server = startServer(
    seed,
    dice,
    { TurnOn: () => ({ turnOn: (on = true) }), TurnOff: () => ({ turnOff: !(on = false) }) },
    { IsOn: () => ({ on }) },
  );

  async function openPage() {
    const { useMutation, useGraphqlClient, useSettle } = await server.loadPage();
    const { result } = renderHook(() => {
      const client = useGraphqlClient();
      const isOn = async () => (await client.query({ query: state, fetchPolicy: 'network-only' })).data?.on;
      const [sendOn] = useMutation(turnOn);
      const [sendOff] = useMutation(turnOff);
      return {
        on: useSettle({ act: (_, requestId) => sendOn({ requestId }), isDone: async () => (await isOn()) === true }),
        off: useSettle({ act: (_, requestId) => sendOff({ requestId }), isDone: async () => (await isOn()) === false }),
      };
    });
    return result;
  }

  let page = await openPage();
  for (let wish = 0; wish < 10; wish += 1) {
    const what = on ? 'off' : 'on';
    const isSeen = () => on === (what === 'on');
    for (let isFulfilled = false; !isFulfilled; ) {
      const heard = await server.hear(page.current[what]());
      if (heard === 'done') expect(isSeen(), server.log.join('\n')).toBe(true);
      if (!heard || dice.isLucky(0.1)) page = await openPage();
      // A fan who was told of a failure may look again later.
      if (dice.isLucky(0.5)) await pass(20_000);
      isFulfilled = isSeen();
    }
  }
}

test.each(seeds)('what is told as settled holds, session %i', turnOnAndOff, 60_000);

interface Row {
  id: string;
  text: string;
}
const listed: TypedDocumentNode<{ rows: Row[] }, Record<string, never>> = gql`query Rows { rows { id text } }`;
const write: TypedDocumentNode<{ write: Row }, { text: string }> = gql`
  mutation Write($text: String!) { write(text: $text) { id text } }
`;

/** Comments, of which the same words may come twice if the fan wants it so. */
async function writeComments(seed: number) {
  const dice = createDice(seed);
  const rows: (Row & { __typename: string })[] = [];
  const server = startServer(
    seed,
    dice,
    {
      Write({ text }: { text: string }) {
        const row = { __typename: 'Row', id: String(rows.length), text };
        rows.push(row);
        return { write: row };
      },
    },
    { Rows: () => ({ rows: [...rows] }) },
  );

  async function openPage() {
    const { useMutation, useGraphqlClient, useCreateOnce } = await server.loadPage();
    const first = rows.map(({ id }) => id);
    const { result } = renderHook(() => {
      const client = useGraphqlClient();
      const [send] = useMutation(write);
      const own = useRef<string[]>([]);
      return useCreateOnce({
        async create(text: string, requestId) {
          own.current.push((await send({ variables: { text }, requestId })).data.write.id);
          return true;
        },
        before: () => [...first, ...own.current, ...(client.readQuery({ query: listed })?.rows.map(({ id }) => id) ?? [])],
        async find(text, before) {
          const { data } = await client.query({ query: listed, fetchPolicy: 'network-only' });
          return !!data?.rows.some((row) => row.text === text && !before.includes(row.id));
        },
      });
    });
    return result;
  }

  let page = await openPage();
  const wanted: string[] = [];
  for (let wish = 0; wish < 10; wish += 1) {
    const text = dice.pick(['hi', 'bye']);
    wanted.push(text);
    for (let isFulfilled = false; !isFulfilled; ) {
      const heard = await server.hear(page.current(text));
      isFulfilled = heard === 'done';
      if (!heard || dice.isLucky(0.2)) {
        page = await openPage();
        // Whoever finds it there doesn't write the same at once.
        if (rows.length === wanted.length) {
          isFulfilled = true;
          await pass(120_000);
        }
      }
    }
    expect(
      rows.map((row) => row.text),
      server.log.join('\n'),
    ).toEqual(wanted);
  }
}

test.each(seeds)('what is told as written is there, and as often as it was wanted, session %i', writeComments, 60_000);
