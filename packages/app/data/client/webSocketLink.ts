import { GraphQLWsLink } from '@apollo/client/link/subscriptions';
import { createClient } from 'graphql-ws';
import type { GetAccessToken } from './answer';
import { connectionEvents } from './connectionEvents';
import { backOff } from './retryDelay';

/** In milliseconds: how long a connection may be silent before it is pinged, and how long an answer may take. */
const timeout = 8000;

/** The Apollo link for subscriptions over one WebSocket, which is open from the first subscription to the last. */
export function createWebSocketLink(url: string, getAccessToken: GetAccessToken) {
  // A connection can die without a close event, as on a train's Wi-Fi. So it is reopened when an answer is overdue.
  let answerTimer: ReturnType<typeof setTimeout>;
  function expectAnswer() {
    clearTimeout(answerTimer);
    answerTimer = setTimeout(() => client.terminate(), timeout);
  }
  const clearAnswerTimer = () => clearTimeout(answerTimer);

  let hasConnected = false;
  const client = createClient({
    url,
    // Called for each connection: tokens expire within the hour.
    connectionParams: async () => {
      const token = await getAccessToken();
      return token ? { authorization: `Bearer ${token}` } : {};
    },
    retryAttempts: Infinity,
    // Browsers report a lost connection as an error, after which graphql-ws would give up.
    shouldRetry: () => true,
    // The pauses of graphql-ws grow without a limit.
    retryWait: backOff,
    keepAlive: timeout,
    on: {
      connecting: expectAnswer,
      ping: (isReceived) => isReceived || expectAnswer(),
      message: clearAnswerTimer,
      closed: clearAnswerTimer,
      connected() {
        if (hasConnected) connectionEvents.dispatchEvent(new Event('reconnected'));
        hasConnected = true;
      },
    },
  });
  return new GraphQLWsLink(client);
}
