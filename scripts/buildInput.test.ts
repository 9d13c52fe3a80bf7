import { expect, test } from 'vitest';
import type { ModuleFlags } from '../packages/app/core/config/AppManifest.ts';
import { findModuleDoubts, findTenant, readBuildInput } from './buildInput.ts';

test.each([
  ['full', true],
  ['velmiranoste', false],
])('%s: the wallet services are in builds with NFTs only', (MANIFEST, isOn) => {
  const { manifest, settings } = readBuildInput({ MANIFEST });
  expect(manifest.custom.modules.nft).toBe(isOn);
  expect(JSON.stringify(settings).includes('/functions/relay')).toBe(isOn);
});

test.each<[Partial<ModuleFlags>, string?]>([
  [{}],
  [{ item: false }, '"store" without "item"'],
  [{ prepaidPoint: false }, '"store" without "prepaidPoint"'],
  [{ item: false, prepaidPoint: false, store: false }],
  [{ thread: false }, '"threads" without the module'],
])('every module but %o', (off, doubt) => {
  const { custom, ...full } = findTenant({ MANIFEST: 'full' });
  const doubts = findModuleDoubts({ ...full, custom: { ...custom, modules: { ...custom.modules, ...off } } });
  expect(doubts).toEqual(doubt ? [expect.stringContaining(doubt)] : []);
});
