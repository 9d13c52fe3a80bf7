import type { MutationFetchPolicy, OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useMutation as useApolloMutation } from '@apollo/client/react';
import { useCallback } from 'react';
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
 * Resolves with the server's answer, rejects with an `OperationError`; never sends a mutation twice by itself. After a lost answer
 * it may have been done, and sending it again is safe: see `createRequestIdLink`.
 */
export function useMutation<const Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  options: MutationOptions<NoInfer<Data>, NoInfer<Variables>> = {},
): [Mutate<Data, Variables>, { loading: boolean; data: Data | undefined }] {
  const [run, { loading, data }] = useApolloMutation(document, { client: useGraphqlClient(), ...options } as object);
  const mutate = useCallback(
    ({ affectedQuery, idempotencyWindow, timeout, ...call }: Call<Data, Variables> = {}) =>
      run({ ...call, context: { affectedQuery, idempotencyWindow, timeout } } as never).then(
        (answer) => ({ data: answer.data as Data }),
        (error: unknown) => {
          const failure = toOperationError(error);
          // Nobody should do it again because a name is missing in the answer.
          if (succeededDespiteErrors(failure)) return { data: failure.data as Data };
          throw failure;
        },
      ),
    [run],
  );
  return [mutate, { loading, data: (data as Data | null | undefined) ?? undefined }];
}
