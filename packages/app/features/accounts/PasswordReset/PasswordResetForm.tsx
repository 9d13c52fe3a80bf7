/*
 * Takes the new password, checks it with the shared newPassword rule and hands it to onSubmit. The
 * account's address is no field of the form's values: it only goes to HiddenUsername. Failures of
 * onSubmit are caught here and shown as a message, so the caller needs no error handling of its
 * own.
 */
import { newPassword } from '~/core/forms/passwords';
import { SubmitButton } from '~/core/forms/SubmitButton';
import { translateLabel } from '~/core/forms/translateLabel';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { FormContainer } from '~/core/frame/FormContainer';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';
import { HiddenUsername } from '../shared/HiddenUsername';
import { PasswordInputField } from '../shared/PasswordInputField';

interface PasswordResetFormProps {
  /**
   * Empty until the mail's code has been confirmed.
   */
  email: string;
  /** Whether the mail's code is being verified. */
  confirming: boolean;
  /**
   * Must reject on failure, since the form learns of an error in no other way.
   */
  onSubmit: (values: { password: string }) => Promise<void>;
}

export function PasswordResetForm({ email, confirming, onSubmit }: PasswordResetFormProps) {
  const { t } = useTranslator('passwordReset');
  const { showError } = useMessage();
  const { register, handleSubmit, formState } = useSchemaForm({
    schema: (joi) => ({ password: newPassword(joi).label(translateLabel('passwordReset.password')) }),
    defaultValues: { password: '' },
  });
  // The button shows loading for either reason: this submit is running, or the code is still being
  // checked.
  const [change, busy] = useAsyncAction(onSubmit);

  return (
    <FormContainer onSubmit={handleSubmit((values) => change(values).catch(showError))}>
      <HiddenUsername email={email} />
      <PasswordInputField t={t} autoComplete="new-password" error={formState.errors.password} {...register('password')} />
      <SubmitButton loading={busy || confirming}>{t('submit')}</SubmitButton>
    </FormContainer>
  );
}
