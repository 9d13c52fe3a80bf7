import { useEffect } from 'react';
import { readUserClaims } from '~/core/auth/session';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { bootSupportChat, isSupportChatLoaded, setSupportChatAuthUser, showSupportChat } from '~/core/device/supportChat';
import { openExternalLink } from '~/core/links/useExternalLink';

/** Returns a function that opens the support chat for the signed-in user, or without a chat the company's contact page. */
export function useSupportChat() {
  const { user } = useCurrentUser();
  useEffect(bootSupportChat, []);

  return async () => {
    if (!isSupportChatLoaded()) return openExternalLink(EnvironmentConfig.contactPageUrl);
    // The claims that the screens know may be from before the back end has added the token.
    const claims = await readUserClaims().catch(() => null);
    setSupportChatAuthUser(user, claims?.supportChatToken);
    showSupportChat();
  };
}
