/*
 * Checks what updatePostInput sends for a post to all members, above all when publishedAt is part
 * of it.
 */
import { expect, test } from 'vitest';
import { updatePostInput } from './postEdit';

test('an update for all members removes the plan, and has a time only if one is typed or stored', () => {
  const form = { content: 'a', membershipAccessPermission: 'allMember', publishedAt: null };
  const sent = { content: 'a', isPremium: true, planId: null };
  expect(updatePostInput(form, form)).toEqual(sent);
  // A stored time that was cleared in the form goes out as an explicit null, not left out.
  expect(updatePostInput(form, { ...form, publishedAt: 1 })).toEqual({ ...sent, publishedAt: null });
  expect(updatePostInput({ ...form, publishedAt: 1 }, form)).toEqual({ ...sent, publishedAt: 1 });
});
