import { afterAll, expect, test } from 'vitest';
import { startForTest } from '../testing/startForTest.ts';

const platform = await startForTest();
afterAll(() => platform.close());

test.each([
  ["a tenant's own picture", 'apps/velmiranoste/images/icon.png', 200],
  ['a new tenant without pictures: the demo’s', 'apps/newcomer/images/icon.png', 200],
  ['what all tenants share', 'apps/common/images/nft/polygon.png', 200],
  ["a tenant's manifest", 'apps/velmiranoste/..%2fmanifest.ts', 404],
  ['what lies beside the tenants', 'apps/..%2f..%2f..%2f..%2fpackage.json', 404],
  ['what lies beside the files', '..%2fsettings.json', 404],
])('%s', async (_, path, status) => {
  expect((await fetch(`${platform.url}/storage/${path}`)).status).toBe(status);
});
