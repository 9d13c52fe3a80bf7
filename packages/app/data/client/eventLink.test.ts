// @vitest-environment jsdom
import { ApolloClient, gql, InMemoryCache } from '@apollo/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { onEventGap } from './eventGaps';
import { createRenewingEventLink } from './transport';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const second = 1000;
const minute = 60 * second;

/**
 * The server's end of one connection, through which a test sends messages or closes it.
 */
interface Line {
  /** Of the last subscription on it. */
  id: string;
  send: (answer: object) => void;
  close: (code: number) => void;
}

/** Listens to events over a server that does with each message what `answer` says. Gives the times at which it connected. */
async function listen(answer: (message: string, line: Line) => void, opens = () => true) {
  const connections: number[] = [];
  class Socket {
    /**
     * graphql-ws compares `readyState` with this constant before it sends a ping. If it were
     * missing, no ping would go out and no silent connection would be noticed.
     */
    static OPEN = 1;
    readyState = 1;
    onopen?: () => void;
    onmessage?: (event: { data: string }) => void;
    onclose?: (event: object) => void;
    line: Line = {
      id: '',
      send: (content) => this.onmessage?.({ data: JSON.stringify(content) }),
      close: (code) => this.onclose?.({ code, reason: '' }),
    };
    constructor() {
      connections.push(Date.now());
      // If `opens` says no, nothing at all follows, neither an opening nor a close, as in a
      // tunnel.
      if (opens()) setTimeout(() => this.onopen?.(), 100);
    }
    send(text: string) {
      // `connection_init` and `ping` carry no id, so the id of the last subscription stays.
      const { type, id = this.line.id } = JSON.parse(text);
      this.line.id = id;
      setTimeout(() => answer(type, this.line), 100);
    }
    /**
     * No close event follows, as on a dead line that confirms nothing.
     */
    close() {}
  }
  vi.stubGlobal('WebSocket', Socket);
  const client = new ApolloClient({ cache: new InMemoryCache(), link: createRenewingEventLink('ws://test', async () => null) });
  const end = vi.fn();
  const next = vi.fn();
  client.subscribe({ query: gql`subscription { likes }` }).subscribe({ next, error: end, complete: end });
  // Lets dynamic imports finish before a test moves the clock, since fake timers don't drive them.
  await vi.dynamicImportSettled();
  return { connections, next, end };
}

/**
 * Leaves pings unanswered, so to the client such a connection looks dead after a while.
 */
const accept = (message: string, { send }: Line) => {
  if (message === 'connection_init') send({ type: 'connection_ack' });
};
const serve = (message: string, line: Line) => {
  accept(message, line);
  if (message === 'ping') line.send({ type: 'pong' });
};

test.each([
  ['is kept while it answers', serve, 1],
  ['that was lost without a word is replaced', accept, 2],
])('a silent connection %s', async (_, answer, count) => {
  const { connections } = await listen(answer);
  await vi.advanceTimersByTimeAsync(20 * second);
  expect(connections).toHaveLength(count);
});

// After 1011 and 4500 graphql-ws by itself would give up, while 1006 is a code after which it
// tries again. Screens must notice no difference.
test.each([1000, 1006, 1011, 4500])('a connection that ends with %i comes again, and what was missed is told', async (code) => {
  const tellGap = vi.fn();
  const stop = onEventGap(tellGap);
  let hasFailed = false;
  const { connections, end } = await listen((message, line) => {
    if (message === 'subscribe' && !hasFailed) {
      hasFailed = true;
      return line.close(code);
    }
    serve(message, line);
  });
  await vi.advanceTimersByTimeAsync(minute);
  stop();
  expect(end).not.toHaveBeenCalled();
  expect(connections).toHaveLength(2);
  expect(tellGap).toHaveBeenCalledOnce();
});

// No pong ever comes here, so `tries` isn't set back although each connection is accepted.
// Otherwise the pauses would stay at their shortest.
test.each([1000, 1006, 1011])('a server that accepts connections and ends them with %i is asked less and less', async (code) => {
  const { connections } = await listen((message, line) => (message === 'subscribe' ? line.close(code) : accept(message, line)));
  await vi.advanceTimersByTimeAsync(minute);
  expect(connections.length).toBeGreaterThan(7);
  connections.length = 0;
  await vi.advanceTimersByTimeAsync(10 * minute);
  // Half a minute each at most, and not always the same.
  expect(connections.length).toBeGreaterThan(15);
  // Each connection lasts 0.3 seconds and each pause 15 to 30, so ten minutes hold about 20 to 40
  // connections.
  expect(connections.length).toBeLessThan(42);
});

test('after a tunnel the events are back at once', async () => {
  let isInTunnel = false;
  const { connections } = await listen(
    (message, line) => isInTunnel || serve(message, line),
    () => !isInTunnel,
  );
  await vi.advanceTimersByTimeAsync(10 * second);
  isInTunnel = true;
  await vi.advanceTimersByTimeAsync(minute);
  isInTunnel = false;
  connections.length = 0;
  // The last try from inside the tunnel is given up after 8 seconds at most. Those 8 count as
  // waited, so the pause shrinks to a second at most, and the new connection begins within 9
  // seconds.
  await vi.advanceTimersByTimeAsync(10 * second);
  expect(connections).toHaveLength(1);
});

test('a clock that is set right meanwhile holds no connection back', async () => {
  let isSet = false;
  const { connections } = await listen((message, line) => {
    if (message !== 'subscribe') return accept(message, line);
    if (connections.length > 1 && !isSet) {
      isSet = true;
      // Pauses are measured with `performance.now()`, which this change leaves alone. By the wall
      // clock, `waited` would be about minus one day, and the next pause would grow by a day.
      vi.setSystemTime(Date.now() - 24 * 60 * minute);
    }
    line.close(1006);
  });
  await vi.advanceTimersByTimeAsync(minute);
  expect(connections.length).toBeGreaterThan(7);
});

const broken = [{ message: 'Internal server error' }];

test('an event that comes with an error is left out, and only who misses nothing hears of it', async () => {
  const [artist, fan] = [vi.fn(), vi.fn()];
  const stops = [onEventGap(artist, true), onEventGap(fan)];
  const { next, end } = await listen((message, line) => {
    serve(message, line);
    if (message !== 'subscribe') return;
    // The second event has an error, so it is held back as a failure. The third is whole: it first
    // triggers `tellGap(true)`, which reaches `artist` but not `fan`, and is then passed on.
    for (const payload of [{ data: { likes: 1 } }, { data: { likes: null }, errors: broken }, { data: { likes: 3 } }])
      line.send({ type: 'next', id: line.id, payload });
  });
  await vi.advanceTimersByTimeAsync(minute);
  expect(next.mock.calls.map(([{ data }]) => data.likes)).toEqual([1, 3]);
  expect(end).not.toHaveBeenCalled();
  expect([artist.mock.calls.length, fan.mock.calls.length]).toEqual([1, 0]);
  for (const stop of stops) stop();
});

// The three ways reach different callbacks: `error` with a list, `next` followed by `complete`,
// and `complete` alone. All must lead to another try.
test.each([
  ['by an error', ({ id, send }: Line, errors: object[]) => send({ type: 'error', id, payload: errors })],
  [
    'by an event and its end',
    ({ id, send }: Line, errors: object[]) => {
      send({ type: 'next', id, payload: { errors } });
      send({ type: 'complete', id });
    },
  ],
  ['without a word', ({ id, send }: Line) => send({ type: 'complete', id })],
])('a subscription that the server ends %s is begun again, less and less', async (_, fail) => {
  const tellGap = vi.fn();
  const stop = onEventGap(tellGap);
  let asked = 0;
  let errors: object[] | undefined = broken;
  const { next } = await listen((message, line) => {
    serve(message, line);
    if (message !== 'subscribe') return;
    asked += 1;
    if (errors) fail(line, errors);
    else line.send({ type: 'next', id: line.id, payload: { data: { likes: 1 } } });
  });
  await vi.advanceTimersByTimeAsync(minute);
  expect(asked).toBeGreaterThan(4);
  asked = 0;
  await vi.advanceTimersByTimeAsync(10 * minute);
  expect(asked).toBeGreaterThan(15);
  expect(asked).toBeLessThan(42);

  // It goes on; what was missed is told once, and before anything new.
  expect(tellGap).not.toHaveBeenCalled();
  // The next try, at most about half a minute away, now gets a whole event. The gap must be told
  // before `next` sees it, since screens look for missed events only up to those they know by
  // then.
  errors = undefined;
  await vi.advanceTimersByTimeAsync(minute);
  expect(tellGap).toHaveBeenCalledOnce();
  expect(tellGap).toHaveBeenCalledBefore(next);
  stop();
});

test('a refused subscription has ended', async () => {
  // The `userMessage` sets this apart from `broken`: it marks a refusal, which is final, so the
  // error reaches the subscriber and nothing is tried again.
  const errors = [{ message: 'FORBIDDEN', extensions: { userMessage: 'For members only.' } }];
  const { connections, end } = await listen((message, line) => {
    serve(message, line);
    if (message === 'subscribe') line.send({ type: 'error', id: line.id, payload: errors });
  });
  await vi.advanceTimersByTimeAsync(minute);
  expect(end).toHaveBeenCalledOnce();
  expect(connections).toHaveLength(1);
});
