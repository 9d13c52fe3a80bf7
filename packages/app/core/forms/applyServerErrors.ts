import type { FieldValues, Path, UseFormReturn } from 'react-hook-form';
import type { GraphQLFailure } from '~/data/client/OperationError';

type InputPath = (string | number)[];

/**
 * Puts what the server says about single fields under these fields, anything else it says into the message bar.
 * Failures that aren't the server's answer to an operation are the caller's.
 * `toFormPath` is for a form whose fields have other names than the server's input.
 */
export function applyServerErrors<Values extends FieldValues>(
  error: unknown,
  { setError, getValues }: Pick<UseFormReturn<Values>, 'setError' | 'getValues'>,
  showError: (error: unknown) => void,
  toFormPath: (path: InputPath) => InputPath = (path) => path,
) {
  if (!(error instanceof Object && 'graphQLErrors' in error)) return;
  const [failure] = error.graphQLErrors as GraphQLFailure[];
  const details = failure?.extensions?.exception?.details ?? [];
  const values = getValues();
  let isTold = details.length > 0;
  let shouldFocus = true;
  for (const { path: inputPath, type, message } of details) {
    const path = toFormPath(inputPath);
    // The server may group fields that lie side by side in the form: ["address", "city"].
    const field = knownPart(values, path.slice(path.findIndex((name) => name in values)));
    if (!field) {
      isTold = false;
      continue;
    }
    // Bring the first wrong field into view: in a long form it may lie far from the button.
    setError(field as Path<Values>, { type, message }, { shouldFocus });
    shouldFocus = false;
  }
  if (!isTold) showError(error);
}

/** The part of a path that names a field of the form. */
function knownPart(values: unknown, [name, ...inner]: InputPath): string {
  if (name === undefined || !(values instanceof Object && name in values)) return '';
  return [name, knownPart(values[name as keyof typeof values], inner)].filter((part) => part !== '').join('.');
}
