// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest';

vi.mock('../config/EnvironmentConfig', () => ({
  EnvironmentConfig: { intercomAppId: 'chatappi', appInfo: { android: {}, ios: {} } },
}));

const page = window as { Intercom?: { q: unknown[][] } };
const boot = ['boot', { app_id: 'chatappi' }];

async function openPage() {
  vi.resetModules();
  Reflect.deleteProperty(page, 'Intercom');
  return import('./supportChat');
}

/** Opens a new page with the chat. `told` are the commands queued for the widget's script. */
async function openChat({ arrives = true } = {}) {
  const chat = await openPage();
  chat.bootSupportChat();
  if (arrives) document.querySelector('script')?.dispatchEvent(new Event('load'));
  return { chat, told: page.Intercom?.q ?? [] };
}

beforeEach(() => localStorage.clear());

test('a conversation that outlived its account ends before the next one is shown', async () => {
  expect((await openChat()).told).toEqual([boot]);
  await (await openPage()).endSupportChat();

  const ended = [boot, ['shutdown'], boot];
  // Nothing has come of it as long as the widget's script didn't.
  expect((await openChat({ arrives: false })).told).toEqual(ended);
  const { chat, told } = await openChat();
  expect(told).toEqual(ended);
  await chat.endSupportChat();
  expect(told.at(-1)).toEqual(['shutdown']);
  expect((await openChat()).told).toEqual([boot]);
});
