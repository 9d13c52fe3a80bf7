/*
 * Asks for one new password, checks it against firstPasswordRules and gives it to the caller's
 * onSubmit. On success it shows a message, resets the form and tells the caller through onDone.
 * The caller decides how the password is stored and supplies the texts; this component owns the
 * form's state and the reporting of errors.
 */
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { getBrowserName } from '~/core/device/getBrowserName';
import { SubmitButton } from '~/core/forms/SubmitButton';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useResetAfterSubmit } from '~/core/forms/useResetAfterSubmit';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { FormContainer } from '~/core/frame/FormContainer';
import { useMessage } from '~/core/messages/useMessage';
import { HiddenUsername } from '~/features/accounts/shared/HiddenUsername';
import { PasswordInputField } from '~/features/accounts/shared/PasswordInputField';
import type { TextKey } from '~/locales/TextTables';
import { useTranslator } from '~/locales/useTranslator';
import { firstPasswordRules } from './passwordRules';

interface FirstPasswordFieldsProps {
  t: (key: TextKey<'unregisteredPasswordSettings'>) => string;
  /**
   * Has to reject when the password couldn't be set, because a resolved promise counts as success
   * here.
   */
  onSubmit: (values: { password: string }) => Promise<void>;
  /** Runs after the password is set and the success message is shown. */
  onDone?: () => void;
}

/** The form for an account's first password. */
export function FirstPasswordFields({ t, onSubmit, onDone }: FirstPasswordFieldsProps) {
  // Needed for a single text, the general message about invalid input, which is taken from the
  // e-mail settings' table.
  const { t: tEmail } = useTranslator('emailAddressSettings');
  const { user } = useCurrentUser();
  const { showError, showMessage } = useMessage();
  const form = useSchemaForm({
    schema: firstPasswordRules,
    defaultValues: { password: '' },
  });
  const { register, handleSubmit, formState } = form;
  // isJustSent disables the submit button after a submission, in addition to the loading state
  // that `busy` gives it during one.
  const { resetForm, isJustSent } = useResetAfterSubmit(form);

  // The order matters: if onSubmit rejects, the success message, the reset and onDone are all
  // skipped, and the error goes to the catch in the submit handler below, which adds the browser's
  // name to it.
  const [set, busy] = useAsyncAction(async (values: { password: string }) => {
    await onSubmit(values);
    showMessage(t('registerSuccess'));
    resetForm();
    onDone?.();
  });

  return (
    <FormContainer
      onSubmit={handleSubmit(
        (values) => set(values).catch((error: unknown) => showError(error, { browserName: getBrowserName() })),
        () => void showError(tEmail('error')),
      )}
    >
      <HiddenUsername email={user?.email} />
      <PasswordInputField t={t} autoComplete="new-password" error={formState.errors.password} {...register('password')} />
      <SubmitButton loading={busy} disabled={isJustSent}>
        {t('submit')}
      </SubmitButton>
    </FormContainer>
  );
}
