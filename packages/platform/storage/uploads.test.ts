/*
 * Drives uploads through the real Firebase SDK against a local platform, and checks `readRange` on
 * its own. The long test is one sequence: files are accepted, others are refused, the person signs
 * out, and a mutation finally uses the first file. Its steps share the session and the stored
 * files, so their order matters.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { initializeApp } from 'firebase/app';
import { connectAuthEmulator, initializeAuth, inMemoryPersistence, signInWithEmailAndPassword, signOut } from 'firebase/auth';
import { connectStorageEmulator, getDownloadURL, getStorage, ref, uploadBytes, uploadBytesResumable } from 'firebase/storage';
import { afterAll, beforeAll, expect, test } from 'vitest';
import settings from '../settings.json' with { type: 'json' };
import { startForTest } from '../testing/startForTest.ts';
import { readRange } from './sendFile.ts';

let platform: Awaited<ReturnType<typeof startForTest>>;
beforeAll(async () => {
  platform = await startForTest();
});
afterAll(() => platform.close());

test('takes files from signed-in people, whole and in parts', async () => {
  const app = initializeApp(settings.firebase);
  const auth = initializeAuth(app, { persistence: inMemoryPersistence });
  connectAuthEmulator(auth, platform.url, { disableWarnings: true });
  const storage = getStorage(app);
  const { hostname, port } = new URL(platform.url);
  connectStorageEmulator(storage, hostname, Number(port));
  const image = { contentType: 'image/jpeg' };
  const bytes = crypto.getRandomValues(new Uint8Array(65_000));

  await signInWithEmailAndPassword(auth, 'rich@example.com', 'demo-password-1');
  // The leading slash is dropped, so the mutation below can name this file "tmp/1.jpg".
  const small = await uploadBytes(ref(storage, '/tmp/1.jpg'), bytes, image);
  expect(small.ref.fullPath).toBe('tmp/1.jpg');
  const large = new Uint8Array(900_000).fill(7);
  // Random bytes near the end of a uniform file show that the parts were joined at the right
  // offset; a shift among the sevens alone would go unnoticed.
  large.set(bytes, 800_000);
  const { ref: stored } = await uploadBytesResumable(ref(storage, 'tmp/2.jpg'), large, image);
  // Both ends of a range are included: 864999 - 800000 + 1 = 65,000 bytes, the length of `bytes`.
  const answer = await fetch(await getDownloadURL(stored), { headers: { Range: 'bytes=800000-864999' } });
  expect(answer.status).toBe(206);
  expect(new Uint8Array(await answer.arrayBuffer())).toEqual(bytes);

  // Only Safari shows HEIC photos, and other browsers call them JPEGs.
  const photo = readFileSync(join(import.meta.dirname, '../testing/photo.heic'));
  // Neither the name nor the declared type hints at HEIC, so only the content can trigger the
  // conversion.
  const sent = await uploadBytesResumable(ref(storage, 'tmp/6'), photo, image);
  const shown = await fetch(await getDownloadURL(sent.ref));
  expect(shown.headers.get('content-type')).toBe('image/jpeg');
  // A JPEG starts with these three bytes, so this checks the content and not just the header.
  expect(new Uint8Array(await shown.arrayBuffer()).slice(0, 3)).toEqual(new Uint8Array([0xff, 0xd8, 0xff]));

  // A bucket other than the one in the settings is answered with 404, even for a valid path and
  // type.
  const elsewhere = getStorage(app, 'gs://velmiranoste-local.appspot.com');
  connectStorageEmulator(elsewhere, hostname, Number(port));
  await expect(uploadBytes(ref(elsewhere, 'tmp/1.jpg'), bytes, image)).rejects.toMatchObject({ status_: 404 });

  const refused = { code: 'storage/unauthorized' };
  await expect(uploadBytes(ref(storage, 'apps/1.jpg'), bytes, image)).rejects.toMatchObject(refused);
  await expect(uploadBytes(ref(storage, 'tmp/3.html'), bytes, { contentType: 'text/html' })).rejects.toMatchObject(refused);
  // One byte above the limit for images. The announced size is enough for a refusal, before any
  // part is sent.
  const tooLarge = new Uint8Array(10 * 1024 * 1024 + 1);
  await expect(uploadBytesResumable(ref(storage, 'tmp/4.jpg'), tooLarge, image)).rejects.toMatchObject(refused);
  await signOut(auth);
  await expect(uploadBytes(ref(storage, 'tmp/5.jpg'), bytes, image)).rejects.toMatchObject({ code: 'storage/unauthenticated' });

  const update = 'mutation ($inputs: UpdateProfileInput!) { updateUserProfile(inputs: $inputs) { avatar { uri } } }';
  const inputs = { avatarPath: 'tmp/1.jpg' };
  // The file exists, but belongs to "rich", so another account can't use it as its avatar.
  await expect((await platform.signIn('other'))(update, { inputs })).rejects.toMatchObject({
    extensions: { exception: { details: [{ path: ['avatarPath'] }] } },
  });
  const { updateUserProfile } = await (await platform.signIn('rich'))(update, { inputs });
  // The permanent URL works without a token or sign-in, unlike the upload's own address.
  const avatar = await fetch(updateUserProfile.avatar.uri);
  expect(avatar.headers.get('content-type')).toBe('image/jpeg');
});

// With ten bytes, "-3" means the last three, from 10 - 3 = 7 to 9. "-0" would start at 10, beyond
// the last byte, hence "none". A header in another unit is ignored and gives the whole file.
test.each([
  [undefined, 'all'],
  ['bytes=0-0', [0, 0]],
  ['bytes=4-', [4, 9]],
  ['bytes=-3', [7, 9]],
  ['bytes=5-99', [5, 9]],
  ['bytes=10-', 'none'],
  ['bytes=-0', 'none'],
  ['items=1-2', 'all'],
])('%s of ten bytes is %j', (header, range) => {
  expect(readRange(header, 10)).toEqual(range);
});
