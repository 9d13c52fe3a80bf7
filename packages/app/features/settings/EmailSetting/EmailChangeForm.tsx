import { ownPassword } from '~/core/forms/passwords';
import { SubmitButton } from '~/core/forms/SubmitButton';
import { translateLabel } from '~/core/forms/translateLabel';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useResetAfterSubmit } from '~/core/forms/useResetAfterSubmit';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { validationPatterns } from '~/core/forms/validationPatterns';
import { FormContainer } from '~/core/frame/FormContainer';
import { useMessage } from '~/core/messages/useMessage';
import { EmailInputField } from '~/features/accounts/shared/EmailInputField';
import { PasswordInputField } from '~/features/accounts/shared/PasswordInputField';
import { useTranslator } from '~/locales/useTranslator';
import type { EmailChange } from './useEmailSetting';

export function EmailChangeForm({ onSubmit }: { onSubmit: (values: EmailChange) => Promise<void> }) {
  const { t } = useTranslator('emailAddressSettings');
  const { showError, showMessage } = useMessage();
  const form = useSchemaForm<EmailChange>({
    schema: (joi) => ({
      email: joi.string().pattern(validationPatterns.email).label(translateLabel('emailAddressSettings.email')),
      password: ownPassword(joi).label(translateLabel('emailAddressSettings.password')),
    }),
    defaultValues: { email: '', password: '' },
  });
  const { register, handleSubmit, formState } = form;
  const { resetForm, isJustSent } = useResetAfterSubmit(form);
  const { errors } = formState;

  const [change, busy] = useAsyncAction(async (values: EmailChange) => {
    await onSubmit(values);
    showMessage(t('registerSuccess'));
    resetForm();
  });

  return (
    <FormContainer
      onSubmit={handleSubmit(
        (values) => change(values).catch(showError),
        () => void showError(t('error')),
      )}
    >
      <EmailInputField t={t} autoComplete="email" error={errors.email} {...register('email')} />
      <PasswordInputField t={t} autoComplete="current-password" error={errors.password} {...register('password')} />
      <SubmitButton loading={busy} disabled={isJustSent}>
        {t('submit')}
      </SubmitButton>
    </FormContainer>
  );
}
