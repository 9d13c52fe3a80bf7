import joi, { type Root, type Schema } from 'joi';
import { type FieldErrors, type FieldValues, get, type ResolverResult, set } from 'react-hook-form';
import { toLanguage } from '~/locales/i18n';
import { englishMessages } from './messages/english';
import { japaneseMessages } from './messages/japanese';

const messages = { en: englishMessages, ja: japaneseMessages };

/** Joi, with numbers in full-width digits too: on computers, Japanese input methods often write "１００". */
const rules: Root = joi.extend({
  type: 'number',
  base: joi.number(),
  prepare: (value: unknown) => ({ value: typeof value === 'string' ? value.normalize('NFKC') : value }),
});

/** A rule for each field of the form: without one, the field's value would be refused. */
export type FormSchema<Values> = (joi: Root) => { [Field in keyof Values]-?: Schema };

/** Checks all fields and returns their errors. A field must have a value unless its rule says "optional". */
export function validate<Values extends FieldValues>(
  schema: FormSchema<Values>,
  values: Values,
  language: string,
): ResolverResult<Values> {
  const { value, error } = rules.object(schema(rules)).validate(values, {
    messages: messages[toLanguage(language)],
    abortEarly: false,
    presence: 'required',
    errors: { wrap: { label: false, array: false } },
  });
  if (!error) return { values: value, errors: {} };

  const errors: FieldErrors<Values> = {};
  for (const { path, type, message } of error.details) {
    const name = path.join('.');
    // Only the first error of each field is shown.
    if (!get(errors, name)) set(errors, name, { type, message });
  }
  return { values: {}, errors };
}
