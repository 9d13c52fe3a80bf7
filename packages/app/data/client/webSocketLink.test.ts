// @vitest-environment jsdom
import { ApolloClient, gql, InMemoryCache } from '@apollo/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { connectionEvents } from './connectionEvents';
import { createSubscriptionLink } from './transport';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const second = 1000;
const minute = 60 * second;

interface Connection {
  /** Of the last subscription on it. */
  id: string;
  /**
   * Delivers a message to the client, as the server would.
   */
  send: (answer: object) => void;
  close: (code: number) => void;
}

/** Subscribes over a mocked `WebSocket`; `answer` is the server, called with each message. */
async function listen(answer: (message: string, connection: Connection) => void, opens = () => true) {
  // The time of each attempt to connect, including attempts that never open.
  const connections: number[] = [];
  class Socket {
    static OPEN = 1;
    static CLOSED = 3;
    readyState = 1;
    onopen?: () => void;
    onmessage?: (event: { data: string }) => void;
    onclose?: (event: object) => void;
    connection: Connection = {
      id: '',
      send: (content) => this.onmessage?.({ data: JSON.stringify(content) }),
      close: (code) => this.onclose?.({ code, reason: '' }),
    };
    constructor() {
      connections.push(Date.now());
      // When `opens` returns false, the socket reports neither an opening nor a close, like a
      // network that swallows everything.
      if (opens()) setTimeout(() => this.onopen?.(), 100);
    }
    send(text: string) {
      // Messages such as `ping` carry no id. The last known one is kept, so that the server can
      // still address the subscription.
      const { type, id = this.connection.id } = JSON.parse(text);
      this.connection.id = id;
      setTimeout(() => answer(type, this.connection), 100);
    }
    /**
     * Triggers no close event, so the client can't count on one after giving up a connection.
     */
    close() {}
  }
  vi.stubGlobal('WebSocket', Socket);
  const client = new ApolloClient({ cache: new InMemoryCache(), link: createSubscriptionLink('ws://test', async () => null) });
  // Serves as both `error` and `complete`, so any end of the subscription is counted.
  const end = vi.fn();
  const next = vi.fn();
  client.subscribe({ query: gql`subscription { likes }` }).subscribe({ next, error: end, complete: end });
  // Modules imported on demand load outside the fake clock, so they are awaited before a test
  // moves it.
  await vi.dynamicImportSettled();
  return { connections, next, end };
}

/**
 * Accepts connections but leaves each `ping` unanswered, so the connection seems open yet stays
 * silent.
 */
const accept = (message: string, { send }: Connection) => {
  if (message === 'connection_init') send({ type: 'connection_ack' });
};
const serve = (message: string, connection: Connection) => {
  accept(message, connection);
  if (message === 'ping') connection.send({ type: 'pong' });
};

test.each([
  ['is kept while it answers', serve, 1],
  ['that was lost without a close event is replaced', accept, 2],
])('a silent connection %s', async (_, answer, count) => {
  const { connections } = await listen(answer);
  // Within 20 seconds the silent connection must be noticed and replaced, but its equally silent
  // successor not yet given up.
  await vi.advanceTimersByTimeAsync(20 * second);
  expect(connections).toHaveLength(count);
});

test.each([1000, 1006, 1011, 4500])('a connection closed with %i is reopened, and screens know of it', async (code) => {
  const onReconnected = vi.fn();
  connectionEvents.addEventListener('reconnected', onReconnected);
  // The server runs on the fake clock, which first moves after `listen` has returned, so
  // `connections` is assigned by the time this callback reads it.
  const { connections, end } = await listen((message, connection) => {
    // Closes only the first connection; the second is served normally and has to last for the rest
    // of the minute.
    if (message === 'subscribe' && connections.length === 1) return connection.close(code);
    serve(message, connection);
  });
  await vi.advanceTimersByTimeAsync(minute);
  expect(end).not.toHaveBeenCalled();
  expect(connections).toHaveLength(2);
  connectionEvents.removeEventListener('reconnected', onReconnected);
  expect(onReconnected).toHaveBeenCalledOnce();
});

test('after a tunnel the events are back soon', async () => {
  let isInTunnel = false;
  // In the tunnel, messages get no answer and new sockets don't open, and no close event tells the
  // client so.
  const { connections } = await listen(
    (message, connection) => isInTunnel || serve(message, connection),
    () => !isInTunnel,
  );
  await vi.advanceTimersByTimeAsync(10 * second);
  isInTunnel = true;
  await vi.advanceTimersByTimeAsync(minute);
  isInTunnel = false;
  // Forgets the attempts made in the tunnel, so only those after it count.
  connections.length = 0;
  // Even after a minute of failures, the wait before the next attempt must be short enough for a
  // connection within 16 seconds.
  await vi.advanceTimersByTimeAsync(16 * second);
  expect(connections).toHaveLength(1);
});

test.each([
  ['has ended', { userMessage: 'For members only.' }, 1],
  ['is begun again after an internal error', { code: 'INTERNAL_SERVER_ERROR' }, 2],
])('a subscription that the server refuses %s', async (_, extensions, count) => {
  let subscribeCount = 0;
  const { end, next } = await listen((message, connection) => {
    serve(message, connection);
    if (message !== 'subscribe') return;
    subscribeCount += 1;
    // Refuses only the first attempt. Another one gets data, which shows that the subscription
    // works again.
    if (subscribeCount === 1) connection.send({ type: 'error', id: connection.id, payload: [{ message: 'No', extensions }] });
    else connection.send({ type: 'next', id: connection.id, payload: { data: { likes: 1 } } });
  });
  await vi.advanceTimersByTimeAsync(minute);
  expect(subscribeCount).toBe(count);
  // One `subscribe` means that the refusal ended it: 2 - 1 = 1 call. Two mean that it was begun
  // again and goes on: 2 - 2 = 0.
  expect(end).toHaveBeenCalledTimes(2 - count);
  expect(next.mock.lastCall?.[0].data).toEqual(count === 1 ? undefined : { likes: 1 });
});
