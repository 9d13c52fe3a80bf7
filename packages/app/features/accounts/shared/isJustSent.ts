import type { FieldValues, FormState } from 'react-hook-form';

/** The form has been sent and emptied, and nothing is typed yet: a late tap on its button must find nothing to complain about. */
export const isJustSent = <Values extends FieldValues>({ isSubmitSuccessful, isDirty }: FormState<Values>) =>
  isSubmitSuccessful && !isDirty;
