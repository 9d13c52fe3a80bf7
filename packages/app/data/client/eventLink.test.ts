// @vitest-environment jsdom
import { ApolloClient, gql, InMemoryCache } from '@apollo/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { onEventGap } from './eventGaps';
import { createEventLink } from './eventLink';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const second = 1000;
const minute = 60 * second;

interface Line {
  send: (answer: object) => void;
  close: (code: number) => void;
}

/** Listens to events over a server that does with each message what `answer` says. Gives the times at which it connected. */
function listen(answer: (message: string, line: Line) => void, opens = () => true) {
  const connections: number[] = [];
  class Socket {
    static OPEN = 1;
    readyState = 1;
    onopen?: () => void;
    onmessage?: (event: { data: string }) => void;
    onclose?: (event: object) => void;
    line: Line = {
      send: (content) => this.onmessage?.({ data: JSON.stringify(content) }),
      close: (code) => this.onclose?.({ code, reason: '' }),
    };
    constructor() {
      connections.push(Date.now());
      if (opens()) setTimeout(() => this.onopen?.(), 100);
    }
    send(text: string) {
      setTimeout(() => answer(JSON.parse(text).type, this.line), 100);
    }
    close() {}
  }
  vi.stubGlobal('WebSocket', Socket);
  const client = new ApolloClient({ cache: new InMemoryCache(), link: createEventLink('ws://test', async () => null) });
  const end = vi.fn();
  client.subscribe({ query: gql`subscription { likes }` }).subscribe({ error: end, complete: end });
  return { connections, end };
}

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
  const { connections } = listen(answer);
  await vi.advanceTimersByTimeAsync(20 * second);
  expect(connections).toHaveLength(count);
});

test.each([1000, 1006, 1011, 4500])('a connection that ends with %i comes again, and what was missed is told', async (code) => {
  const tellGap = vi.fn();
  const stop = onEventGap(tellGap);
  let hasFailed = false;
  const { connections, end } = listen((message, line) => {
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

test.each([1000, 1006, 1011])('a server that accepts connections and ends them with %i is asked less and less', async (code) => {
  const { connections } = listen((message, line) => (message === 'subscribe' ? line.close(code) : accept(message, line)));
  await vi.advanceTimersByTimeAsync(minute);
  expect(connections.length).toBeGreaterThan(7);
  connections.length = 0;
  await vi.advanceTimersByTimeAsync(10 * minute);
  // Half a minute each at most, and not always the same.
  expect(connections.length).toBeGreaterThan(15);
  expect(connections.length).toBeLessThan(42);
});

test('after a tunnel the events are back at once', async () => {
  let isInTunnel = false;
  const { connections } = listen(
    (message, line) => isInTunnel || serve(message, line),
    () => !isInTunnel,
  );
  await vi.advanceTimersByTimeAsync(10 * second);
  isInTunnel = true;
  await vi.advanceTimersByTimeAsync(minute);
  isInTunnel = false;
  connections.length = 0;
  await vi.advanceTimersByTimeAsync(10 * second);
  expect(connections).toHaveLength(1);
});

test('a clock that is set right meanwhile holds no connection back', async () => {
  let isSet = false;
  const { connections } = listen((message, line) => {
    if (message !== 'subscribe') return accept(message, line);
    if (connections.length > 1 && !isSet) {
      isSet = true;
      vi.setSystemTime(Date.now() - 24 * 60 * minute);
    }
    line.close(1006);
  });
  await vi.advanceTimersByTimeAsync(minute);
  expect(connections.length).toBeGreaterThan(7);
});
