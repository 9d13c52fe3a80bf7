import { readdirSync, readFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { defineConfig, devices } from '@playwright/test';
import type { ClientOptions } from './e2e/test.ts';
import { findBrowser } from './scripts/findBrowser.ts';

const folder = join(import.meta.dirname, 'e2e');
const files = readdirSync(folder).filter((name) => name.endsWith('.spec.ts'));

/** The client that a file's tests run, as its `test.use({ manifest: … })` says. */
const manifestOf = (file: string) => /\bmanifest: '(\w+)'/.exec(readFileSync(join(folder, file), 'utf8'))?.[1] ?? 'velmiranoste';

export default defineConfig<object, ClientOptions>({
  testDir: 'e2e',
  // Each client is built before the first worker that needs it starts, and only if one does.
  projects: [...new Set(files.map(manifestOf))].flatMap((manifest) => [
    { name: `build ${manifest}`, testMatch: 'buildClient.ts', metadata: { manifest } },
    {
      name: manifest,
      testMatch: files.filter((file) => manifestOf(file) === manifest),
      dependencies: process.env.E2E_URL ? [] : [`build ${manifest}`],
    },
  ]),
  outputDir: 'test-results',
  fullyParallel: false,
  // A worker keeps two cores busy: its browser, and the platform with the tests themselves.
  workers: Math.min(4, Math.max(1, Math.floor(availableParallelism() / 2))),
  // On a busy machine a test may fail by itself. One that passes only the second time is reported as flaky.
  retries: process.env.CI ? 1 : 0,
  // Long, for slow machines. But an expectation times out before the client does, which sends a query again after 30 seconds.
  timeout: 180_000,
  expect: { timeout: 25_000 },
  reporter: [['list']],
  use: {
    ...devices['Pixel 7'],
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 1,
    locale: 'ja-JP',
    timezoneId: 'Asia/Tokyo',
    // Otherwise a click that finds nothing, or a page that doesn't come, says so only when its test times out.
    actionTimeout: 60_000,
    navigationTimeout: 60_000,
    // Recording every test costs a fifth of its time; `--trace on` does so for one that fails here.
    trace: 'on-first-retry',
    launchOptions: {
      ...findBrowser(),
      args: ['--disable-background-networking', '--disable-component-update', '--disable-sync', '--disable-quic'],
    },
  },
});
