import { useEffect } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { bootSupportChat, isSupportChatLoaded, setSupportChatAuthUser, showSupportChat } from '~/core/device/supportChat';
import { openExternalLink } from '~/core/links/useExternalLink';

/** Returns a function that opens the support chat for the signed-in user, or without a chat the company's contact page. */
export function useSupportChat() {
  const { user } = useCurrentUser();
  useEffect(bootSupportChat, []);

  return () => {
    if (!isSupportChatLoaded()) return openExternalLink(EnvironmentConfig.contactPageUrl);
    setSupportChatAuthUser(user);
    showSupportChat();
  };
}
