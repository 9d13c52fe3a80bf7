/*
 * Runs both sign-up steps on one route. `step` starts at 0 with the form and becomes 1 once signUp
 * resolves, which swaps in the code template. The single useSignUp call sits above both, so the
 * accepted values outlive the swap and are there when the code is verified.
 */
import { useState } from 'react';
import { useMessage } from '~/core/messages/useMessage';
import { useHeadingFocus } from '~/core/router/useHeadingFocus';
import { SignUpCodeTemplate } from './SignUpCodeTemplate';
import { SignUpTemplate } from './SignUpTemplate';
import { type SignUpValues, useSignUp } from './useSignUp';

export function SignUpContainer() {
  const { state, actions } = useSignUp();
  const { showError } = useMessage();
  const [step, setStep] = useState(0);
  useHeadingFocus(step);

  // Errors end here and are not rethrown, so the form sees a resolved promise either way; only
  // `step` tells success from failure.
  async function onSubmitSignUp(values: SignUpValues) {
    try {
      await actions.signUp(values);
      setStep(1);
    } catch (error) {
      showError(error);
    }
  }

  if (step === 1) {
    return (
      <SignUpCodeTemplate state={state} onSubmitMailAuth={actions.verifyAccount} onResendAuthMail={actions.resendVerifyMail} />
    );
  }
  return (
    <SignUpTemplate
      state={state}
      onSubmitSignUp={onSubmitSignUp}
      onSignUpWithApple={actions.signUpWithApple}
      onSignUpWithTwitter={actions.signUpWithTwitter}
    />
  );
}
