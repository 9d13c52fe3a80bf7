// @vitest-environment jsdom
import { expect, test } from 'vitest';
import type { AuthUser } from '../auth/types';
import type { AnalyticsLibrary } from './analyticsLibrary';
import { createAnalytics } from './createAnalytics';

test('calls before the library has loaded are queued, with the page as it was then', async () => {
  const calls: unknown[][] = [];
  const record =
    (name: string) =>
    async (...values: unknown[]) =>
      void calls.push([name, ...values]);
  const library = { track: record('track'), identify: record('identify'), page: record('page'), user: (key: string) => key };
  // Replaced by the promise's own `resolve` as soon as `createAnalytics` calls its loader, which
  // it does at once; `arrive` then ends the loading at a moment the test chooses.
  let arrive = (_: AnalyticsLibrary) => {};
  const analytics = createAnalytics(() => new Promise((resolve) => (arrive = resolve)));

  document.title = 'First';
  analytics.page();
  document.title = 'Second';
  // A guest is skipped, so the four calls leave three records.
  analytics.identify(null, { application_key: 'key' });
  analytics.identify({ uid: 'fan-1' } as AuthUser, {});
  analytics.ecommerce({ value: 120 });
  arrive(library as unknown as AnalyticsLibrary);

  // Queued calls run in promise callbacks, so none is recorded yet right after `arrive`.
  await expect.poll(() => calls).toHaveLength(3);
  expect(calls).toEqual([
    ['page', { title: 'First', url: window.location.href }],
    ['identify', 'fan-1', {}],
    ['track', 'purchase', { value: 120 }],
  ]);
});
