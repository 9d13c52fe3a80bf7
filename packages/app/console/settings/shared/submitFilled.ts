import type { FormEvent } from 'react';
import type { FieldValues, UseFormReturn } from 'react-hook-form';

/** For a form that is emptied once it is registered: a late second tap must not complain about that. */
export const submitFilled =
  <Values extends FieldValues>(form: UseFormReturn<Values>, act: (values: Values) => Promise<unknown>) =>
  (event: FormEvent) => {
    event.preventDefault();
    if (Object.values(form.getValues()).some(Boolean)) void form.handleSubmit(act)(event);
  };
