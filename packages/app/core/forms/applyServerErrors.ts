import { flushSync } from 'react-dom';
import type { FieldValues, Path, UseFormReturn } from 'react-hook-form';
import type { GraphQLErrorEntry } from '~/data/client/OperationError';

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
  const [failure] = error.graphQLErrors as GraphQLErrorEntry[];
  const values = getValues();
  const fieldErrors = (failure?.extensions?.exception?.details ?? []).map(({ path: inputPath, type, message }) => {
    const path = toFormPath(inputPath);
    // The server may group fields that lie side by side in the form: ["address", "city"].
    return { field: knownPart(values, path.slice(path.findIndex((name) => name in values))) as Path<Values>, type, message };
  });

  const known = fieldErrors.filter(({ field }) => field);
  // Render now: the DOM is then searched for each message, to see which fields show theirs.
  flushSync(() => {
    for (const [index, { field, ...fieldError }] of known.entries()) setError(field, fieldError, { shouldFocus: index === 0 });
  });
  const elements = known.map(({ message }) => findErrorElement(message));
  // In a long form the first wrong field may lie far from the button, and some fields can't take the focus.
  elements.find(Boolean)?.scrollIntoView?.({ block: 'nearest' });
  const hidden = known.filter((_, index) => !elements[index]).map(({ field }) => field);
  // Validating these fields again clears the server's errors. The user couldn't, and they would keep the button disabled.
  if (hidden.length > 0) void trigger(hidden);
  const unshown = fieldErrors.filter(({ field }) => !field || hidden.includes(field)).map(({ message }) => message);
  if (unshown.length > 0 || fieldErrors.length === 0) showError([...new Set(unshown)].join('\n') || error);
}

/** Selects the error texts of fields, files and choices. Hints may use the same words. */
export const errorSelector = 'form :is(.MuiFormHelperText-root.Mui-error, [role="alert"])';

const findErrorElement = (text: string) =>
  [...document.querySelectorAll(errorSelector)].find(({ textContent }) => textContent.includes(text));

/** The part of a path that names a field of the form. */
function knownPart(values: unknown, [name, ...inner]: InputPath): string {
  if (name === undefined || !(values instanceof Object && name in values)) return '';
  return [name, knownPart(values[name as keyof typeof values], inner)].filter((part) => part !== '').join('.');
}
