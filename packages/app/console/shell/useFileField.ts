import { type FieldPath, type FieldValues, type UseFormReturn, useWatch } from 'react-hook-form';

/**
 * The file in a field of a form. It is registered as one field, so that a removed file stays removed when the stored record is
 * refetched.
 */
export function useFileField<Values extends FieldValues, Name extends FieldPath<Values>>(
  { control, register }: Pick<UseFormReturn<Values>, 'control' | 'register'>,
  name: Name,
) {
  register(name);
  return useWatch({ control, name });
}
