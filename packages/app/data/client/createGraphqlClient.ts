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

/** A GraphQL client with a cache of its own, for one account. At its `end` it no longer stores anything on the device. */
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
        // Asks the server once when a screen opens, and follows the cache from then on. Keep this policy: under another one, a
        // screen misses what the cache learns while a request of its own is under way, and misses it for good if that request
        // fails.
        fetchPolicy: 'cache-and-network',
        notifyOnNetworkStatusChange: false,
        // Nobody looks at a hidden tab.
        skipPollAttempt: () => document.visibilityState === 'hidden',
      },
    },
  });
}

/**
 * Local fields are computed by the cache when a screen reads them. The library's own resolver would walk through
 * every answer field by field before that, and leave null in each.
 */
const cacheAnswersLocalFields = {
  execute: async ({ remoteResult }: { remoteResult: unknown }) => remoteResult,
  getExportedVariables: async ({ variables }: { variables?: unknown }) => variables ?? {},
} as unknown as LocalState;
