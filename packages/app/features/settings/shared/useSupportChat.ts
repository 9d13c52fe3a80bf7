import { useEffect } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { bootSupportChat, setSupportChatAuthUser, showSupportChat } from '~/core/device/supportChat';

/** Returns a function that opens the support chat for the signed-in user. */
export function useSupportChat() {
  const { user } = useCurrentUser();
  useEffect(bootSupportChat, []);

  return () => {
    setSupportChatAuthUser(user);
    showSupportChat();
  };
}
