/*
 * Checks what a build takes in for a tenant: the settings that go with its modules, and the
 * warnings about modules, tabs and pictures. Most cases about warnings change one part of the full
 * tenant, so that what is found comes from that change. Another goes through every tenant of the
 * index, and so covers new ones by itself.
 */
import { expect, test } from 'vitest';
import type { ModuleFlags } from '../packages/app/core/config/AppManifest.ts';
import { manifests } from '../tenants/index.ts';
import { findModuleWarnings, findTenant, readBuildInput } from './buildInput.ts';
import { findImageWarnings } from './tenantPage.ts';

test.each([
  ['full', true],
  ['velmiranoste', false],
])('%s: the wallet services are in builds with NFTs only', (MANIFEST, isOn) => {
  const { manifest, settings } = readBuildInput({ MANIFEST });
  expect(manifest.custom.modules.nft).toBe(isOn);
  expect(JSON.stringify(settings).includes('/functions/relay')).toBe(isOn);
});

/**
 * Split so that a case can replace single modules or tabs in a copy and leave the shared manifest
 * as it is.
 */
const { custom, ...full } = findTenant({ MANIFEST: 'full' });

// Without "item", three modules that need it are reported. In the last case these are off as well,
// so nothing is left to report.
test.each<[Partial<ModuleFlags>, ...string[]]>([
  [{}],
  [{ item: false }, '"store" without "item"', '"gacha" without "item"', '"trade" without "item"'],
  [{ prepaidPoint: false }, '"store" without "prepaidPoint"'],
  [{ item: false, prepaidPoint: false, store: false, gacha: false, trade: false }],
])('every module but %o', (off, ...warnings) => {
  // The tab "myProfile" has to be here: its absence is a warning too, and the whole list is
  // compared, in order.
  const tabs = { artistTabs: ['home', 'myProfile'] } as const;
  const found = findModuleWarnings({ ...full, custom: { ...custom, ...tabs, modules: { ...custom.modules, ...off } } });
  expect(found).toEqual(warnings.map((warning) => expect.stringContaining(warning)));
});

test('tabs that lead nowhere, and one that is missing', () => {
  const modules = { ...custom.modules, thread: false, event: false };
  const tabs = { globalTabs: ['home', 'events'], artistTabs: ['home', 'posts', 'threads'] } as const;
  const found = findModuleWarnings({ ...full, custom: { ...custom, ...tabs, modules } });
  expect(found).toEqual(
    ['no "myProfile"', '"events" without', '"threads" without'].map((warning) => expect.stringContaining(warning)),
  );
});

test.each(Object.keys(manifests))('%s has no warnings', (MANIFEST) => {
  const tenant = findTenant({ MANIFEST });
  expect([...findModuleWarnings(tenant), ...findImageWarnings(tenant)]).toEqual([]);
});

test('a tenant whose folder lacks pictures', () => {
  const found = findImageWarnings({ ...full, custom, storagePath: 'newcomer' });
  // A sample: toContainEqual lets the list hold further missing files.
  for (const file of ['favicon-196.png', 'manifest-icon-192.maskable.png', 'icon-256x256.png', 'apple-splash-1136-640.jpg'])
    expect(found).toContainEqual(expect.stringMatching(`newcomer.*${file} is missing`));
});
