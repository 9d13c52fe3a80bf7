// @vitest-environment jsdom
import { ApolloClient, gql, InMemoryCache } from '@apollo/client';
import { afterEach, expect, test, vi } from 'vitest';
import { createEventLink } from './eventLink';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test.each([
  ['is kept while it answers', true, 1],
  ['that was lost without a word is replaced', false, 2],
])('a silent connection %s', async (_, answersPings, connections) => {
  vi.useFakeTimers();
  let opened = 0;
  class Line {
    static OPEN = 1;
    readyState = 1;
    onopen?: () => void;
    onmessage?: (event: { data: string }) => void;
    constructor() {
      opened += 1;
      setTimeout(() => this.onopen?.());
    }
    send(text: string) {
      const { type } = JSON.parse(text);
      const answer = { connection_init: 'connection_ack', ping: answersPings && 'pong' }[type as string];
      if (answer) setTimeout(() => this.onmessage?.({ data: JSON.stringify({ type: answer }) }), 1000);
    }
    close() {}
  }
  vi.stubGlobal('WebSocket', Line);
  const client = new ApolloClient({ cache: new InMemoryCache(), link: createEventLink('ws://test', async () => null) });
  const listening = client.subscribe({ query: gql`subscription { likes }` }).subscribe({});
  await vi.advanceTimersByTimeAsync(25_000);
  expect(opened).toBe(connections);
  listening.unsubscribe();
});
