import type { FieldValues, Path, UseFormReturn } from 'react-hook-form';
import type { GraphQLFailure } from '~/data/client/OperationError';

/**
 * Puts what the server says about single fields under these fields, anything else it says into the message bar.
 * Failures that aren't the server's answer to an operation are the caller's.
 */
export function applyServerErrors<Values extends FieldValues>(
  error: unknown,
  { setError, getValues }: Pick<UseFormReturn<Values>, 'setError' | 'getValues'>,
  showError: (error: unknown) => void,
) {
  if (!(error instanceof Object && 'graphQLErrors' in error)) return;
  const [failure] = error.graphQLErrors as GraphQLFailure[];
  const details = failure?.extensions?.exception?.details ?? [];
  const fields = Object.keys(getValues());
  let isTold = details.length > 0;
  for (const { path, type, message } of details) {
    // What is one flat form here may lie in groups there: ["address", "city"].
    const field = path.find((name) => fields.includes(String(name)));
    if (field === undefined) isTold = false;
    else setError(field as Path<Values>, { type, message });
  }
  if (!isTold) showError(error);
}
