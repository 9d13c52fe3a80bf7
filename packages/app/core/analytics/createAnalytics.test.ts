// @vitest-environment jsdom
import { expect, test } from 'vitest';
import type { AuthUser } from '../auth/types';
import type { AnalyticsLibrary } from './analyticsLibrary';
import { createAnalytics } from './createAnalytics';

test('what is told before the library has come is kept, with the page as it was then', async () => {
  const told: unknown[][] = [];
  const note =
    (name: string) =>
    async (...values: unknown[]) =>
      void told.push([name, ...values]);
  const library = { track: note('track'), identify: note('identify'), page: note('page'), user: (key: string) => key };
  let arrive = (_: AnalyticsLibrary) => {};
  const analytics = createAnalytics(() => new Promise((resolve) => (arrive = resolve)));

  document.title = 'First';
  analytics.page();
  document.title = 'Second';
  analytics.identify(null, { application_key: 'key' });
  analytics.identify({ uid: 'fan-1' } as AuthUser, {});
  analytics.ecommerce({ value: 120 });
  arrive(library as unknown as AnalyticsLibrary);

  await expect.poll(() => told).toHaveLength(3);
  expect(told).toEqual([
    ['page', { title: 'First', url: window.location.href }],
    ['identify', 'fan-1', {}],
    ['track', 'purchase', { value: 120 }],
  ]);
});
