import type { ApolloClient } from '@apollo/client';
import { getApolloContext } from '@apollo/client/react';
import { useContext, useSyncExternalStore } from 'react';
import { onAccountChange } from './account';
import { createGraphqlClient } from './createGraphqlClient';
import { getSessionAccess } from './sessionAccess';

let client: ApolloClient | undefined;
let end = new AbortController();
const listeners = new Set<() => void>();

/** The present account's client. It comes with the first screen that shows data: a guest's welcome doesn't wait for it. */
export function getGraphqlClient(): ApolloClient {
  client ??= createGraphqlClient(getSessionAccess(), end.signal);
  return client;
}

/** Sends only the queries that failed: other parts of the page are in use. */
export async function refetchFailedQueries() {
  const queries = [...getGraphqlClient().getObservableQueries()];
  await Promise.all(queries.filter((query) => query.getCurrentResult().error).map((query) => query.refetch()));
}

/**
 * Replaces the present client by one with an empty cache, on the device too. Open screens ask the new one; answers to the old
 * one are dropped.
 */
export function resetGraphqlClient() {
  if (!client) return;
  end.abort();
  end = new AbortController();
  client = undefined;
  getGraphqlClient();
  for (const tell of listeners) tell();
}

onAccountChange((_account, previous) => {
  if (previous !== undefined) resetGraphqlClient();
});

function listen(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** The client of a provider around the component, where there is one; else the present account's. */
export function useGraphqlClient(): ApolloClient {
  const { client: given } = useContext(getApolloContext());
  return useSyncExternalStore(listen, () => given ?? getGraphqlClient());
}
