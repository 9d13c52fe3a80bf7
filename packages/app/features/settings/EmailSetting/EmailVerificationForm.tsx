/*
 * Asks for an e-mail address alone and passes it to the caller's onSubmit once it matches the
 * address pattern. It shares its texts and its pattern with EmailChangeForm but has no password
 * field, so onSubmit receives just { email }.
 */
import Typography from '@mui/material/Typography';
import { SubmitButton } from '~/core/forms/SubmitButton';
import { translateLabel } from '~/core/forms/translateLabel';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { validationPatterns } from '~/core/forms/validationPatterns';
import { FormContainer } from '~/core/frame/FormContainer';
import { useMessage } from '~/core/messages/useMessage';
import { EmailInputField } from '~/features/accounts/shared/EmailInputField';
import { useTranslator } from '~/locales/useTranslator';

export function EmailVerificationForm({ onSubmit }: { onSubmit: (values: { email: string }) => Promise<void> }) {
  const { t } = useTranslator('emailAddressSettings');
  const { showError } = useMessage();
  const { register, handleSubmit, formState } = useSchemaForm({
    // The default '' fails this rule, since joi.string() refuses an empty string, so an untouched
    // form ends in the general error message and onSubmit isn't called.
    schema: (joi) => ({
      email: joi.string().pattern(validationPatterns.email).label(translateLabel('emailAddressSettings.email')),
    }),
    defaultValues: { email: '' },
  });
  // `busy` puts the submit button in its loading state while the promise from onSubmit is pending.
  const [send, busy] = useAsyncAction(onSubmit);

  return (
    <FormContainer onSubmit={handleSubmit(send, () => void showError(t('error')))}>
      <EmailInputField t={t} autoComplete="email" error={formState.errors.email} {...register('email')} />
      <Typography variant="body2">{t('confirm')}</Typography>
      <SubmitButton loading={busy}>{t('submit')}</SubmitButton>
    </FormContainer>
  );
}
