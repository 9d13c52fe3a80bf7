import type { ApolloClient } from '@apollo/client';
import { getApolloContext } from '@apollo/client/react';
import { useContext } from 'react';
import { createGraphqlClient } from './createGraphqlClient';
import { getSessionAccess } from './sessionAccess';

let client: ApolloClient | undefined;

/** The application's one client. It comes with the first screen that shows data: a guest's welcome doesn't wait for it. */
export function openGraphqlClient(): ApolloClient {
  client ??= createGraphqlClient(getSessionAccess());
  return client;
}

/** The client of a provider around the component, where there is one; else the application's. */
export function useGraphqlClient(): ApolloClient {
  return useContext(getApolloContext()).client ?? openGraphqlClient();
}
