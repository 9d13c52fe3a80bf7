/*
 * Lays out the login screen: social buttons where the tenant has them, the email form, and a link
 * to sign up. Social logins run wholly in the hook, while the email form navigates by itself after
 * `onLoginWithEmail`.
 */
import { Divider, TextLink } from 'morvel-ui';
import { tenantSwitches } from '~/core/config/tenantSwitches';
import { ContentContainer } from '~/core/frame/ContentContainer';
import { PageFrame } from '~/core/frame/PageFrame';
import { withRedirect } from '~/core/router/redirectTarget';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { LoadingBackdrop } from '~/core/widgets/LoadingBackdrop';
import { useTranslator } from '~/locales/useTranslator';
import { SocialLoginButtons } from '../shared/SocialLoginButtons';
import { LoginEmailForm } from './LoginEmailForm';
import { useLogin } from './useLogin';

/**
 * The links back to Top and on to SignUp both carry `redirectUri`, so a guest who takes a detour
 * keeps the wanted page. The backdrop follows `state.loading`, which covers social logins alone;
 * the email form shows progress on its own button.
 */
export function LoginTemplate({ state, onLoginWithEmail, onLoginWithApple, onLoginWithTwitter }: ViewProps<typeof useLogin>) {
  const { t } = useTranslator(['login', 'top']);
  const { routerPages } = useRouter();

  return (
    <PageFrame
      page="Login"
      margin
      header={{ title: t('title'), defaultBackPage: withRedirect(routerPages.Top, state.redirectUri) }}
    >
      {tenantSwitches.socialAccounts && (
        <>
          <SocialLoginButtons onLoginWithApple={onLoginWithApple} onLoginWithTwitter={onLoginWithTwitter} />
          <Divider sx={{ mb: 6, typography: 'caption', color: 'text.hint' }}>{t('or')}</Divider>
        </>
      )}
      <LoginEmailForm redirectUri={state.redirectUri} onSubmitLogin={onLoginWithEmail} />
      <ContentContainer sx={{ textAlign: 'center', pb: 7 }}>
        <TextLink variant="subtitle1" href={withRedirect(routerPages.SignUp, state.redirectUri)}>
          {t('signUp', { ns: 'top' })}
        </TextLink>
      </ContentContainer>
      <LoadingBackdrop open={state.loading} />
    </PageFrame>
  );
}

/**
 * The hook's action names must match the template's props, as `ViewProps` derives them from
 * `useLogin`.
 */
export const Login = createContainer(useLogin, LoginTemplate);
