import type { ApolloClient, MutationFetchPolicy, OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useCallback, useLayoutEffect, useRef } from 'react';
import { succeededDespiteErrors } from './answer';
import { toOperationError } from './OperationError';
import type { PaymentOptions } from './requestId';
import { useGraphqlClient } from './useGraphqlClient';

interface MutationOptions<Data, Variables> {
  /** "no-cache" stores nothing, and no merge runs. */
  fetchPolicy?: MutationFetchPolicy;
  /** Names of queries to run again afterwards; with `awaitRefetchQueries` the call resolves when they are back. */
  refetchQueries?: string[];
  awaitRefetchQueries?: boolean;
  /** The expected result, shown at once and replaced by the server's. */
  optimisticResponse?: (variables: Variables) => Data;
}

type Call<Data, Variables> = MutationOptions<Data, Variables> & PaymentOptions;

type Mutate<Data, Variables> = (
  ...options: Record<never, never> extends Variables
    ? [options?: Call<Data, Variables> & { variables?: Variables }]
    : [options: Call<Data, Variables> & { variables: Variables }]
) => Promise<{ data: Data }>;

/**
 * Apollo's `useMutation` without its `loading`, which would render a screen twice for each tap; `useAsyncAction` has one.
 * `mutate` stays the same function, for the rows of long lists.
 *
 * It resolves with the server's answer and rejects with an `OperationError`; it never sends a mutation twice by itself. After a lost
 * answer it may have been done, and sending it again is safe: see `createRequestIdLink`.
 */
export function useMutation<const Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  options: MutationOptions<NoInfer<Data>, NoInfer<Variables>> = {},
): [mutate: Mutate<Data, Variables>] {
  const current = { client: useGraphqlClient(), defaults: { mutation: document, ...options } };
  const latest = useRef(current);
  useLayoutEffect(() => {
    latest.current = current;
  });
  const mutate = useCallback(async ({ affectedQuery, idempotencyWindow, timeout, ...call }: Call<Data, Variables> = {}) => {
    const { client, defaults } = latest.current;
    const context = { affectedQuery, idempotencyWindow, timeout };
    try {
      const { data } = await client.mutate({ ...defaults, ...call, context } as ApolloClient.MutateOptions<Data>);
      return { data: data as Data };
    } catch (error) {
      const failure = toOperationError(error);
      // Only nested fields of the answer failed: the mutation is done, and a rejection would make the user repeat it.
      if (succeededDespiteErrors(failure)) return { data: failure.data as Data };
      throw failure;
    }
  }, []);
  return [mutate];
}
