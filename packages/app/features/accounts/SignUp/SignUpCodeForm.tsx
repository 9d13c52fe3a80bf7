/*
 * Adapts the shared CodeForm to the second sign-up step: the entered code goes up through
 * onSubmitMailAuth, and once that resolves the user leaves the sign-up screens.
 */
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { translateLabel } from '~/core/forms/translateLabel';
import { artistHomePath, useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import { CodeForm } from '../shared/CodeForm';

const { modules } = EnvironmentConfig;

interface SignUpCodeFormProps {
  /**
   * Follows the repeated mailing of a code, not the check of the entered one: useSignUp fills it
   * from `resending`.
   */
  verifyEmailSending: boolean;
  onSubmitMailAuth: (values: { code: string }) => Promise<string | null>;
  onResendAuthMail: () => void;
}

export function SignUpCodeForm({ verifyEmailSending, onSubmitMailAuth, onResendAuthMail }: SignUpCodeFormProps) {
  const { t } = useTranslator('mailAuth');
  const { router, routerPages } = useRouter();

  async function verify(values: { code: string }) {
    // A rejection skips the navigation below and passes on to CodeForm, so the user stays on this
    // step.
    const returnPath = await onSubmitMailAuth(values);
    router.returnTo(modules.tutorial ? routerPages.Tutorial : (returnPath ?? artistHomePath));
  }

  return (
    <CodeForm
      label={translateLabel('signUp.code')}
      placeholder={t('codePlaceholder')}
      sending={verifyEmailSending}
      onSubmit={verify}
      onResend={onResendAuthMail}
    />
  );
}
