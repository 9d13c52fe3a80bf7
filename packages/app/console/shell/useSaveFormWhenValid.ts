import type { MouseEvent } from 'react';
import type { FieldValues } from 'react-hook-form';
import { type SaveFormOptions, useSaveForm } from '~/core/forms/useSaveForm';

const disabledProps = {
  // Looks disabled, but takes taps, and screen readers find it.
  'aria-disabled': true,
  className: 'Mui-disabled',
  style: { pointerEvents: 'auto' },
  // A "submit" would also react to Enter, which phones offer on each field, and mark all fields that are still empty.
  type: 'button',
  onClick: ({ currentTarget }: MouseEvent<HTMLButtonElement>) => currentTarget.form?.requestSubmit(),
} as const;

/**
 * `useSaveForm` with a submit `button` that looks disabled until the form is valid. A field that is left empty shows its error,
 * and a tap on the button marks all that are missing.
 */
export function useSaveFormWhenValid<Values extends FieldValues>(options: SaveFormOptions<Values>) {
  const { form, saving, submit } = useSaveForm<Values>({ ...options, mode: 'all' });
  const button = { loading: saving, ...(form.formState.isValid ? ({ type: 'submit' } as const) : disabledProps) };
  return { form, saving, submit, button };
}
