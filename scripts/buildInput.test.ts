import { expect, test } from 'vitest';
import { readBuildInput } from './buildInput.ts';

test.each([
  ['full', true],
  ['velmiranoste', false],
])('%s: the wallet services are in builds with NFTs only', (MANIFEST, isOn) => {
  const { manifest, settings } = readBuildInput({ MANIFEST });
  expect(manifest.custom.modules.nft).toBe(isOn);
  expect(JSON.stringify(settings).includes('/functions/relay')).toBe(isOn);
});
