/*
 * Checks which groups appear, and with how many rows, for fans and artists under different module
 * flags, and that no two rows share a setting.
 */
import { expect, test } from 'vitest';
import { notificationGroups } from './notificationGroups';

const everything = { campaign: true, thread: true, trade: true, liveStream: true };
const onlyCommunity = { campaign: false, thread: true, trade: true, liveStream: false };
const nothing = { campaign: false, thread: false, trade: false, liveStream: false };

// Each expected string lists the groups in display order as name and row count. "post:3" for an
// artist is the two fan rows plus artistReplyPost.
test.each([
  ['a fan of a full build', false, everything, 'post:2 mission:2 campaign:2 thread:2 trade:4 liveStream:1 announce:1'],
  ['an artist of it', true, everything, 'post:3 mission:2 campaign:2 thread:3 trade:4 membership:1 liveStream:1 announce:1'],
  ['a fan of a build with threads and trades', false, onlyCommunity, 'post:2 mission:2 thread:2 trade:4 announce:1'],
  ['an artist of a bare build', true, nothing, 'post:3 mission:2 membership:1 announce:1'],
])('%s', (_, isArtist, modules, expected) => {
  const shown = notificationGroups({ isArtist, modules }).map(
    ({ label, rows }) => `${label.replace('Label', '')}:${rows.length}`,
  );
  expect(shown.join(' ')).toBe(expected);
});

test('each switch has a setting of its own', () => {
  // The owner has to be part of the key: post_replyPost occurs twice, once for the user and once
  // for the artist.
  const rows = notificationGroups({ isArtist: true, modules: everything }).flatMap((group) => group.rows);
  expect(new Set(rows.map(({ owner, type }) => `${owner} ${type}`)).size).toBe(rows.length);
});
