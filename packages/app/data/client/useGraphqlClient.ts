import type { ApolloClient, ObservableQuery } from '@apollo/client';
import { getApolloContext } from '@apollo/client/react';
import { useContext, useSyncExternalStore } from 'react';
import { onAccountChange } from './account';
import { createGraphqlClient } from './createGraphqlClient';
import { getSessionAccess } from './sessionAccess';
import { hasFailed } from './transport';

let client: ApolloClient | undefined;
let end = new AbortController();
const listeners = new Set<() => void>();

/** The current account's Apollo client, created on first use: a guest's first page needs none. */
export function getGraphqlClient(): ApolloClient {
  client ??= createGraphqlClient(getSessionAccess(), end.signal);
  return client;
}

/** Refetches only the queries that failed: other parts of the page are in use. */
export async function refetchFailedQueries() {
  const apollo = getGraphqlClient();
  const refetch = (observable: ObservableQuery) => {
    const { query, variables } = observable;
    // Apollo's own `refetch` would replace a list by its first page, and move a reader who is further down.
    const hasData = observable.getCurrentResult().dataState === 'complete';
    return hasData ? apollo.query({ query, variables, fetchPolicy: 'network-only' }) : observable.refetch();
  };
  await Promise.all([...apollo.getObservableQueries()].filter(hasFailed).map(refetch));
}

window.addEventListener('online', () => void refetchFailedQueries().catch(() => undefined));

/**
 * Replaces the client by one with an empty cache, and clears the stored cache too. Open screens fetch from the new client;
 * answers to the old one are dropped.
 */
export function resetGraphqlClient() {
  if (!client) return;
  end.abort();
  end = new AbortController();
  client = undefined;
  getGraphqlClient();
  for (const notify of listeners) notify();
}

onAccountChange((_account, previous) => {
  if (previous !== undefined) resetGraphqlClient();
});

function listen(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** The current account's client, or that of an `ApolloProvider` around the component. */
export function useGraphqlClient(): ApolloClient {
  const { client: given } = useContext(getApolloContext());
  return useSyncExternalStore(listen, () => given ?? getGraphqlClient());
}
