import { ApolloClient, ApolloLink } from '@apollo/client';
import type { LocalState } from '@apollo/client/local-state';
import { graphqlCache } from '../cache/graphqlCache';
import { keepCache } from '../cache/keepCache';
import { PersistentStorageAdapter } from '../cache/PersistentStorageAdapter';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { onAccountChange } from './account';
import type { SessionAccess } from './sessionAccess';
import { createEventLink, createRequestLink } from './transport';

/**
 * The application's one GraphQL client; make it once, outside of any component.
 * Who is signed in it learns through `setCacheAccount`.
 */
export function createGraphqlClient({ preferences, ...session }: SessionAccess) {
  const client = new ApolloClient({
    cache: graphqlCache,
    link: ApolloLink.split(
      ({ operationType }) => operationType === 'subscription',
      createEventLink(EnvironmentConfig.coreApiSubscriptionUrl, session.getAccessToken),
      createRequestLink(EnvironmentConfig.coreApiUrl, session),
    ),
    localState: cacheAnswersLocalFields,
    defaultOptions: {
      watchQuery: {
        fetchPolicy: 'cache-and-network',
        // The server was asked when the screen opened; from then on its other policies stay as they are.
        nextFetchPolicy: (current, { reason, initialFetchPolicy }) => {
          if (reason === 'variables-changed') return initialFetchPolicy;
          return current === 'cache-and-network' ? 'cache-first' : current;
        },
        notifyOnNetworkStatusChange: false,
        skipPollAttempt: () => document.visibilityState === 'hidden',
      },
    },
  });

  onAccountChange(async (_account, previous) => {
    if (previous !== undefined) await client.clearStore();
  });
  keepCache(graphqlCache, new PersistentStorageAdapter(preferences));
  return client;
}

/**
 * Local fields are computed by the cache when a screen reads them. The library's own resolver would walk through
 * every answer field by field before that, and leave null in each.
 */
const cacheAnswersLocalFields = {
  execute: async ({ remoteResult }: { remoteResult: unknown }) => remoteResult,
  getExportedVariables: async ({ variables }: { variables?: unknown }) => variables ?? {},
} as unknown as LocalState;
