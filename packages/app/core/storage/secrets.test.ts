// @vitest-environment jsdom
import { expect, test, vi } from 'vitest';
import { getSecret, removeSecret, setSecret } from './secrets';

// On "web" the secret would stay in a `Map`; "ios" sends all three calls through the module of the
// keychain plug-in.
vi.mock('../device/platform', () => ({ getPlatform: () => 'ios' }));

test('a phone keeps a secret until it is removed', async () => {
  await setSecret('credential', 'token');
  expect(await getSecret('credential')).toBe('token');
  await removeSecret('credential');
  expect(await getSecret('credential')).toBeNull();
});
