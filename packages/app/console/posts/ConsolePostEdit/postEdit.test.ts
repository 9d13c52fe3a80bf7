import { expect, test } from 'vitest';
import { updatePostInput } from './postEdit';

test('a change for all members takes the plan away, and has a moment only if one is typed or stored', () => {
  const form = { content: 'a', membershipAccessPermission: 'allMember', publishedAt: null };
  const sent = { content: 'a', isPremium: true, planId: null };
  expect(updatePostInput(form, form)).toEqual(sent);
  expect(updatePostInput(form, { ...form, publishedAt: 1 })).toEqual({ ...sent, publishedAt: null });
  expect(updatePostInput({ ...form, publishedAt: 1 }, form)).toEqual({ ...sent, publishedAt: 1 });
});
