import { defineConfig, devices } from '@playwright/test';
import type { ClientOptions } from './e2e/test.ts';
import { findBrowser } from './scripts/findBrowser.ts';

export default defineConfig<object, ClientOptions>({
  testDir: 'e2e',
  testMatch: '*.spec.ts',
  globalSetup: './e2e/buildClients.ts',
  outputDir: 'test-results',
  fullyParallel: false,
  workers: 4,
  // A busy machine is no fault of the client; what passes only the second time is reported as flaky.
  retries: process.env.CI ? 1 : 0,
  timeout: 60_000,
  expect: { timeout: 10_000 },
  reporter: [['list']],
  use: {
    ...devices['Pixel 7'],
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 1,
    locale: 'ja-JP',
    timezoneId: 'Asia/Tokyo',
    // Recording every test costs a fifth of its time; `--trace on` does so for one that fails here.
    trace: 'on-first-retry',
    launchOptions: {
      executablePath: await findBrowser(),
      args: ['--disable-background-networking', '--disable-component-update', '--disable-sync', '--disable-quic'],
    },
  },
});
