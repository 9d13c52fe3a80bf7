/*
 * Requests storage paths from a running platform, to check which folder answers and that no path
 * leads out of it.
 */
import { afterAll, expect, test } from 'vitest';
import { startForTest } from '../testing/startForTest.ts';

const platform = await startForTest();
afterAll(() => platform.close());

// The slashes after ".." are encoded because `fetch` would resolve a plain "../" itself, and the
// server would never see it.
test.each([
  ["a tenant's own image", 'apps/velmiranoste/images/icon.png', 200],
  ["the demo tenant's image for a tenant without its own", 'apps/newcomer/images/icon.png', 200],
  ['an image that all tenants share', 'apps/common/images/nft/polygon.png', 200],
  ["a tenant's manifest", 'apps/velmiranoste/..%2fmanifest.ts', 404],
  ["a file outside of the tenants' folders", 'apps/..%2f..%2f..%2f..%2fpackage.json', 404],
  ['a file outside of `files/`', '..%2fsettings.json', 404],
])('%s', async (_, path, status) => {
  expect((await fetch(`${platform.url}/storage/${path}`)).status).toBe(status);
});
