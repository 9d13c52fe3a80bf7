import { NetworkStatus, type OperationVariables } from '@apollo/client';
import { useEffect, useLayoutEffect, useMemo, useRef } from 'react';
import { toOperationError } from './OperationError';
import type { QueryOptions, QueryResult } from './useQuery';

/** What Apollo's query hooks have in common. */
export interface ApolloResult<Data, Variables extends OperationVariables> {
  data?: Data;
  previousData?: Data;
  dataState: 'complete' | 'partial' | 'streaming' | 'empty';
  loading: boolean;
  error?: unknown;
  networkStatus: NetworkStatus;
  fetchMore: (options: { variables: Partial<Variables> }) => Promise<{ data?: Data }>;
  refetch: (variables?: Partial<Variables>) => Promise<{ data?: Data }>;
}

const refetching = [NetworkStatus.refetch, NetworkStatus.fetchMore];
const opening = [NetworkStatus.loading, NetworkStatus.setVariables];

/** Turns the result of Apollo's query hooks into a `QueryResult`, and calls `onCompleted` and `onError`. */
export function useQueryResult<Data, Variables extends OperationVariables>(
  result: ApolloResult<Data, Variables>,
  { onCompleted, onError, notifyOnNetworkStatusChange }: QueryOptions<Data, Variables>,
): QueryResult<Data, Variables> {
  const { data, previousData, dataState, networkStatus, fetchMore, refetch } = result;
  const error = useMemo(() => (result.error ? toOperationError(result.error) : undefined), [result.error]);
  const callbacks = useRef({ onCompleted, onError });
  const isOpening = useRef(true);

  useLayoutEffect(() => {
    callbacks.current = { onCompleted, onError };
    if (networkStatus !== NetworkStatus.error) isOpening.current = opening.includes(networkStatus);
  });
  useLayoutEffect(() => {
    if (data !== undefined && dataState === 'complete') callbacks.current.onCompleted?.(data);
  }, [data, dataState]);
  const isEmpty = data === undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each failure is reported once, whatever is shown afterwards
  useEffect(() => {
    if (!error) return;
    // Reports only failures of what the user asked for. Data that is refetched later, say after a purchase, was requested by the
    // application: its error would look like that of the purchase.
    if (isOpening.current || isEmpty) callbacks.current.onError?.(error);
    isOpening.current = false;
  }, [error]);

  const calls = useMemo(
    () => ({ fetchMore: withOperationErrors(fetchMore), refetch: withOperationErrors(refetch) }),
    [fetchMore, refetch],
  );
  const isLoading =
    result.loading && (data === undefined || (notifyOnNetworkStatusChange === true && refetching.includes(networkStatus)));
  const before = dataState === 'complete' ? undefined : previousData;
  return { data, previousData: before, loading: isLoading, error, networkStatus, ...calls };
}

/** Makes a call reject with an `OperationError`. */
export function withOperationErrors<Input extends unknown[], Data>(call: (...input: Input) => Promise<{ data?: Data }>) {
  return (...input: Input) => {
    const answer = call(...input).then(
      ({ data }) => ({ data }),
      (error: unknown) => {
        throw toOperationError(error);
      },
    );
    // A screen that only shows the hook's `error` needn't catch the promise too.
    answer.catch(() => undefined);
    return answer;
  };
}
