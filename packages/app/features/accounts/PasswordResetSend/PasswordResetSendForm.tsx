/*
 * Takes the address that the reset mail should go to, checks its pattern and passes it to
 * onSubmit. While that promise is pending, the busy flag keeps the button in its loading state.
 */
import { SubmitButton } from '~/core/forms/SubmitButton';
import { translateLabel } from '~/core/forms/translateLabel';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { validationPatterns } from '~/core/forms/validationPatterns';
import { FormContainer } from '~/core/frame/FormContainer';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';
import { EmailInputField } from '../shared/EmailInputField';

/**
 * The promise from onSubmit has to reject on failure: the form catches that and shows it through
 * showError as a general message, not as an error of the field.
 */
export function PasswordResetSendForm({ onSubmit }: { onSubmit: (values: { email: string }) => Promise<void> }) {
  const { t } = useTranslator('passwordResetSend');
  const { showError } = useMessage();
  const { register, handleSubmit, formState } = useSchemaForm({
    schema: (joi) => ({
      email: joi.string().pattern(validationPatterns.email).label(translateLabel('passwordResetSend.email')),
    }),
    defaultValues: { email: '' },
  });
  const [send, busy] = useAsyncAction(onSubmit);

  return (
    <FormContainer onSubmit={handleSubmit((values) => send(values).catch(showError))}>
      <EmailInputField t={t} error={formState.errors.email} {...register('email')} />
      <SubmitButton loading={busy}>{t('submit')}</SubmitButton>
    </FormContainer>
  );
}
