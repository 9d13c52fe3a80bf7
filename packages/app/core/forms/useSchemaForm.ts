import { useEffect, useEffectEvent } from 'react';
import { type FieldValues, type ResolverResult, type UseFormProps, type UseFormReturn, useForm } from 'react-hook-form';
import { useTranslator } from '~/locales/useTranslator';
import { useMessage } from '../messages/useMessage';
import { handleChunkLoadError } from '../router/handleChunkLoadError';
import { errorSelector } from './applyServerErrors';
import type { FormSchema } from './validate';

export interface SchemaFormOptions<Values extends FieldValues> extends UseFormProps<Values> {
  /** `(joi) => ({ email: joi.string().pattern(validationPatterns.email).label(translateLabel('login.email')) })` */
  schema: FormSchema<NoInfer<Values>>;
}

let loading: Promise<typeof import('./validate')> | undefined;

/** Loads Joi later: it is bigger than any form, and isn't needed before the first letter is typed. */
function loadChecks() {
  loading ??= import('./validate').catch((error: unknown) => {
    loading = undefined;
    throw error;
  });
  return loading;
}

/**
 * Keeps a form from being sent when Joi couldn't be loaded. React Hook Form ignores errors at "root", so this one takes the place
 * of a field's.
 */
const unchecked: ResolverResult = { values: {}, errors: { unchecked: { type: 'unchecked' } } };

/** React Hook Form with a Joi schema: validates while the user types, and shows what is wrong after a failed submit. */
export function useSchemaForm<Values extends FieldValues>({
  schema,
  ...options
}: SchemaFormOptions<Values>): UseFormReturn<Values> {
  const { t, i18n } = useTranslator();
  const { showError, dismiss } = useMessage();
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

  const { isDirty } = form.formState;
  // A reload brings Joi, but loses what was typed.
  const reloadPage = useEffectEvent((error: unknown) => isDirty || handleChunkLoadError(error));
  useEffect(() => {
    loadChecks().catch(reloadPage);
  }, []);

  const showErrors = useEffectEvent(async () => {
    if (!isSubmitted || Object.keys(errors).length === 0) return undefined;
    try {
      const { validate } = await loadChecks();
      // Only errors that the schema finds: the server's errors were shown before.
      const wrong = validate(schema, form.getValues(), i18n.language).errors;
      const count = Object.keys(wrong).length;
      if (count === 0) return undefined;
      // The first wrong field has the focus, and so is in view, unless only files or choices are missing.
      if (!document.activeElement?.matches('[aria-invalid="true"]'))
        document.querySelector(errorSelector)?.scrollIntoView?.({ block: 'center' });
      return showError(count > 1 ? t('formError') : firstMessage(wrong));
    } catch (error) {
      return showError(error);
    }
  });
  // Once for each try to send; while the user types, the errors stand below the fields.
  useEffect(() => {
    if (submitCount === 0) return;
    const shown = showErrors();
    // After a later success the old error must not be shown any more.
    return () => void shown.then((id) => id && dismiss(id));
  }, [submitCount, dismiss]);

  return form;
}

/** The message of the first wrong field, which may lie in a group or a list. */
function firstMessage(errors: unknown): string {
  if (typeof errors !== 'object' || errors === null) return '';
  if ('message' in errors && typeof errors.message === 'string') return errors.message;
  return firstMessage(Object.values(errors)[0]);
}
