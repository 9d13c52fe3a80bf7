import { flushSync } from 'react-dom';
import type { FieldValues, Path, UseFormReturn } from 'react-hook-form';
import type { GraphQLFailure } from '~/data/client/OperationError';

type InputPath = (string | number)[];

/**
 * Shows the server's validation errors below the fields that they name. Those that no field shows go into the message bar, as do
 * network errors. Anything but an `OperationError` is ignored.
 * `toFormPath` is for a form whose fields have other names than the server's input.
 */
export function applyServerErrors<Values extends FieldValues>(
  error: unknown,
  { setError, getValues, trigger }: Pick<UseFormReturn<Values>, 'setError' | 'getValues' | 'trigger'>,
  showError: (error: unknown) => void,
  toFormPath: (path: InputPath) => InputPath = (path) => path,
) {
  if (!(error instanceof Object && 'graphQLErrors' in error)) return;
  const [failure] = error.graphQLErrors as GraphQLFailure[];
  const values = getValues();
  const faults = (failure?.extensions?.exception?.details ?? []).map(({ path: inputPath, type, message }) => {
    const path = toFormPath(inputPath);
    // The server may group fields that lie side by side in the form: ["address", "city"].
    return { field: knownPart(values, path.slice(path.findIndex((name) => name in values))) as Path<Values>, type, message };
  });

  const known = faults.filter(({ field }) => field);
  // Render now: the DOM is then searched for each message, to see which fields show theirs.
  flushSync(() => {
    for (const [place, { field, ...fault }] of known.entries()) setError(field, fault, { shouldFocus: place === 0 });
  });
  const places = known.map(({ message }) => findError(message));
  // In a long form the first wrong field may lie far from the button, and some fields can't take the focus.
  places.find(Boolean)?.scrollIntoView?.({ block: 'nearest' });
  const hidden = known.filter((_, index) => !places[index]).map(({ field }) => field);
  // Validating these fields again clears the server's errors. The user couldn't, and they would keep the button disabled.
  if (hidden.length > 0) void trigger(hidden);
  const unshown = faults.filter(({ field }) => !field || hidden.includes(field)).map(({ message }) => message);
  if (unshown.length > 0 || faults.length === 0) showError([...new Set(unshown)].join('\n') || error);
}

/** The places where fields, files and choices show their errors. Hints may use the same words. */
export const errorSelector = 'form :is(.MuiFormHelperText-root.Mui-error, [role="alert"])';

const findError = (text: string) =>
  [...document.querySelectorAll(errorSelector)].find(({ textContent }) => textContent.includes(text));

/** The part of a path that names a field of the form. */
function knownPart(values: unknown, [name, ...inner]: InputPath): string {
  if (name === undefined || !(values instanceof Object && name in values)) return '';
  return [name, knownPart(values[name as keyof typeof values], inner)].filter((part) => part !== '').join('.');
}
