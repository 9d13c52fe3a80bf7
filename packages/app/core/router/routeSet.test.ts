// @vitest-environment jsdom
import { describe, expect, test } from 'vitest';
import { findDestination } from '~/root/destination';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { getFanRoutes, matchRoute } from './routeSet';
import { routeTable, standaloneRouteTable } from './routeTable';

const allModules = { ...EnvironmentConfig.modules, event: true, liveStream: true };
const noModules = { ...EnvironmentConfig.modules, event: false, liveStream: false };

const lists = {
  organization: getFanRoutes('organization', false, allModules),
  standalone: getFanRoutes('standalone', false, allModules),
  organizationArtist: getFanRoutes('organization', true, allModules),
  standaloneArtist: getFanRoutes('standalone', true, allModules),
  bare: getFanRoutes('standalone', true, noModules),
};

test.each([
  ['organization', '/home', 'GlobalNavigationContainer', { tab: 'home' }],
  ['organization', '/artist', 'GlobalNavigationContainer', { tab: 'artist' }],
  ['organization', '/events', 'GlobalNavigationContainer', { tab: 'events' }],
  ['organization', '/events/mission', 'GlobalEventsContainer', { tab: 'mission' }],
  ['organization', '/events/other', undefined, {}],
  ['organization', '/artists/a1/gachas/latest', 'GachaDetailContainer', { artistId: 'a1', gachaId: 'latest' }],
  ['organization', '/artists/a1/threads/t1/edit', 'ArtistThreadEditContainer', { artistId: 'a1', threadId: 't1' }],
  ['organization', '/gachas/g1/completed/o1', 'GachaResultContainer', { gachaId: 'g1', gachaOrderId: 'o1' }],
  ['organization', '/console/dashboard', undefined, {}],
  ['organizationArtist', '/console/dashboard', 'ConsoleDashboardContainer', {}],
  ['organizationArtist', '/nowhere/at/all', undefined, {}],
  ['standalone', '/home', 'ArtistNavigationContainer', { tab: 'home' }],
  ['standalone', '/gachas', 'ArtistNavigationContainer', { tab: 'gachas' }],
  ['standalone', '/gachas/latest', 'GachaDetailContainer', { gachaId: 'latest' }],
  ['standalone', '/Gachas/G1/', 'GachaDetailContainer', { gachaId: 'G1' }],
  ['standalone', '/threads/t1/comments/c1', 'ReplyDetailContainer', { type: 'threads', id: 't1', commentId: 'c1' }],
  ['standalone', '/i1/comments', 'ItemCommentContainer', { itemId: 'i1' }],
  ['standalone', '/posts/%E3%81%82%2F', 'PostDetailContainer', { postId: 'あ/' }],
  ['standalone', '/posts/%E3%81', undefined, {}],
  ['standalone', '/artist/signUp', undefined, {}],
  ['standalone', '/live/l1', 'LiveDetail', { liveStreamId: 'l1' }],
  ['standaloneArtist', '/console/items/itemOrders', 'ConsoleItemOrdersContainer', {}],
  ['standaloneArtist', '/console/posts/unpublished', 'ConsoleUnpublishedPostsContainer', {}],
  ['standaloneArtist', '/console/collections/create', 'ConsoleCollectionCreateContainer', {}],
  ['standaloneArtist', '/console/live/setting', 'ConsoleLiveSetting', {}],
  ['bare', '/live/l1', undefined, {}],
  ['bare', '/events', undefined, {}],
] as const)('%s: %s opens %s', (list, pathname, screen, params) => {
  const match = matchRoute(lists[list], pathname);
  expect(match?.route.screen).toBe(screen);
  expect(match?.params ?? {}).toEqual(params);
});

test('the two tables differ in one name only', () => {
  const keys = Object.keys(routeTable) as (keyof typeof routeTable)[];
  expect(keys.filter((key) => routeTable[key].name !== standaloneRouteTable[key].name)).toEqual(['ArtistTop']);
});

describe('guards', () => {
  const fan = { isLogin: true, redirectPath: '/posts/p1?from=mail' };
  const guest = { isLogin: false, redirectPath: '/home' };

  test.each([
    ['a guest on a private page', '/myTrade/t1', guest, '/login?redirectUri=%2FmyTrade%2Ft1'],
    ['a guest on a page for guests', '/top', guest, 'TopContainer'],
    ['a fan on a page for guests', '/login', fan, '/posts/p1?from=mail'],
    ['a fan on a private page', '/setting', fan, 'SettingContainer'],
    ['the root', '/', fan, '/top'],
    ['a fan without an address at home', '/home', { ...fan, lacksEmail: true }, '/mailRegister'],
    ['a fan without an address elsewhere', '/setting', { ...fan, lacksEmail: true }, 'SettingContainer'],
    ['back after the account was deleted', '/setting/deactivationConfirm', { ...guest, isAccountDeleted: true }, '/top'],
    ['a link to the deletion', '/setting/deactivation', guest, '/login?redirectUri=%2Fsetting%2Fdeactivation'],
    ['no page', '/console/items', fan, undefined],
  ])('%s', (_, pathname, session, leadsTo) => {
    const destination = findDestination(lists.standalone, pathname, session);
    expect('redirect' in destination ? destination.redirect : destination.match?.route.screen).toBe(leadsTo);
  });
});
