import { ApolloClient, ApolloLink } from '@apollo/client';
import type { LocalState } from '@apollo/client/local-state';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { startClock } from '../cache/clock';
import { createCache } from '../cache/createCache';
import { PersistentStorageAdapter } from '../cache/PersistentStorageAdapter';
import { persistCache } from '../cache/persistCache';
import { createRequestIdLink } from './requestId';
import type { SessionAccess } from './sessionAccess';
import { createRequestLink, createSubscriptionLink } from './transport';

/** An Apollo client with a cache of its own, for one account. After `end` it stores nothing more on the device. */
export function createGraphqlClient({ preferences, ...session }: SessionAccess, end?: AbortSignal) {
  const cache = createCache();
  startClock(cache, end);
  persistCache(cache, new PersistentStorageAdapter(preferences), end);
  return new ApolloClient({
    cache,
    link: ApolloLink.split(
      ({ operationType }) => operationType === 'subscription',
      createSubscriptionLink(EnvironmentConfig.coreApiSubscriptionUrl, session.getAccessToken),
      createRequestIdLink().concat(createRequestLink(EnvironmentConfig.coreApiUrl, session)),
    ),
    localState: cacheAnswersLocalFields,
    defaultOptions: {
      watchQuery: {
        // Shows cached data, fetches once when a screen opens, and then follows the cache. Keep this policy: with another one,
        // Apollo ignores cache updates while a request of the same query is in flight, and never makes up for them if it fails.
        fetchPolicy: 'cache-and-network',
        notifyOnNetworkStatusChange: false,
        // No polling in a hidden tab.
        skipPollAttempt: () => document.visibilityState === 'hidden',
      },
    },
  });
}

/**
 * Replaces Apollo's `LocalState`, since the cache computes local fields when they are read. Apollo's own would first walk through
 * every answer field by field, and leave null in each of them.
 */
const cacheAnswersLocalFields = {
  execute: async ({ remoteResult }: { remoteResult: unknown }) => remoteResult,
  getExportedVariables: async ({ variables }: { variables?: unknown }) => variables ?? {},
} as unknown as LocalState;
