import { type FieldPath, type FieldValues, type UseFormReturn, useWatch } from 'react-hook-form';

/** What is in a slot of a form. One field as a whole: a file taken away stays away when the stored one comes anew. */
export function useFileField<Values extends FieldValues, Name extends FieldPath<Values>>(
  { control, register }: Pick<UseFormReturn<Values>, 'control' | 'register'>,
  name: Name,
) {
  register(name);
  return useWatch({ control, name });
}
