// @vitest-environment jsdom
import { expect, test } from 'vitest';
import { getFanRoutes } from '~/core/router/routeSet';
import { findDestination } from './destination';

const routes = getFanRoutes('standalone', false);
/**
 * The query in this path shows that it is passed on whole.
 */
const fan = { isLogin: true, redirectPath: '/posts/p1?from=mail' };
/**
 * findDestination reads redirectPath only for signed-in users, so this /home must not turn up in a
 * result.
 */
const guest = { isLogin: false, redirectPath: '/home' };

// The last column holds a path for a redirect and a screen's name otherwise. A missing e-mail
// address goes before redirectPath, but matters only at home and on pages for guests.
test.each([
  ['a guest on a private page', '/myTrade/t1', guest, '/login?redirectUri=%2FmyTrade%2Ft1'],
  ['a guest on a page for guests', '/top', guest, 'TopContainer'],
  ['a fan on a page for guests', '/login', fan, '/posts/p1?from=mail'],
  ['a fan on a private page', '/setting', fan, 'SettingContainer'],
  ['the root', '/', fan, '/top'],
  ['a fan without an address at home', '/home', { ...fan, lacksEmail: true }, '/mailRegister'],
  ['a fan without an address who has just signed in', '/login', { ...fan, lacksEmail: true }, '/mailRegister'],
  ['a fan without an address elsewhere', '/setting', { ...fan, lacksEmail: true }, 'SettingContainer'],
  ['a link to the deletion', '/setting/deactivation', guest, '/login?redirectUri=%2Fsetting%2Fdeactivation'],
  ['no page', '/console/items', fan, undefined],
])('%s', (_, pathname, session, leadsTo) => {
  const { match, redirect } = findDestination(routes, pathname, session);
  // /console/items fits no route, so there is neither a redirect nor a match, and undefined
  // remains.
  expect(redirect ?? match?.route.screen).toBe(leadsTo);
});
