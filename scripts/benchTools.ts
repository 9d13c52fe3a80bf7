/*
 * Helpers for benchmarks: sign in, read the page's CPU time before and after a step, and take the
 * median of the differences.
 */
import type { CDPSession, Page } from '@playwright/test';

/**
 * Sorts the given array in place. Of 60 values it takes index 30, the upper middle one; of none,
 * NaN, which is within no limit.
 */
export const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;

/** The page's CPU time so far, in milliseconds, without that of other processes. */
export async function readWork(devtools: CDPSession) {
  const { metrics } = await devtools.send('Performance.getMetrics');
  // The metric is in seconds, and is there only once the caller has sent Performance.enable.
  return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN);
}

export async function signIn(page: Page) {
  await page.goto('/login');
  await page.getByLabel('メールアドレス').fill('rich@example.com');
  await page.getByLabel('パスワード', { exact: true }).fill('demo-password-1');
  await page.getByRole('button', { name: 'ログイン', exact: true }).click();
  await page.waitForURL((url) => url.pathname !== '/login');
}
