import type { FieldValues, Path, UseFormSetError } from 'react-hook-form';
import type { GraphQLFailure } from '~/data/client/OperationError';

/**
 * Puts what the server says about single fields under these fields, anything else it says into the message bar.
 * Failures that aren't the server's answer to an operation are the caller's.
 */
export function applyServerErrors<Values extends FieldValues>(
  error: unknown,
  setError: UseFormSetError<Values>,
  showError: (error: unknown) => void,
) {
  if (!(error instanceof Object && 'graphQLErrors' in error)) return;
  const [failure] = error.graphQLErrors as GraphQLFailure[];
  const details = failure?.extensions?.exception?.details ?? [];
  if (details.length === 0) showError(error);
  for (const { path, type, message } of details) setError(path[0] as Path<Values>, { type, message });
}
