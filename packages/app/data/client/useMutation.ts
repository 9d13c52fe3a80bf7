import type { MutationFetchPolicy, OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useMutation as useLibraryMutation } from '@apollo/client/react';
import { useCallback } from 'react';
import { isDoneAllTheSame } from './answer';
import { type OperationError, toOperationError } from './OperationError';
import { useGraphqlClient } from './useGraphqlClient';

interface MutationOptions<Data, Variables> {
  /**
   * An answer counts even if a part of it couldn't be read, though it isn't cached: nobody should pay again because a name is
   * missing. `lack` then says what is missing. Each call needs its `requestId`, or another try would pay again.
   */
  isPayment?: boolean;
  /** "no-cache" stores nothing, and no merge runs. */
  fetchPolicy?: MutationFetchPolicy;
  /** Names of queries to run again afterwards; with `awaitRefetchQueries` the call resolves when they are back. */
  refetchQueries?: string[];
  awaitRefetchQueries?: boolean;
  /** The expected result, shown at once and replaced by the server's. */
  optimisticResponse?: (variables: Variables) => Data;
}

interface CallOptions<Data, Variables> extends MutationOptions<Data, Variables> {
  /** The id of an earlier try that was never answered. If the server has done that one, it doesn't do it again. */
  requestId?: string;
}

type Mutate<Data, Variables, Needed> = (
  ...options: Record<never, never> extends Variables & Needed
    ? [options?: CallOptions<Data, Variables> & { variables?: Variables }]
    : [options: CallOptions<Data, Variables> & Needed & { variables: Variables }]
) => Promise<{ data: Data; lack?: OperationError }>;

/** Resolves with the server's answer, rejects with an `OperationError`; never sends a mutation twice by itself. */
export function useMutation<const Data, Variables extends OperationVariables, IsPayment extends boolean = false>(
  document: TypedDocumentNode<Data, Variables>,
  { isPayment, ...options }: MutationOptions<NoInfer<Data>, NoInfer<Variables>> & { isPayment?: IsPayment } = {},
): [
  Mutate<Data, Variables, IsPayment extends true ? { requestId: string } : unknown>,
  { loading: boolean; data: Data | undefined },
] {
  const [run, { loading, data }] = useLibraryMutation(document, { client: useGraphqlClient(), ...options } as object);
  const mutate = useCallback(
    ({ requestId, ...call }: CallOptions<Data, Variables> = {}) =>
      run({ ...call, context: { requestId } } as never).then(
        (answer) => ({ data: answer.data as Data }),
        (error: unknown) => {
          const failure = toOperationError(error);
          if (isPayment && isDoneAllTheSame(failure)) return { data: failure.data as Data, lack: failure };
          throw failure;
        },
      ),
    [run, isPayment],
  );
  return [mutate, { loading, data: (data as Data | null | undefined) ?? undefined }];
}
