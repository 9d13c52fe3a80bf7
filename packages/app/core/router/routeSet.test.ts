// @vitest-environment jsdom
import { expect, test } from 'vitest';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { getFanRoutes, matchRoute } from './routeSet';
import { routeTable, standaloneRouteTable } from './routeTable';

/**
 * Only these two flags are pinned; the others stay as the build has them. The sets are passed as
 * an argument, so the shared configuration isn't changed.
 */
const allModules = { ...EnvironmentConfig.modules, event: true, liveStream: true };
const noModules = { ...EnvironmentConfig.modules, event: false, liveStream: false };

/**
 * The second argument appends the console's routes after the fans' ones, so a fan route that fits
 * a path wins over a console route. `bare` has the console but neither module.
 */
const lists = {
  organization: getFanRoutes('organization', false, allModules),
  standalone: getFanRoutes('standalone', false, allModules),
  organizationArtist: getFanRoutes('organization', true, allModules),
  standaloneArtist: getFanRoutes('standalone', true, allModules),
  bare: getFanRoutes('standalone', true, noModules),
};

// Parameters are decoded after the match, so `%E3%81%82%2F` stays one segment and becomes `あ/`.
// `%E3%81` is a cut-off character: decoding it throws, and `matchRoute` turns that into no match.
// `/Gachas/G1/` shows that letter case and a last slash don't matter to the pattern, while the
// parameter keeps its capital.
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
  // The first fitting route wins, so the rows also guard the order of the lists: a pattern with a
  // parameter, moved ahead of a fixed path such as `/console/collections/create`, could take
  // `create` for a value.
  const match = matchRoute(lists[list], pathname);
  expect(match?.route.screen).toBe(screen);
  // Without a match there are no parameters, so a row that expects `undefined` has to give `{}`.
  expect(match?.params ?? {}).toEqual(params);
});

test('the two tables differ in one name only', () => {
  const keys = Object.keys(routeTable) as (keyof typeof routeTable)[];
  // Only names are compared, for the keys of `routeTable`; paths may differ unnoticed. Another
  // name that differs on purpose has to be added to this list.
  expect(keys.filter((key) => routeTable[key].name !== standaloneRouteTable[key].name)).toEqual(['ArtistTop']);
});
