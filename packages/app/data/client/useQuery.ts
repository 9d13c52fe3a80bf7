import type {
  NetworkStatus,
  ObservableQuery,
  OperationVariables,
  TypedDocumentNode,
  WatchQueryFetchPolicy,
} from '@apollo/client';
import { useQuery as useApolloQuery } from '@apollo/client/react';
import type { DeepPartial } from '@apollo/client/utilities';
import { useEffect, useState } from 'react';
import type { OperationError } from './OperationError';
import { useGraphqlClient } from './useGraphqlClient';
import { type ApolloResult, useQueryResult } from './useQueryResult';

export interface QueryOptions<Data, Variables extends OperationVariables> {
  variables?: Variables;
  skip?: boolean;
  /** By default the screen shows cached data, and fetches once each time it opens. */
  fetchPolicy?: WatchQueryFetchPolicy;
  nextFetchPolicy?: WatchQueryFetchPolicy;
  /** Renders again, with `loading`, during a refetch or `fetchMore`. */
  notifyOnNetworkStatusChange?: boolean;
  /** Returns what the cache has while the rest loads. */
  returnPartialData?: boolean;
  /** In milliseconds; 0 means none. */
  pollInterval?: number;
  /** By default, a hidden tab doesn't poll. */
  skipPollAttempt?: () => boolean;
  /** Runs when complete `data` changes, also by a cache update; with cached data before the first paint and effects. */
  onCompleted?: (data: Data) => void;
  /**
   * Runs when the fetch for the first or new variables fails; without data on screen, after a failed `refetch` too. With data,
   * the caller of `refetch` shows its error.
   */
  onError?: (error: OperationError) => void;
}

export interface QueryResult<Data, Variables extends OperationVariables, Shown = Data> {
  data: Shown | undefined;
  /** While new data is loading: what was shown before, for screens that keep it until the answer to other variables comes. */
  previousData: Shown | undefined;
  /** No data yet; or, with `notifyOnNetworkStatusChange`, a refetch or `fetchMore` is running. */
  loading: boolean;
  error: OperationError | undefined;
  networkStatus: NetworkStatus;
  /** Fetches a further page. Each given variable replaces the query's own as a whole, so pass the full `pageInput`. */
  fetchMore: (options: { variables: Partial<Variables> }) => Promise<{ data?: Data }>;
  refetch: (variables?: Partial<Variables>) => Promise<{ data?: Data }>;
}

/** Requires `variables` only for documents that need them. */
export type QueryArguments<Options, Variables> =
  Record<never, never> extends Variables ? [options?: Options] : [options: Options & ({ variables: Variables } | { skip: true })];

/** Apollo's `useQuery` with the current account's client and with `OperationError`s. It also starts fetching earlier. */
export function useQuery<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  options: QueryOptions<NoInfer<Data>, NoInfer<Variables>> & { variables: NoInfer<Variables>; returnPartialData: true },
): QueryResult<Data, Variables, DeepPartial<Data>>;
export function useQuery<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  ...options: QueryArguments<QueryOptions<NoInfer<Data>, NoInfer<Variables>>, NoInfer<Variables>>
): QueryResult<Data, Variables>;
export function useQuery<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  options: QueryOptions<Data, Variables> = {},
): QueryResult<Data, Variables> {
  const { onCompleted, onError, ...rest } = options;
  const client = useGraphqlClient();
  const result = useApolloQuery(document, { client, ...rest } as useApolloQuery.Options<Data, Variables>);
  useEarlyStart(result.observable, options.skip);
  return useQueryResult(result as ApolloResult<Data, Variables>, options);
}

/** In milliseconds: long enough for the slowest phone to render a screen. */
const maxRenderTime = 5000;

/**
 * Starts fetching while the screen renders, as Apollo's `useSuspenseQuery` does. Apollo's `useQuery` waits until the screen is
 * mounted, which on a slow phone takes a good part of a second.
 */
function useEarlyStart(query: Pick<ObservableQuery, 'subscribe'>, skip = false) {
  const [subscription] = useState(() => (skip ? undefined : query.subscribe({ error: () => {} })));
  // React may discard a screen before it is mounted; then nothing else would unsubscribe.
  useState(() => subscription && setTimeout(() => subscription.unsubscribe(), maxRenderTime));
  useEffect(() => subscription?.unsubscribe(), [subscription]);
}
