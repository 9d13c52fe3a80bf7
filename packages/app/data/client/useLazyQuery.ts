import type { OperationVariables, TypedDocumentNode, WatchQueryFetchPolicy } from '@apollo/client';
import { useLazyQuery as useApolloLazyQuery } from '@apollo/client/react';
import { useMemo } from 'react';
import { useGraphqlClient } from './useGraphqlClient';
import type { QueryOptions, QueryResult } from './useQuery';
import { type ApolloResult, useQueryResult, withOperationErrors } from './useQueryResult';

type Execute<Data, Variables> = (
  ...options: Record<never, never> extends Variables ? [options?: { variables?: Variables }] : [options: { variables: Variables }]
) => Promise<{ data?: Data }>;

/**
 * Goes back to the first policy after each run. The library would keep the one with which it last read a change in the cache,
 * and a later run would not ask the server.
 */
const keepPolicy = (_: unknown, { initialFetchPolicy }: { initialFetchPolicy: WatchQueryFetchPolicy }) => initialFetchPolicy;

/**
 * A query that runs when asked to, not when the screen opens.
 * A further page is always `fetchMore`: running it again with a cursor would answer with the list already shown.
 */
export function useLazyQuery<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  options: Omit<QueryOptions<NoInfer<Data>, NoInfer<Variables>>, 'variables' | 'skip'> = {},
): [Execute<Data, Variables>, QueryResult<Data, Variables> & { called: boolean }] {
  const { onCompleted, onError, ...rest } = options;
  const [run, result] = useApolloLazyQuery(document, {
    client: useGraphqlClient(),
    // Each run asks as the first one did.
    nextFetchPolicy: keepPolicy,
    ...rest,
  } as useApolloLazyQuery.Options<Data, Variables>);
  const execute = useMemo(() => withOperationErrors(run as Execute<Data, Variables>), [run]);
  return [execute, { ...useQueryResult(result as ApolloResult<Data, Variables>, options), called: result.called }];
}
