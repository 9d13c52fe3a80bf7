/*
 * Collects the fan's name, e-mail address and password for the first sign-up step. Input is
 * checked against the joi schema, then goes through useAsyncAction to onSubmitSignUp, with `busy`
 * driving the button's loading state. On mount the form is refilled from device storage, except
 * for the password.
 */
import { Button, TextInputField } from 'morvel-ui';
import { useEffect } from 'react';
import { notBlank } from '~/core/forms/notBlank';
import { newPassword } from '~/core/forms/passwords';
import { translateLabel } from '~/core/forms/translateLabel';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { validationPatterns } from '~/core/forms/validationPatterns';
import { ContentContainer } from '~/core/frame/ContentContainer';
import { FormContainer } from '~/core/frame/FormContainer';
import { getInputSignUp } from '~/core/storage/deviceStorage';
import { useTranslator } from '~/locales/useTranslator';
import { EmailInputField } from '../shared/EmailInputField';
import { PasswordInputField } from '../shared/PasswordInputField';
import type { SignUpValues } from './useSignUp';

export function SignUpForm({ onSubmitSignUp }: { onSubmitSignUp: (values: SignUpValues) => Promise<void> }) {
  const { t } = useTranslator('signUp');
  const { register, handleSubmit, formState, reset } = useSchemaForm<SignUpValues>({
    // A display name of 50 characters passes max and one of 51 fails; notBlank is checked in
    // addition. The labels replace the raw field keys in joi's messages.
    schema: (joi) => ({
      displayName: joi.string().max(50).custom(notBlank).label(translateLabel('signUp.displayName')),
      email: joi.string().pattern(validationPatterns.email).label(translateLabel('signUp.email')),
      password: newPassword(joi).label(translateLabel('signUp.password')),
    }),
    defaultValues: { displayName: '', email: '', password: '' },
  });
  const { errors } = formState;
  const [submit, busy] = useAsyncAction(onSubmitSignUp);

  // `void` keeps the promise from being returned, since React takes an effect's return value for a
  // cleanup function. With nothing stored, the empty defaults stay. The password is set after the
  // spread, so that field ends up empty whatever the stored input holds. Refilling the address
  // matters beyond comfort: after a reload, signUp compares it with the same stored input and
  // mails no second code if it is unchanged.
  useEffect(() => void getInputSignUp().then((input) => input && reset({ ...input, password: '' })), [reset]);

  return (
    <FormContainer onSubmit={handleSubmit(submit)}>
      <ContentContainer>
        <TextInputField t={t} type="text" autoComplete="nickname" error={errors.displayName} {...register('displayName')} />
      </ContentContainer>
      <ContentContainer>
        <EmailInputField t={t} error={errors.email} {...register('email')} />
      </ContentContainer>
      <ContentContainer>
        <PasswordInputField t={t} autoComplete="new-password" error={errors.password} {...register('password')} />
      </ContentContainer>
      <ContentContainer sx={{ textAlign: 'center', py: 5 }}>
        <Button type="submit" size="large" loading={busy} sx={{ width: 244 }}>
          {t('submit')}
        </Button>
      </ContentContainer>
    </FormContainer>
  );
}
