// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest';

vi.mock('../config/EnvironmentConfig', () => ({
  EnvironmentConfig: { intercomAppId: 'chatappi', appInfo: { android: {}, ios: {} } },
}));

/**
 * `q` holds the commands in order, each as an array of its name and arguments.
 */
const page = window as { Intercom?: { q: unknown[][] } };
const boot = ['boot', { app_id: 'chatappi', hide_default_launcher: true }];

/**
 * Acts as a reload: the module starts afresh and the widget is gone, but `localStorage` stays, so
 * that one page can leave something for the next.
 */
async function openPage() {
  vi.resetModules();
  Reflect.deleteProperty(page, 'Intercom');
  return import('./supportChat');
}

/** Opens a new page with the chat. `commands` are those queued for the widget's script. */
async function openChat({ arrives = true } = {}) {
  const chat = await openPage();
  chat.bootSupportChat();
  // Without this event the script counts as still on its way.
  if (arrives) document.querySelector('script')?.dispatchEvent(new Event('load'));
  // The queue itself and not a copy, so commands sent later show up in it too.
  return { chat, commands: page.Intercom?.q ?? [] };
}

beforeEach(() => localStorage.clear());

test('a conversation that outlived its account ends before the next one is shown', async () => {
  expect((await openChat()).commands).toEqual([boot]);
  // This page never opened the chat, so the ending has to wait for the next one that does.
  await (await openPage()).endSupportChat();

  // The old conversation is booted just to be shut down, and the usual boot follows.
  const ended = [['boot', { app_id: 'chatappi' }], ['shutdown'], boot];
  // Until the widget's script has loaded, the conversation hasn't ended.
  expect((await openChat({ arrives: false })).commands).toEqual(ended);
  const { chat, commands } = await openChat();
  expect(commands).toEqual(ended);
  await chat.endSupportChat();
  expect(commands.at(-1)).toEqual(['shutdown']);
  // This time the shutdown went to a loaded widget, so nothing is left to catch up on.
  expect((await openChat()).commands).toEqual([boot]);
});

test('a script that an ad blocker keeps out is no chat', async () => {
  const { chat } = await openChat({ arrives: false });
  document.querySelector('script')?.dispatchEvent(new Event('error'));
  expect(chat.isSupportChatLoaded()).toBe(false);
});

test('the user is named with the proof of who they are, if there is one', async () => {
  const { chat, commands } = await openChat();
  const user = { uid: 'fan', email: null, displayName: 'Mio', avatarUrl: null };
  const named = { avatar: null, user_id: 'fan', email: null, name: 'Mio' };
  chat.setSupportChatAuthUser(user, 'a.b.c');
  expect(commands.at(-1)).toEqual(['update', { ...named, intercom_user_jwt: 'a.b.c' }]);
  chat.setSupportChatAuthUser(user);
  // `toEqual` ignores keys whose value is undefined, so this holds whether the proof is left out
  // or undefined.
  expect(commands.at(-1)).toEqual(['update', named]);
});
