/*
 * Checks which settings stop a build, which ones only bring a warning for a deployment, and which
 * folders a build may empty. Tests of build errors hand over an environment whose APP_SETTINGS
 * names a file; those that change settings write them to one shared settings.json first, so they
 * have to run one after another. Warnings are asked for with plain objects instead: the settings
 * and the tenant.
 */
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { findFolderErrors } from './buildFolders.ts';
import { findBuildErrors, findTenant, localSettings, readBuildInput } from './buildInput.ts';
import { findSettingWarnings } from './settings.ts';

/**
 * Made while the file loads, not in a hook, because the tables of test.each below put its path
 * into their rows before any hook runs.
 */
const folder = mkdtempSync(join(tmpdir(), 'settings-'));
const file = join(folder, 'settings.json');

/** A company's settings: the services that it has, and nothing for those that it hasn't. */
const company = {
  ...JSON.parse(readFileSync(localSettings, 'utf8')),
  domain: 'fans.example',
  deeplinkUrl: 'https://fans.example',
  coreApiUrl: 'https://api.example/graphql',
  coreApiSubscriptionUrl: 'wss://api.example/graphql',
  storageUrl: 'https://files.example/',
  cardPaymentUrl: 'https://cards.example/v1',
  helpUrl: 'mailto:help@fans.example',
  agoraAppId: '',
  googleMapApiKey: '',
  googleMapApiUrl: '',
  nft: {
    tokenURIPrefix: '',
    contractAddress: { ItemRegisterer: '', forwarderAddress: '' },
    metaTransactionEndpoint: '',
    web3auth: { clientId: '', verifier: '' },
  },
};

/**
 * Without standIns, whose presence brings a warning of its own: the tests below compare whole
 * lists of warnings.
 */
const { standIns: _standIns, ...deployment } = company;

// The text breaks off after the colon, so it can be read but not parsed.
beforeAll(() => writeFileSync(join(folder, 'broken.json'), '{ "domain": '));
afterAll(() => rmSync(folder, { recursive: true }));

// Each row has a title, the settings that differ from the company's, and a part of the one error
// expected, or undefined for none. A change replaces a top-level setting as a whole, which is why
// the row about firebase spreads the other values in again.
test.each([
  ['without NFTs, live streams and maps', {}, undefined],
  ['with everything on the page’s own origin', JSON.parse(readFileSync(localSettings, 'utf8')), undefined],
  ['with a page that an application opens', { metaMaskDappLinkPrefix: 'wallet://dapp/' }, undefined],
  ['with an address that lacks its scheme', { storageUrl: 'files.example/' }, 'storageUrl is no address'],
  ['with a port in place of a scheme', { coreApiUrl: 'localhost:3000/graphql' }, 'coreApiUrl is no address'],
  ['with an address for sockets where pages are asked', { coreApiUrl: 'wss://api.example' }, 'coreApiUrl is no address'],
  ['without the end that files are appended to', { storageUrl: 'https://files.example' }, 'storageUrl has to end with "/"'],
  ['with an end that paths are appended to', { deeplinkUrl: 'https://fans.example/' }, 'deeplinkUrl has to end without "/"'],
  ['without its API', { coreApiUrl: '' }, 'coreApiUrl is empty'],
  [
    'without the project that signs people in',
    { firebase: { ...company.firebase, projectId: '' } },
    'firebase.projectId is empty',
  ],
  ['without its search', { algoliaApiKey: '' }, 'algoliaApiKey is empty'],
  ['without its organization', { organizationId: '' }, 'organizationId is empty'],
  ['without its one artist', { artistId: '' }, 'artistId is empty'],
  ['with an address for a host', { domain: 'https://fans.example' }, 'domain is no host name'],
  ['with a secret key for cards', { stripeApiKey: 'sk_live_1' }, 'would get to know it (publishable key'],
  ['with a restricted key for cards', { stripeApiKey: 'rk_live_1' }, 'would get to know it (publishable key'],
  ['with a setting left out', { helpUrl: undefined }, 'helpUrl is missing'],
  ['whose own host would get the cards', { standIns: undefined, cardPaymentUrl: '/v1' }, 'cardPaymentUrl leads to the page'],
  [
    'whose own host would get the cards by its full address',
    { standIns: undefined, cardPaymentUrl: 'https://fans.example' },
    'cardPaymentUrl leads to the page',
  ],
])('a tenant %s', (_, change, error) => {
  // JSON.stringify drops keys that are undefined. So helpUrl: undefined is missing from the file,
  // while coreApiUrl: '' stays in it as an empty value, and the two get different errors.
  writeFileSync(file, JSON.stringify({ ...company, ...change }));
  const errors = findBuildErrors({ APP_SETTINGS: file });
  // The list has to match as a whole: a single wrong setting may not bring a second error along.
  expect(errors).toEqual(error ? [expect.stringContaining(error)] : []);
});

// The same empty artistId is an error in the table above, where no MANIFEST is given.
test('several artists need none of their own', () => {
  writeFileSync(file, JSON.stringify({ ...company, artistId: '' }));
  expect(findBuildErrors({ APP_SETTINGS: file, MANIFEST: 'organization' })).toEqual([]);
});

// JSON.parse rejects this character, and reading a file as UTF-8 keeps it, so it has to go before
// the text is parsed.
test('a byte-order mark before the settings does no harm', () => {
  writeFileSync(file, `\uFEFF${JSON.stringify(company)}`);
  expect(findBuildErrors({ APP_SETTINGS: file })).toEqual([]);
});

test('what is no setting is in no build: it may be a secret', () => {
  // One unknown name lies inside a known group and one at the top level, so both depths are
  // covered. Both values contain "secret of", which the check looks for.
  const firebase = { ...company.firebase, private_key: 'secret of the project' };
  writeFileSync(file, JSON.stringify({ ...company, firebase, stripeSecretKey: 'secret of the cards' }));
  const { settings } = readBuildInput({ APP_SETTINGS: file, MANIFEST: 'full' });
  expect(JSON.stringify(settings)).not.toContain('secret of');
  // Without this line, a build that dropped every setting would pass too.
  expect(settings).toMatchObject(company);
});

// Rows as above, but the change applies to the deployment and the text is a warning. An address
// without encryption is fine on localhost only because it never leaves the machine.
test.each([
  ['nothing about a whole one', {}, undefined],
  ['of an API without encryption', { coreApiUrl: 'http://api.example/graphql' }, 'coreApiUrl has no encryption'],
  ['of events without encryption', { coreApiSubscriptionUrl: 'ws://api.example' }, 'coreApiSubscriptionUrl has no encryption'],
  ['nothing about this machine', { coreApiUrl: 'http://localhost:4000/graphql' }, undefined],
  ['of a misspelt optional name', { firebase: { ...company.firebase, authDomian: 'fans.example' } }, 'firebase.authDomian is no'],
  ['of a slash before a path', { functionsEndpoint: 'https://api.example/functions/' }, 'functionsEndpoint ends with "/"'],
  ['of what every page links to', { helpUrl: '' }, 'helpUrl is empty'],
  ['of the player without which linked films stay blank', { videoPlayerUrl: '' }, 'videoPlayerUrl is empty'],
  ['of what a developer’s machine answers', { standIns: { identity: '/' } }, 'standIns is for developers'],
])('a deployment is told %s', (_, change, warning) => {
  expect(findSettingWarnings({ ...deployment, ...change }, findTenant({}))).toEqual(
    warning ? [expect.stringContaining(warning)] : [],
  );
});

/**
 * In the order in which the warnings come, since the lists are compared with their order.
 */
const cards = ['stripeApiKey', 'cardPaymentUrl'];
const stores = ['revenueCatApiKey.ios', 'revenueCatApiKey.android'];

// Here the change applies to the tenant, not to the settings. With web false and android empty,
// only revenueCatApiKey.ios is left of the four names in the first row.
test.each([
  ['points', 'velmiranoste', {}, [...cards, ...stores]],
  ['points on iPhones alone', 'velmiranoste', { web: false, android: {} }, ['revenueCatApiKey.ios']],
  [
    'everything',
    'full',
    {},
    [
      'coreApiSubscriptionUrl',
      ...cards,
      ...stores,
      'agoraAppId',
      'nft.tokenURIPrefix',
      'nft.contractAddress.ItemRegisterer',
      'nft.contractAddress.forwarderAddress',
      'nft.metaTransactionEndpoint',
      'nft.web3auth.clientId',
      'nft.web3auth.verifier',
    ],
  ],
])('a tenant with %s is told which services are missing', (_, MANIFEST, change, names) => {
  // Empties what the company has; the settings for live streams and NFTs are empty already. Every
  // row gets the same settings, so the differences between the lists come from the tenant alone.
  const none = { coreApiSubscriptionUrl: '', stripeApiKey: '', cardPaymentUrl: '', revenueCatApiKey: { ios: '', android: '' } };
  const warnings = findSettingWarnings({ ...deployment, ...none }, { ...findTenant({ MANIFEST }), ...change });
  // A warning begins with the path of its setting: "helpUrl is empty" would give "helpUrl".
  expect(warnings.map((warning) => warning.split(' ')[0])).toEqual(names);
});

test.each([
  [true, []],
  [false, [expect.stringContaining('dynamicLinkUrl is empty')]],
])('whoever opens the page in a browser (allowed: %s) is led on', (web, warnings) => {
  // An empty dynamicLinkUrl matters only to a tenant that isn't open to browsers.
  expect(findSettingWarnings({ ...deployment, dynamicLinkUrl: '' }, { ...findTenant({}), web })).toEqual(warnings);
});

test('a build empties no folder but its own', () => {
  const maps = join(folder, 'dist-maps');
  const dist = join(folder, 'dist');
  mkdirSync(join(maps, 'assets'), { recursive: true });
  writeFileSync(join(maps, 'assets', 'start.js.map'), '');
  // The folder dist doesn't exist yet, and the other holds nothing but a source map: neither is an
  // error.
  expect(findFolderErrors(dist, maps)).toEqual([]);

  mkdirSync(dist);
  expect(findFolderErrors(dist, maps)).toEqual([]);
  // One foreign file in each folder, the second of them a level down, in assets next to the map.
  writeFileSync(join(dist, '.htpasswd'), '');
  writeFileSync(join(maps, 'assets', 'world.txt'), '');
  expect(findFolderErrors(dist, maps)).toEqual([expect.stringContaining(dist), expect.stringContaining(maps)]);
  // With this file, dist counts as the output of an earlier build, although .htpasswd still lies
  // in it. The error about the maps has to stay.
  writeFileSync(join(dist, 'licenses.md'), '');
  // The path of dist is also the beginning of that of dist-maps, so only the longer one shows
  // which folder the remaining error is about.
  expect(findFolderErrors(dist, maps)).toEqual([expect.stringContaining(maps)]);
});

test.each([
  [{ APP_SETTINGS: join(folder, 'none.json') }, "can't be read"],
  [{ APP_SETTINGS: join(folder, 'broken.json') }, 'is no JSON'],
  [{ APP_SETTINGS: localSettings, APP_ENVIRONMENT: 'prod' }, 'APP_ENVIRONMENT "prod" is none of: development'],
  [{ APP_SETTINGS: localSettings, MANIFEST: 'nobody' }, 'MANIFEST "nobody" is none of: '],
])('%o ends the build with one line', (env, error) => {
  // One entry in all: a file that can't be read or parsed may not also be reported setting by
  // setting.
  expect(findBuildErrors(env)).toEqual([expect.stringContaining(error)]);
});
