import { useEffect, useEffectEvent } from 'react';
import { type FieldValues, type ResolverResult, useForm, type UseFormProps, type UseFormReturn } from 'react-hook-form';
import { useTranslator } from '~/locales/useTranslator';
import { useMessage } from '../messages/useMessage';
import type { FormSchema } from './validate';

export interface SchemaFormOptions<Values extends FieldValues> extends UseFormProps<Values> {
  /** `(joi) => ({ email: joi.string().pattern(validationPatterns.email).label(translateLabel('login.email')) })` */
  schema: FormSchema;
}

let loading: Promise<typeof import('./validate')> | undefined;

/** The checks weigh more than any form, and nobody needs them before the first letter. */
function loadChecks() {
  loading ??= import('./validate').catch((error: unknown) => {
    loading = undefined;
    throw error;
  });
  return loading;
}

/** What couldn't be checked isn't sent. The library overlooks errors at "root", so this stands where a field's would. */
const unchecked: ResolverResult = { values: {}, errors: { unchecked: { type: 'unchecked' } } };

/** A form that checks its fields while the user types, in the user's language, and says why it can't be sent yet. */
export function useSchemaForm<Values extends FieldValues>({
  schema,
  ...options
}: SchemaFormOptions<Values>): UseFormReturn<Values> {
  const { t, i18n } = useTranslator();
  const { showError, takeBack } = useMessage();
  const form = useForm<Values>({
    mode: 'onChange',
    reValidateMode: 'onChange',
    resolver: async (values): Promise<ResolverResult<Values>> => {
      const checks = await loadChecks().catch(() => undefined);
      return checks?.validate(schema, values, i18n.language) ?? (unchecked as ResolverResult<Values>);
    },
    ...options,
  });
  const { errors, isSubmitted, submitCount } = form.formState;

  useEffect(() => {
    loadChecks().catch(() => {}); // asked for again when the user types
  }, []);

  const tellWhatIsWrong = useEffectEvent(async () => {
    if (!isSubmitted || Object.keys(errors).length === 0) return undefined;
    try {
      const { validate } = await loadChecks();
      // The server may have marked fields too; that was said already.
      const wrong = validate(schema, form.getValues(), i18n.language).errors;
      const count = Object.keys(wrong).length;
      return count > 0 ? showError(count > 1 ? t('formError') : firstMessage(wrong)) : undefined;
    } catch (error) {
      return showError(error);
    }
  });
  // Once for each try; the fields tell the rest while the user types.
  useEffect(() => {
    if (submitCount === 0) return;
    const told = tellWhatIsWrong();
    // Nobody who has succeeded since must read it.
    return () => void told.then((id) => id && takeBack(id));
  }, [submitCount, takeBack]);

  return form;
}

/** The message of the first wrong field, which may lie in a group or a list. */
function firstMessage(errors: unknown): string {
  if (typeof errors !== 'object' || errors === null) return '';
  if ('message' in errors && typeof errors.message === 'string') return errors.message;
  return firstMessage(Object.values(errors)[0]);
}
