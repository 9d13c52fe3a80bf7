// @vitest-environment jsdom
import { expect, test, vi } from 'vitest';
import { safeRedirectTarget, toInternalPath } from './redirectTarget';

// A second origin beside jsdom's own, so that the table covers both that `isOwn` accepts. Vitest
// lifts this call above the imports.
vi.mock('../links/publicOrigin', () => ({ publicOrigin: 'https://fans.example' }));

// `/.//evil.example/home` stays on our host, but its path is parsed to `//evil.example/home`, so
// only the check for two slashes refuses it.
test.each([
  ['/posts/p1?tab=a&b=%2F', '/posts/p1?tab=a&b=%2F'],
  [`${window.location.origin}/wallet`, '/wallet'],
  ['https://fans.example/wallet', '/wallet'],
  ['', null],
  [null, null],
  ['https://evil.example/home', null],
  ['https://fans.example.evil.example/home', null],
  ['//evil.example/home', null],
  ['/\t/evil.example/home', null],
  ['/\\evil.example/home', null],
  ['/.//evil.example/home', null],
  ['javascript:alert(1)', null],
  [`blob:${window.location.origin}/wallet`, null],
  [`${window.location.origin}.evil.example/home`, null],
])('%s leads to %s', (address, path) => {
  expect(toInternalPath(address)).toBe(path);
  expect(safeRedirectTarget(address)).toBe(path);
});

test.each(['/', '/top', '/LOGIN/', '/login?redirectUri=%2Fhome', '/resetPasswordSend'])(
  '%s would only send a signed-in user back here',
  (address) => {
    // The address itself is internal, as the next line shows, so the refusal comes from the guest
    // check. That one drops the query first: `/login?redirectUri=%2Fhome` is matched as `/login`.
    expect(safeRedirectTarget(address)).toBeNull();
    expect(toInternalPath(address)).toBe(address);
  },
);
