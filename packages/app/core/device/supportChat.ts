import { EnvironmentConfig } from '../config/EnvironmentConfig';

type Command = [command: string, ...values: unknown[]];

interface Widget {
  (...command: Command): void;
  /** Commands that wait for the widget's script. */
  q?: Command[];
}

interface ChatPage {
  Intercom?: Widget;
  intercomSettings?: object;
}

interface SupportChatUser {
  avatar?: string | null;
  user_id?: string;
  email?: string | null;
  name?: string | null;
  createdAt?: number;
  artist?: boolean;
}

/** The signed-in user's data that the chat gets. */
interface SignedInUser {
  uid: string;
  email: string | null;
  displayName: string;
  avatarUrl: string | null;
}

const { intercomAppId, appInfo } = EnvironmentConfig;
const scriptAddress = 'https://widget.intercom.io/widget/';
const page = window as ChatPage;

/** Sends a command to the chat widget; does nothing on a page without one. */
const sendCommand: Widget = (...command) => page.Intercom?.(...command);

const unendedKey = 'unendedSupportChat';
let isWidgetLoaded = false;

/**
 * Ends the conversation at sign-out: a cookie keeps it for a week, and the next user could read it. Only the widget can do that;
 * if it hasn't loaded, `bootSupportChat` does it next time.
 */
export async function endSupportChat() {
  sendCommand('shutdown');
  if (intercomAppId && !isWidgetLoaded) localStorage.setItem(unendedKey, 'yes');
}

function hasUnendedChat() {
  try {
    return localStorage.getItem(unendedKey) !== null;
  } catch {
    return false; // without storage there is no cookie either
  }
}

/** Loads the chat widget, for screens that offer it. Without an app id there is no chat. */
export function bootSupportChat() {
  if (!intercomAppId) return;
  if (page.Intercom) {
    sendCommand('reattach_activator');
    sendCommand('update', page.intercomSettings);
  } else {
    const queue: Command[] = [];
    page.Intercom = Object.assign((...command: Command) => void queue.push(command), { q: queue });
    const script = document.createElement('script');
    script.async = true;
    script.src = scriptAddress + intercomAppId;
    script.onload = () => {
      isWidgetLoaded = true;
      // The queued "shutdown" has ended it by now.
      if (hasUnendedChat()) localStorage.removeItem(unendedKey);
    };
    // An ad blocker keeps it out, say: there is no chat then, and the next page that offers it tries again.
    script.onerror = () => delete page.Intercom;
    document.head.prepend(script);
    if (hasUnendedChat()) {
      // "shutdown" only works after "boot".
      sendCommand('boot', { app_id: intercomAppId });
      sendCommand('shutdown');
    }
  }
  console.log('initialize intercom');
  // Its own button would cover others. "お問い合わせ" opens the chat.
  sendCommand('boot', { app_id: intercomAppId, hide_default_launcher: true });
}

export const isSupportChatLoaded = () => page.Intercom !== undefined;

export const updateSupportChat = () => sendCommand('update');

export const trackSupportChatEvent = (event: string, metadata?: object) => sendCommand('trackEvent', event, metadata);

export const setSupportChatUser = (user: SupportChatUser) =>
  sendCommand('update', { ...user, bundle_id: appInfo.android.bundleId || appInfo.ios.bundleId });

/** `token` proves who the user is. Without it, the chat takes them for an unknown visitor. */
export function setSupportChatAuthUser(user?: SignedInUser | null, token?: string) {
  if (!user) return;
  const proof = token && { intercom_user_jwt: token };
  sendCommand('update', { avatar: user.avatarUrl, user_id: user.uid, email: user.email, name: user.displayName, ...proof });
}

export const showSupportChat = () => sendCommand('show');
