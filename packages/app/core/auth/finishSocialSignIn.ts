/*
 * Completes a social sign-in after the page has come back from the provider: reads the result,
 * saves a new account's profile, then hands on the Twitter token.
 */
import { lazyMutate } from '~/data/client/lazyClient';
import { errorText } from '../messages/errorText';
import { messageRef } from '../messages/messageRef';
import { keepTwitterToken } from './keepTwitterToken';
import { readRedirectResult } from './readRedirectResult';
import { announceNewAccount } from './socialSignIn';
import { UpdateProfileDocument } from './UpdateProfile.generated';

const showError = (refusal: unknown) => void messageRef.current?.showMessage(errorText(refusal), 'error');

/** Finishes a social sign-in by redirect: saves the provider's profile and its token. */
export async function finishSocialSignIn() {
  // A failed read is shown and becomes undefined, so it ends below like a start without a
  // redirect.
  const result = await readRedirectResult().catch(showError);
  if (!result) return;
  try {
    if (result.additionalUserInfo) {
      announceNewAccount(true);
      const { profileUrl, ...profile } = result.additionalUserInfo;
      await lazyMutate(UpdateProfileDocument, { inputs: { ...profile, avatarPath: profileUrl } });
    }
  } finally {
    // Runs even if saving the profile fails; that error still reaches the caller. Apple's
    // credential is null.
    if (result.credential) keepTwitterToken(result);
  }
}
