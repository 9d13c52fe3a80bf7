/*
 * Lays out the second sign-up step: a note with the address that the code was mailed to, above the
 * form that takes the code. State comes from useSignUp by way of SignUpContainer, and the
 * callbacks pass through to SignUpCodeForm untouched.
 */
import { BaseLayout } from '~/core/frame/BaseLayout';
import { MainContainer } from '~/core/frame/MainContainer';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { withRedirect } from '~/core/router/redirectTarget';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import { CodeMailNote } from '../shared/CodeMailNote';
import { SignUpCodeForm } from './SignUpCodeForm';
import type { useSignUp } from './useSignUp';

interface SignUpCodeTemplateProps {
  state: ReturnType<typeof useSignUp>['state'];
  onSubmitMailAuth: (values: { code: string }) => Promise<string | null>;
  onResendAuthMail: () => void;
}

/**
 * `actions` gathers what is left after `state`, so a prop added to the interface also reaches
 * SignUpCodeForm through the spread.
 */
export function SignUpCodeTemplate({ state, ...actions }: SignUpCodeTemplateProps) {
  const { t } = useTranslator('mailAuth');
  const { routerPages } = useRouter();
  return (
    <SafeAreaContainer>
      <MainContainer>
        <BaseLayout
          margin
          isFullScreen
          header={{ title: t('title'), back: true, defaultBackPage: withRedirect(routerPages.Top, state.redirectUri) }}
        >
          <CodeMailNote email={state.email}>{t('description')}</CodeMailNote>
          <SignUpCodeForm verifyEmailSending={state.verifyEmailSending} {...actions} />
        </BaseLayout>
      </MainContainer>
    </SafeAreaContainer>
  );
}
