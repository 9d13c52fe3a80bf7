import { expect, test } from 'vitest';
import { contentTypeOf, uploadPath } from './uploadTarget';

const file = (mimeType: string) => ({ data: '', mimeType, size: 0, name: 'song' });
const photo = (type: string) => new Blob([], { type });

test.each([
  ['a photo with its extension', photo('jpeg'), true, '.jpg'],
  ['another kind of photo', photo('png'), true, '.png'],
  ['a photo without', photo('jpeg'), false, ''],
  ['a song', file('audio/wav'), true, '.wav'],
  ['a file whose extension nobody knows', file('made/up'), true, '.'],
])('%s goes to "/tmp/"', (_, picked, keepsExtension, suffix) => {
  expect(uploadPath('fan-1', picked, keepsExtension)).toMatch(new RegExp(`^/tmp/\\d{1,10}${suffix.replace('.', '\\.')}$`));
});

test.each([
  ['jpeg', 'image/jpeg'],
  ['heic', 'image/heic'],
  ['image/jpeg', undefined], // a crop, which says it itself
])('%s is sent as %s', (type, expected) => {
  expect(contentTypeOf(photo(type))).toBe(expected);
});
