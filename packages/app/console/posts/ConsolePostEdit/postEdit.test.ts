import { expect, test } from 'vitest';
import { updatePostInput } from './postEdit';

test('a change for all members takes the plan away, and has a moment only for a scheduled post', () => {
  const form = { content: 'a', membershipAccessPermission: 'allMember', publishedAt: null };
  expect(updatePostInput(form, false)).toEqual({ content: 'a', isPremium: true, planId: null });
  expect(updatePostInput(form, true)).toEqual({ content: 'a', isPremium: true, planId: null, publishedAt: null });
});
