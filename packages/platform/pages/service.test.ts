/*
 * Starts the platform and requests every "/pages/" path found in the settings' JSON text, so a
 * failure lists the paths that have no page.
 */
import { expect, test } from 'vitest';
import settings from '../settings.json' with { type: 'json' };
import { startForTest } from '../testing/startForTest.ts';

test('each page that the settings name is there', async () => {
  const platform = await startForTest();
  const paths = JSON.stringify(settings).match(/\/pages\/[^"]+/g) as string[];
  const missing = await Promise.all(paths.map(async (path) => ((await fetch(platform.url + path)).ok ? [] : path)));
  await platform.close();
  expect(missing.flat()).toEqual([]);
});
