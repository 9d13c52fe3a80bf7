/*
 * Asks for one e-mail address, checks it against the schema and hands it to the onSubmit it was
 * given. The call runs through useAsyncAction, whose busy flag drives the button's loading state.
 * A rejection is caught inside the submit handler and goes to showFormError.
 */
import { TextInputField } from 'morvel-ui';
import { SubmitButton } from '~/core/forms/SubmitButton';
import { showFormError } from '~/core/forms/showFormError';
import { translateLabel } from '~/core/forms/translateLabel';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { validationPatterns } from '~/core/forms/validationPatterns';
import { FormContainer } from '~/core/frame/FormContainer';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';

export function MailRegisterForm({ onSubmit }: { onSubmit: (values: { email: string }) => Promise<void> }) {
  const { t } = useTranslator('mailRegister');
  const { showError } = useMessage();
  const form = useSchemaForm({
    // With joi's default conversion, trim runs before the pattern is tested, so a space pasted
    // before or after an address doesn't make it invalid.
    schema: (joi) => ({
      email: joi.string().trim().pattern(validationPatterns.email).label(translateLabel('mailRegister.email')),
    }),
    defaultValues: { email: '' },
  });
  // The whole form object is kept as well, because showFormError needs it along with the error.
  const { register, handleSubmit, formState } = form;
  const [send, busy] = useAsyncAction(onSubmit);

  return (
    <FormContainer
      onSubmit={handleSubmit((values) => send(values).catch((error: unknown) => showFormError(error, form, showError)))}
    >
      <TextInputField
        t={t}
        type="text"
        autoComplete="email"
        inputProps={{ autoCapitalize: 'none', inputMode: 'email' }}
        error={formState.errors.email}
        {...register('email')}
      />
      <SubmitButton loading={busy}>{t('submit')}</SubmitButton>
    </FormContainer>
  );
}
