/*
 * Signs in with email and password, then opens the page that the user wanted. Values that pass the
 * schema go to `onSubmitLogin`, which `useLogin` supplies; only when that succeeds is the target
 * chosen and opened. A failure skips the navigation and ends up as a message, so the form stays
 * for another try.
 */
import { Button, TextLink } from 'morvel-ui';
import { ownPassword } from '~/core/forms/passwords';
import { translateLabel } from '~/core/forms/translateLabel';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { validationPatterns } from '~/core/forms/validationPatterns';
import { ContentContainer } from '~/core/frame/ContentContainer';
import { FormContainer } from '~/core/frame/FormContainer';
import { useMessage } from '~/core/messages/useMessage';
import { safeRedirectTarget } from '~/core/router/redirectTarget';
import { homePath, useRouter } from '~/core/router/useRouter';
import { getRedirectAfterLogin } from '~/core/storage/deviceStorage';
import { useTranslator } from '~/locales/useTranslator';
import { EmailInputField } from '../shared/EmailInputField';
import { PasswordInputField } from '../shared/PasswordInputField';
import type { LoginValues } from './useLogin';

/**
 * `redirectUri` has been through `safeRedirectTarget` in `useLogin`, so it isn't checked again
 * here, unlike the stored target. `onSubmitLogin` must reject when the login fails, since
 * resolving means that the user is signed in.
 */
interface LoginEmailFormProps {
  redirectUri: string | null;
  onSubmitLogin: (values: LoginValues) => Promise<void>;
}

export function LoginEmailForm({ redirectUri, onSubmitLogin }: LoginEmailFormProps) {
  const { t } = useTranslator('login');
  const { router, routerPages } = useRouter();
  const { showError } = useMessage();
  const { register, handleSubmit, formState } = useSchemaForm<LoginValues>({
    schema: (joi) => ({
      email: joi.string().pattern(validationPatterns.email).label(translateLabel('login.email')),
      password: ownPassword(joi).label(translateLabel('login.password')),
    }),
    defaultValues: { email: '', password: '' },
  });

  // The login must come before the stored target is read, because for a tenant's artist it writes
  // that target. An artist who came without `redirectUri` thus lands on ConsoleDashboard. Others
  // go to `redirectUri`, else to the stored page, else to `homePath`.
  const [login, busy] = useAsyncAction(async (values: LoginValues) => {
    await onSubmitLogin(values);
    const target = redirectUri ?? safeRedirectTarget((await getRedirectAfterLogin()).value);
    // The route guard has already replaced the login page. A second history entry would make Back seem to do nothing.
    router.returnTo(target ?? homePath);
  });

  // Too many wrong passwords lock the account for a while, and a new one unlocks it at once.
  const showLoginError = (error: { code?: string }) =>
    showError(error.code === 'auth/too-many-requests' ? t('tooManyTries') : error);

  // `login` rethrows nothing past this point: the catch turns the rejection into a message.
  return (
    <FormContainer onSubmit={handleSubmit((values) => login(values).catch(showLoginError))}>
      <ContentContainer>
        <EmailInputField t={t} error={formState.errors.email} {...register('email')} />
      </ContentContainer>
      <ContentContainer>
        <PasswordInputField t={t} autoComplete="current-password" error={formState.errors.password} {...register('password')} />
      </ContentContainer>
      <ContentContainer sx={{ mt: -4, textAlign: 'right' }}>
        <TextLink variant="caption" href={routerPages.PasswordResetSend}>
          {t('forForgetPassword')}
        </TextLink>
      </ContentContainer>
      <ContentContainer sx={{ textAlign: 'center', py: 7 }}>
        <Button type="submit" size="large" loading={busy} sx={{ width: 244 }}>
          {t('submit')}
        </Button>
      </ContentContainer>
    </FormContainer>
  );
}
