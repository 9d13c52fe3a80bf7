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
 * A `nextFetchPolicy` that restores the first policy after each run. Apollo would keep the one with which it last read the cache,
 * and a later run wouldn't fetch.
 */
const keepPolicy = (_: unknown, { initialFetchPolicy }: { initialFetchPolicy: WatchQueryFetchPolicy }) => initialFetchPolicy;

/**
 * A query that runs when called, not when the screen opens.
 * Load further pages with `fetchMore`: running the query again with a cursor would return the list already shown.
 */
export function useLazyQuery<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  options: Omit<QueryOptions<NoInfer<Data>, NoInfer<Variables>>, 'variables' | 'skip'> = {},
): [Execute<Data, Variables>, QueryResult<Data, Variables> & { called: boolean }] {
  const { onCompleted, onError, ...rest } = options;
  const [run, result] = useApolloLazyQuery(document, {
    client: useGraphqlClient(),
    nextFetchPolicy: keepPolicy,
    ...rest,
  } as useApolloLazyQuery.Options<Data, Variables>);
  const execute = useMemo(() => withOperationErrors(run as Execute<Data, Variables>), [run]);
  return [execute, { ...useQueryResult(result as ApolloResult<Data, Variables>, options), called: result.called }];
}
