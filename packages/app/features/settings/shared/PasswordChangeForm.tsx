/*
 * Changes an existing password: it asks for the current one, the new one and a repetition of the
 * new one. The values pass passwordChangeRules before they reach the caller's onSubmit. After a
 * success the form shows a message and resets itself; after a failure it shows the error and keeps
 * what was typed.
 */
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { SubmitButton } from '~/core/forms/SubmitButton';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useResetAfterSubmit } from '~/core/forms/useResetAfterSubmit';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { FormContainer } from '~/core/frame/FormContainer';
import { useMessage } from '~/core/messages/useMessage';
import { HiddenUsername } from '~/features/accounts/shared/HiddenUsername';
import { PasswordInputField } from '~/features/accounts/shared/PasswordInputField';
import { useTranslator } from '~/locales/useTranslator';
import { passwordChangeRules } from './passwordRules';

export interface PasswordChange {
  /** The current one. */
  password: string;
  newPassword: string;
  /**
   * Exists for the form's check against newPassword; the account settings' submit action doesn't
   * pass it on.
   */
  confirmNewPassword: string;
}

export function PasswordChangeForm({ onSubmit }: { onSubmit: (values: PasswordChange) => Promise<void> }) {
  const { t } = useTranslator('passwordSettings');
  const { t: tEmail } = useTranslator('emailAddressSettings');
  const { user } = useCurrentUser();
  const { showError, showMessage } = useMessage();
  const form = useSchemaForm<PasswordChange>({
    schema: passwordChangeRules,
    defaultValues: { password: '', newPassword: '', confirmNewPassword: '' },
  });
  const { register, handleSubmit, formState, getValues, trigger } = form;
  const { resetForm, isJustSent } = useResetAfterSubmit(form);
  const { errors } = formState;

  // The message and the reset wait for onSubmit, so a wrong current password that makes it reject
  // leaves the fields filled for another try.
  const [change, busy] = useAsyncAction(async (values: PasswordChange) => {
    await onSubmit(values);
    showMessage(t('registerSuccess'));
    resetForm();
  });

  // Registered ahead of the markup because it needs an extra handler. If both fields hold 'abc1'
  // and the new password becomes 'abc12', the repetition no longer matches although it wasn't
  // touched. An empty repetition is left alone, so no error appears before the user gets to that
  // field.
  const newPassword = register('newPassword', {
    // The repetition has to be compared again, with the new password as it is now.
    onChange: () => getValues('confirmNewPassword') && trigger('confirmNewPassword'),
  });
  // The browser's password manager is guided by autoComplete: 'current-password' on the first
  // field, 'new-password' on the other two.
  return (
    <FormContainer
      onSubmit={handleSubmit(
        (values) => change(values).catch(showError),
        () => void showError(tEmail('error')),
      )}
      sx={{ pt: 6 }}
    >
      <HiddenUsername email={user?.email} />
      <PasswordInputField t={t} autoComplete="current-password" error={errors.password} {...register('password')} />
      <PasswordInputField t={t} autoComplete="new-password" error={errors.newPassword} {...newPassword} />
      <PasswordInputField
        t={t}
        autoComplete="new-password"
        error={errors.confirmNewPassword}
        {...register('confirmNewPassword')}
      />
      <SubmitButton loading={busy} disabled={isJustSent}>
        {t('submit')}
      </SubmitButton>
    </FormContainer>
  );
}
