// @vitest-environment jsdom
import { expect, test } from 'vitest';
import { deepLinkPath } from './deepLinkPath';

/**
 * Given in place of the default `publicOrigin`, so the results don't depend on the configuration.
 */
const base = 'https://fans.example';

// What follows the last occurrence of the base counts as the path. For the host that merely begins
// like ours, ".evil.example/posts/p1" is left, which has no leading slash and so becomes "/404".
test.each([
  ['https://fans.example/gachas/abc?from=mail', '/gachas/abc?from=mail'],
  ['https://links.example/?link=https://fans.example/posts/p1', '/posts/p1'],
  ['https://fans.example/login', '/login'],
  ['/posts/p1', '/posts/p1'],
  ['https://fans.example', ''],
  ['https://fans.example.evil.example/posts/p1', '/404'],
  ['https://evil.example/posts/p1', '/404'],
  ['https://fans.example//evil.example', '/404'],
])('%s opens "%s"', (url, path) => {
  expect(deepLinkPath(url, base)).toBe(path);
});
