import type { MouseEvent } from 'react';
import type { FieldValues } from 'react-hook-form';
import { type SaveFormOptions, useSaveForm } from '~/core/forms/useSaveForm';

const waiting = {
  // Looks disabled, but takes taps, and screen readers find it.
  'aria-disabled': true,
  className: 'Mui-disabled',
  style: { pointerEvents: 'auto' },
  // A "submit" would also answer to Enter, which phones offer on each field, and mark all that is still to come.
  type: 'button',
  onClick: ({ currentTarget }: MouseEvent<HTMLButtonElement>) => currentTarget.form?.requestSubmit(),
} as const;

/**
 * `useSaveForm` for a form whose `button` waits until all is filled in. A field that is left empty says so, and a tap on the waiting
 * button marks whatever is missing.
 */
export function useWaitingForm<Values extends FieldValues>(options: SaveFormOptions<Values>) {
  const { form, saving, submit } = useSaveForm<Values>({ ...options, mode: 'all' });
  const button = { loading: saving, ...(form.formState.isValid ? ({ type: 'submit' } as const) : waiting) };
  return { form, saving, submit, button };
}
