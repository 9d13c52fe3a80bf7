import joi, { type Root, type Schema } from 'joi';
import { type FieldErrors, type FieldValues, get, type ResolverResult, set } from 'react-hook-form';
import { toLocaleCode } from '~/locales/toLocaleCode';
import { englishMessages } from './messages/english';
import { japaneseMessages } from './messages/japanese';

/** One rule for each field of the form. */
export type FormSchema = (joi: Root) => Record<string, Schema>;

/** Every field must have a value unless its rule says "optional"; all failures are told, each under its field. */
export function validate<Values extends FieldValues>(
  schema: FormSchema,
  values: Values,
  language: string,
): ResolverResult<Values> {
  const { value, error } = joi.object(schema(joi)).validate(values, {
    messages: toLocaleCode(language) === 'en-US' ? englishMessages : japaneseMessages,
    abortEarly: false,
    presence: 'required',
    errors: { wrap: { label: false, array: false } },
  });
  if (!error) return { values: value, errors: {} };

  const errors: FieldErrors<Values> = {};
  for (const { path, type, message } of error.details) {
    const name = path.join('.');
    // A field's first failure is the one to mend first.
    if (!get(errors, name)) set(errors, name, { type, message });
  }
  return { values: {}, errors };
}
