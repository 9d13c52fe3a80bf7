import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { findBuildFaults, localSettings } from './buildInput.ts';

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

beforeAll(() => writeFileSync(join(folder, 'broken.json'), '{ "domain": '));
afterAll(() => rmSync(folder, { recursive: true }));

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
  ['with an address for a host', { domain: 'https://fans.example' }, 'domain is no host name'],
  ['with a setting left out', { helpUrl: undefined }, 'helpUrl is missing'],
])('a tenant %s', (_, change, fault) => {
  writeFileSync(file, JSON.stringify({ ...company, ...change }));
  const faults = findBuildFaults({ APP_SETTINGS: file });
  expect(faults).toEqual(fault ? [expect.stringContaining(fault)] : []);
});

test.each([
  [{ APP_SETTINGS: join(folder, 'none.json') }, "can't be read"],
  [{ APP_SETTINGS: join(folder, 'broken.json') }, 'is no JSON'],
  [{ APP_SETTINGS: localSettings, APP_ENVIRONMENT: 'prod' }, 'APP_ENVIRONMENT "prod" is none of: development'],
  [{ APP_SETTINGS: localSettings, MANIFEST: 'nobody' }, 'MANIFEST "nobody" is none of: velmiranoste'],
])('%o ends the build with one line', (env, fault) => {
  expect(findBuildFaults(env)).toEqual([expect.stringContaining(fault)]);
});
