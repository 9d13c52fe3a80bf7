/*
 * Checks the storage paths and content types that uploads get from a file's type and name. Only a
 * path's suffix can be foretold, as the name before it is random.
 */
import { expect, test } from 'vitest';
import { contentTypeOf, uploadPath } from './uploadTarget';

const file = (type: string) => new Blob([], { type });

test.each([
  ['a photo with its extension', 'jpeg', true, '.jpg'],
  ['another kind of photo', 'png', true, '.png'],
  ['a photo without', 'jpeg', false, ''],
  ['a crop', 'image/jpeg', true, '.jpg'],
  ['a song', 'audio/wav', true, '.wav'],
  ['a film', 'video/mp4', true, '.mp4'],
  ['a file whose extension nobody knows', 'made/up', true, '.'],
])('%s goes to "/tmp/"', (_, type, keepsExtension, suffix) => {
  // 32 hex digits and 4 hyphens make the 36 characters of a UUID.
  expect(uploadPath(file(type), keepsExtension)).toMatch(new RegExp(`^/tmp/[\\da-f-]{36}${suffix.replace('.', '\\.')}$`));
});

// `.exe` doesn't belong to `audio/mpeg`, so the type's first extension takes its place.
test.each([
  ['song.mp3', 'audio/mpeg', '.mp3'],
  ['song.exe', 'audio/mpeg', '.mpga'],
])('the file "%s" of type %s keeps "%s"', (name, type, suffix) => {
  expect(uploadPath(new File([], name, { type }), true).endsWith(suffix)).toBe(true);
});

test.each([
  ['jpeg', 'image/jpeg'],
  ['heic', 'image/heic'],
  // A full MIME type needs no correction.
  ['image/jpeg', undefined],
  ['video/mp4', undefined],
])('%s is sent as %s', (type, expected) => {
  expect(contentTypeOf(file(type))).toBe(expected);
});
