import { expect, test } from 'vitest';
import { hasPassword } from './hasPassword';

test.each([
  ['password', true],
  ['password twitter.com', true],
  ['twitter.com', false],
  ['apple.com', false],
  // Two ways in, and still no password to ask for.
  ['twitter.com apple.com', false],
])('%s', (linked, expected) => {
  const providers = linked.split(' ').map((providerId) => ({ providerId, displayName: null }));
  expect(hasPassword({ providers })).toBe(expected);
});
