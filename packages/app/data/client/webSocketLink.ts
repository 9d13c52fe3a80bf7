import { GraphQLWsLink } from '@apollo/client/link/subscriptions';
import { createClient } from 'graphql-ws';
import type { GetAccessToken } from './answer';
import { connectionEvents } from './connectionEvents';
import { backOff } from './retryDelay';

/** In milliseconds: how long a silent connection is left in peace, and how long an answer may take. */
const timeout = 8000;

/** Carries subscriptions over one WebSocket, open from the first subscription to the last. */
export function createWebSocketLink(url: string, getAccessToken: GetAccessToken) {
  // A line may break without a word, as that of a train's Wi-Fi does. Nothing would ever arrive on that connection again.
  let silence: ReturnType<typeof setTimeout>;
  function expectAnswer() {
    clearTimeout(silence);
    silence = setTimeout(() => client.terminate(), timeout);
  }
  const endSilence = () => clearTimeout(silence);

  let hasConnected = false;
  const client = createClient({
    url,
    // Asked for at each connection: tokens expire within the hour.
    connectionParams: async () => {
      const token = await getAccessToken();
      return token ? { authorization: `Bearer ${token}` } : {};
    },
    retryAttempts: Infinity,
    // Browsers report a lost connection as an error, after which the library would give up.
    shouldRetry: () => true,
    // The library's own pauses grow without an end.
    retryWait: backOff,
    keepAlive: timeout,
    on: {
      connecting: expectAnswer,
      ping: (isReceived) => isReceived || expectAnswer(),
      message: endSilence,
      closed: endSilence,
      connected() {
        if (hasConnected) connectionEvents.dispatchEvent(new Event('reconnected'));
        hasConnected = true;
      },
    },
  });
  return new GraphQLWsLink(client);
}
