/*
 * Runs `getPostLayout` over a table of posts and card options. Each row merges a resource type, a
 * set of files and an access state into a post, then names the expected media, cover, text limit
 * and tap target.
 */
import { expect, test } from 'vitest';
import { getPostLayout } from './postLayout';

const files = { resource: { uri: '/file', videoId: null }, resources: [] };
const photos = { resource: null, resources: [{ uri: '/one' }, { uri: '/other' }] };
const none = { resource: null, resources: [] };

/**
 * Of 356 px, media, header and actions take 160, 60 and 56, which leaves 80 for text. A text post
 * has no media and keeps 240, or 208 with the notice of 32.
 */
const list = { clickable: true, height: 356 };
/**
 * Without a height the computed room is negative, so only the number of lines is limited.
 */
const feed = { clickable: true };
const detail = { clickable: false, fullContent: true };
const open = { isAccessible: true, status: 'published' } as const;
const locked = { ...open, isAccessible: false };
const scheduled = { ...open, status: 'scheduled' } as const;

test.each([
  ['image', photos, open, list, 'picture', false, '3 lines in 80', 'detail'],
  ['image', photos, open, feed, 'picture', false, '3 lines', 'detail'],
  ['image', photos, open, detail, 'pictures', false, 'all', null],
  ['image', photos, locked, list, 'picture', true, 'all', 'memberInfo'],
  ['image', photos, locked, detail, 'pictures', false, 'all', null],
  ['image', files, open, detail, 'picture', false, 'all', null],
  ['image', files, locked, detail, 'picture', true, 'all', null],
  ['image', none, open, list, null, false, '3 lines in 80', 'detail'],
  ['video', files, open, list, 'video', false, '3 lines in 80', 'detail'],
  ['video', files, locked, detail, 'video', true, 'all', null],
  ['video', none, locked, list, null, false, 'all', 'memberInfo'],
  ['sound', files, scheduled, list, 'sound', false, '2 lines in 48', 'detail'],
  ['text', none, open, list, null, false, '8 lines in 240', 'detail'],
  ['text', none, scheduled, list, null, false, '7 lines in 208', 'detail'],
  ['text', none, locked, list, null, false, 'all', 'memberInfo'],
  ['text', { ...none, content: null }, locked, list, 'withheld', true, 'all', 'memberInfo'],
] as const)('%s with %j, %j, in %j', (resourceType, media, access, options, shown, isCovered, text, tap) => {
  // The clamp is turned into a phrase to keep rows readable: 3 lines with a maximum of 80 become
  // '3 lines in 80', and no clamp becomes 'all'.
  const { clamp, ...layout } = getPostLayout({ resourceType, ...media, ...access }, options);
  const shownText = clamp ? `${clamp.lines} lines${clamp.maxHeight ? ` in ${clamp.maxHeight}` : ''}` : 'all';
  expect({ ...layout, text: shownText }).toEqual({ media: shown, isCovered, text, tap });
});
