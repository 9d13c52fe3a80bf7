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
  /** Without it the screen shows what the cache holds and asks the server once each time it opens. */
  fetchPolicy?: WatchQueryFetchPolicy;
  nextFetchPolicy?: WatchQueryFetchPolicy;
  /** Draws again, with `loading`, while a refetch or a further page is under way. */
  notifyOnNetworkStatusChange?: boolean;
  /** Gives what the cache holds while the rest loads. */
  returnPartialData?: boolean;
  /** In milliseconds; 0 means none. */
  pollInterval?: number;
  /** Runs with every complete result; with a cached one before the screen is painted and before its effects. */
  onCompleted?: (data: Data) => void;
  /** Called when the screen can't get its first answer. A failure of a later `refetch` is for its caller to show. */
  onError?: (error: OperationError) => void;
}

export interface QueryResult<Data, Variables extends OperationVariables, Shown = Data> {
  data: Shown | undefined;
  /** While new data is loading: what was shown before, for screens that keep it until the answer to other variables comes. */
  previousData: Shown | undefined;
  /** No data yet; or, with `notifyOnNetworkStatusChange`, a refetch or a further page is under way. */
  loading: boolean;
  error: OperationError | undefined;
  networkStatus: NetworkStatus;
  /** Runs the document again; the given variables replace those of the first run one by one, each as a whole. */
  fetchMore: (options: { variables: Partial<Variables> }) => Promise<{ data?: Data }>;
  refetch: (variables?: Partial<Variables>) => Promise<{ data?: Data }>;
}

/** Only a document that needs variables asks for them. */
export type QueryArguments<Options, Variables> =
  Record<never, never> extends Variables ? [options?: Options] : [options: Options & ({ variables: Variables } | { skip: true })];

/** Shows the result of a query and keeps it fresh as the cache changes. */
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

/** Long enough for the slowest phone to draw a screen. */
const longestDrawing = 5000;

/**
 * Sends the screen's request while it is being rendered, as the library's own `useSuspenseQuery` does. On a slow phone this saves
 * a good part of a second: `useQuery` of the library only asks once the screen is on the page.
 */
function useEarlyStart(query: Pick<ObservableQuery, 'subscribe'>, skip = false) {
  const [listening] = useState(() => (skip ? undefined : query.subscribe({ error: () => {} })));
  // React may give up a page before it is ever shown; then nobody else would end this.
  useState(() => listening && setTimeout(() => listening.unsubscribe(), longestDrawing));
  useEffect(() => listening?.unsubscribe(), [listening]);
}
