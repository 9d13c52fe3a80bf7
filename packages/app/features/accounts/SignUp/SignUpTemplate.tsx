/*
 * Lays out the first sign-up step: social buttons, the e-mail form and a link for artists. The
 * tenant switches decide whether the social and artist parts appear, while the form is there in
 * either case. The e-mail form leads on to the code step, whereas the social callbacks finish the
 * sign-up and navigate inside useSignUp.
 */
import { Divider, TextLink } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { tenantSwitches } from '~/core/config/tenantSwitches';
import { ContentContainer } from '~/core/frame/ContentContainer';
import { PageFrame } from '~/core/frame/PageFrame';
import { withRedirect } from '~/core/router/redirectTarget';
import { useRouter } from '~/core/router/useRouter';
import { LoadingBackdrop } from '~/core/widgets/LoadingBackdrop';
import { useTranslator } from '~/locales/useTranslator';
import { SocialLoginButtons } from '../shared/SocialLoginButtons';
import { SignUpForm } from './SignUpForm';
import type { SignUpValues, useSignUp } from './useSignUp';

const { modules } = EnvironmentConfig;

interface SignUpTemplateProps {
  /**
   * Derived from the hook, so a renamed or removed state field shows up here as a type error.
   */
  state: ReturnType<typeof useSignUp>['state'];
  onSubmitSignUp: (values: SignUpValues) => Promise<void>;
  onSignUpWithApple: () => void;
  onSignUpWithTwitter: () => void;
}

export function SignUpTemplate({ state, onSubmitSignUp, onSignUpWithApple, onSignUpWithTwitter }: SignUpTemplateProps) {
  const { t } = useTranslator('signUp');
  const { routerPages } = useRouter();
  // Leaves without an account: to the tutorial where that module is on, otherwise to the global
  // home. The redirect target is not carried along.
  const skip = (
    <TextLink
      variant="subtitle1"
      sx={{ whiteSpace: 'nowrap' }}
      href={modules.tutorial ? routerPages.Tutorial : routerPages.GlobalHome}
    >
      {t('skip')}
    </TextLink>
  );

  // The divider shares the social buttons' condition, so "or" does not stand above a lone form.
  // The backdrop follows state.loading, which covers social sign-up only; the e-mail form shows
  // progress on its own button.
  return (
    <PageFrame
      page="SignUp"
      margin
      header={{ title: t('title'), defaultBackPage: withRedirect(routerPages.Top, state.redirectUri), right: skip }}
    >
      {tenantSwitches.socialAccounts && (
        <>
          <SocialLoginButtons onLoginWithApple={onSignUpWithApple} onLoginWithTwitter={onSignUpWithTwitter} />
          <Divider sx={{ mb: 6, typography: 'caption', color: 'text.hint' }}>{t('or')}</Divider>
        </>
      )}
      <SignUpForm onSubmitSignUp={onSubmitSignUp} />
      {tenantSwitches.artistsSignUp && (
        <ContentContainer sx={{ textAlign: 'center', pb: 7 }}>
          <TextLink variant="subtitle1" href={routerPages.SignUpArtist}>
            {t('textToRegisterArtist')}
          </TextLink>
        </ContentContainer>
      )}
      <LoadingBackdrop open={state.loading} />
    </PageFrame>
  );
}
