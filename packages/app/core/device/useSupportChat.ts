import { useEffect } from 'react';
import { useCurrentUser } from '../auth/useCurrentUser';
import { bootSupportChat, setSupportChatAuthUser, showSupportChat } from './supportChat';

/** For screens that offer the chat. Gives what opens it, as the signed-in user. */
export function useSupportChat() {
  const { user } = useCurrentUser();
  useEffect(bootSupportChat, []);

  return () => {
    setSupportChatAuthUser(user);
    showSupportChat();
  };
}
