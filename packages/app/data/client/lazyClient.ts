import type { ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client';

/*
 * GraphQL calls that load Apollo only when they are used. For guests' screens, which show no data; screens that show data use the
 * hooks.
 */

async function call<Result>(act: (client: ApolloClient) => Promise<Result>) {
  const { getGraphqlClient } = await import('./useGraphqlClient').catch((cause: unknown) => {
    throw Object.assign(new Error('The data client could not be loaded.', { cause }), { code: 'auth/network-request-failed' });
  });
  return act(getGraphqlClient());
}

/** Always fetches from the server. */
export const lazyQuery = <Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  variables: Variables,
) =>
  call((client) => client.query({ query: document, variables, fetchPolicy: 'network-only' } as ApolloClient.QueryOptions<Data>));

export const lazyMutate = <Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  variables: Variables,
) => call((client) => client.mutate({ mutation: document, variables } as ApolloClient.MutateOptions<Data>));

/** Loads the client while the user types, for a screen that will make such a call next. */
export const preloadClient = () => void import('./useGraphqlClient').catch(() => undefined);
