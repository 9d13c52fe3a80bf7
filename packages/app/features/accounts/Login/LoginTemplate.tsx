import { Divider } from 'morvel-ui';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { MainContainer } from '~/core/frame/MainContainer';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { useRouter } from '~/core/router/useRouter';
import type { ViewProps } from '~/core/screen/createContainerHook';
import { LoadingBackdrop } from '~/core/widgets/LoadingBackdrop';
import { useTranslator } from '~/locales/useTranslator';
import { hasSocialLogin, SocialLoginButtons } from '../shared/SocialLoginButtons';
import { LoginEmailForm } from './LoginEmailForm';
import type { useLogin } from './useLogin';

export function LoginTemplate({ state, onLoginWithEmail, onLoginWithApple, onLoginWithTwitter }: ViewProps<typeof useLogin>) {
  const { t } = useTranslator('login');
  const { routerNames, routerPages } = useRouter();

  return (
    <SafeAreaContainer>
      <MainContainer>
        <BaseLayout margin isFullScreen header={{ title: t('title'), back: true, defaultBackPage: routerPages.Top }}>
          <PageMeta title={routerNames.Login} />
          {hasSocialLogin && (
            <>
              <SocialLoginButtons onLoginWithApple={onLoginWithApple} onLoginWithTwitter={onLoginWithTwitter} />
              <Divider sx={{ mb: 6, typography: 'caption', color: 'text.hint' }}>{t('or')}</Divider>
            </>
          )}
          <LoginEmailForm redirectUri={state.redirectUri} onSubmitLogin={onLoginWithEmail} />
        </BaseLayout>
        <LoadingBackdrop open={state.loading} />
      </MainContainer>
    </SafeAreaContainer>
  );
}
