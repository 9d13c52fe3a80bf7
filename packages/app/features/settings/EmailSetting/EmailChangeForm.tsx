/*
 * Collects a new e-mail address, and the current password if the account has one, then hands both
 * to the caller's onSubmit. The schema checks the values first. Valid ones go through
 * useAsyncAction, whose busy flag drives the submit button, and a rejected submission ends as an
 * error message.
 */
import Typography from '@mui/material/Typography';
import { ownPassword } from '~/core/forms/passwords';
import { SubmitButton } from '~/core/forms/SubmitButton';
import { translateLabel } from '~/core/forms/translateLabel';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { validationPatterns } from '~/core/forms/validationPatterns';
import { FormContainer } from '~/core/frame/FormContainer';
import { useMessage } from '~/core/messages/useMessage';
import { EmailInputField } from '~/features/accounts/shared/EmailInputField';
import { PasswordInputField } from '~/features/accounts/shared/PasswordInputField';
import { useTranslator } from '~/locales/useTranslator';
import type { EmailChange } from './useEmailSetting';

interface EmailChangeFormProps {
  hasPassword: boolean;
  onSubmit: (values: EmailChange) => Promise<void>;
}

export function EmailChangeForm({ hasPassword, onSubmit }: EmailChangeFormProps) {
  const { t } = useTranslator('emailAddressSettings');
  const { showError } = useMessage();
  const { register, handleSubmit, formState } = useSchemaForm<EmailChange>({
    // The password rule follows the account. Without a password the field isn't rendered and its
    // value stays at the default '', which joi.string() refuses by itself, so allow('') is needed
    // for such an account to submit at all.
    schema: (joi) => ({
      email: joi.string().pattern(validationPatterns.email).label(translateLabel('emailAddressSettings.email')),
      password: hasPassword ? ownPassword(joi).label(translateLabel('emailAddressSettings.password')) : joi.string().allow(''),
    }),
    defaultValues: { email: '', password: '' },
  });
  const { errors } = formState;
  const [send, busy] = useAsyncAction(onSubmit);

  // Invalid input never reaches onSubmit: the second callback shows one general message, while
  // each field shows its own error.
  return (
    <FormContainer
      onSubmit={handleSubmit(
        (values) => send(values).catch(showError),
        () => void showError(t('error')),
      )}
    >
      <EmailInputField t={t} autoComplete="email" error={errors.email} {...register('email')} />
      {hasPassword && (
        <PasswordInputField t={t} autoComplete="current-password" error={errors.password} {...register('password')} />
      )}
      <Typography variant="body2">{t('confirm')}</Typography>
      <SubmitButton loading={busy}>{t('submit')}</SubmitButton>
    </FormContainer>
  );
}
