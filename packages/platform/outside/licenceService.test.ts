/*
 * Checks over HTTP who receives the key of an encrypted video. Each case signs in through the
 * identity service of a platform started for this file, then asks for the licence with the token
 * it got.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startForTest } from '../testing/startForTest.ts';

let platform: Awaited<ReturnType<typeof startForTest>>;
beforeAll(async () => {
  platform = await startForTest();
});
afterAll(() => platform.close());

const post = (path: string, body: object, headers = {}) =>
  fetch(platform.url + path, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', ...headers },
    body: JSON.stringify(body),
  });

/**
 * A null account is a guest, whose token is the text "null"; it carries no valid signature and so
 * opens no session.
 */
async function requestLicence(account: string | null, kid: string) {
  const signIn = '/identitytoolkit.googleapis.com/v1/accounts:signInWithPassword';
  const login = { email: `${account}@example.com`, password: 'demo-password-1' };
  const { idToken } = account ? await (await post(signIn, login)).json() : { idToken: 'null' };
  return post('/functions/drm/clearkey', { kids: [kid], type: 'temporary' }, { Authorization: `Bearer ${idToken}` });
}

const video = 'bGlyZWwtZmlsbS0wMDAwMQ';

// A missing session gives 401, a session without a right to the file 403; an unknown key is
// answered like somebody else's.
test.each([
  ['its owner', 'rich', video, 200],
  ['its artist', 'artist', video, 200],
  ['an owner of a wallpaper made of it', 'edge', video, 200],
  ['another fan', 'other', video, 403],
  ['a guest', null, video, 401],
  ['an owner who requests an unknown key', 'rich', 'AAAA', 403],
])("the video's licence for %s", async (_, account, kid, status) => {
  const answer = await requestLicence(account, kid);
  expect(answer.status).toBe(status);
  if (status === 200)
    expect(await answer.json()).toEqual({ keys: [{ kty: 'oct', kid, k: 'PxyaUuB7TWih9cIwm-R9Fg' }], type: 'temporary' });
});
