// @vitest-environment jsdom
import { expect, test } from 'vitest';
import { notificationPath } from './notificationTaps';

// An empty link counts as none, so `type` and `id` decide. Links to another host end at /404, also
// when they begin with two slashes.
test.each([
  [{ link: '/posts/abc', type: 'official', id: 'n1' }, '/posts/abc'],
  [{ link: '', type: 'official', id: 'n1' }, '/officialInformation/n1'],
  [{ type: 'reply', id: 'n1' }, '/notifications/n1'],
  [{ link: 'https://evil.example/', id: 'n1' }, '/404'],
  [{ link: '//evil.example/', id: 'n1' }, '/404'],
  [{}, '/notifications'],
])('%o opens %s', (data, path) => {
  expect(notificationPath(data)).toBe(path);
});
