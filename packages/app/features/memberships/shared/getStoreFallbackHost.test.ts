// @vitest-environment jsdom
import { expect, test, vi } from 'vitest';

// The order matters: `vi.doMock` affects only later imports, so the module under test is imported
// after the configuration and the platform are set. The mock takes the `ios` choice each time,
// which makes `appstore` the product that counts.
test('a phone whose store sells no plan names the site, also of a tenant without links into the application', async () => {
  const { EnvironmentConfig } = await import('~/core/config/EnvironmentConfig');
  Object.assign(EnvironmentConfig, { deepLinkUrl: '', domain: 'fans.example' });
  vi.doMock('~/core/device/platform', () => ({ choosePerPlatform: ({ ios }: { ios: unknown }) => ios }));
  const { getStoreFallbackHost } = await import('./getStoreFallbackHost');
  expect(getStoreFallbackHost({ plans: [{ appstore: null }] })).toBe('fans.example');
  expect(getStoreFallbackHost({ plans: [{ appstore: { productId: 'plan-1' } }] })).toBe('');
});
