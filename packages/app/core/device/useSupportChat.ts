import { useEffect } from 'react';
import { useCurrentUser } from '../auth/useCurrentUser';
import { bootSupportChat, setSupportChatAuthUser, showSupportChat } from './supportChat';

/** Returns a function that opens the support chat for the signed-in user. */
export function useSupportChat() {
  const { user } = useCurrentUser();
  useEffect(bootSupportChat, []);

  return () => {
    setSupportChatAuthUser(user);
    showSupportChat();
  };
}
