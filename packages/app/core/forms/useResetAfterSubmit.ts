import { useState } from 'react';
import type { DefaultValues, FieldValues, UseFormReturn } from 'react-hook-form';

/**
 * For a form that is reset after it was sent. Until something is typed it `isJustSent`, and its button is to be disabled: a late
 * second tap would complain about the empty fields.
 */
export function useResetAfterSubmit<Values extends FieldValues>({ reset, formState }: UseFormReturn<Values>) {
  const { isDirty } = formState;
  const [isSent, setSent] = useState(false);
  function resetForm(values?: DefaultValues<Values>) {
    reset(values);
    setSent(true);
  }
  return { resetForm, isJustSent: isSent && !isDirty };
}
