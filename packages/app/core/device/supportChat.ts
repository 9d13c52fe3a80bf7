import type { AuthUser } from '../auth/types';

type Widget = (command: string, data?: Record<string, unknown>) => void;

/** Nothing happens while the page has no chat widget. */
const tellWidget: Widget = (command, data) => (window as { Intercom?: Widget }).Intercom?.(command, data);

export function setSupportChatAuthUser(user?: AuthUser | null) {
  if (!user) return;
  tellWidget('update', { avatar: user.avatarUrl, user_id: user.uid, email: user.email, name: user.displayName });
}

export const showSupportChat = () => tellWidget('show');
