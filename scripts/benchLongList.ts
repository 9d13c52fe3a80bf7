import type { Browser, CDPSession, Page } from '@playwright/test';
import { announcements } from '../packages/platform/world/announcements.ts';
import { median, readWork, signIn } from './benchTools.ts';

/** How much longer than 100 rows 1,000 may take. */
const limit = 2;
const rounds = 9;
const key = 'app.graphqlCache.1';
const path = '/officialInformation';

async function openFirst(page: Page) {
  await signIn(page);
  await page.goto(path);
  await page.locator('main li').first().waitFor();
  await page.waitForFunction((name) => localStorage.getItem(name)?.includes('official-12'), key);
}

/** Fills the stored Apollo cache as if the fan had scrolled down this far. */
async function fillCache(page: Page, count: number) {
  const rows = announcements.where(({ createdAt }) => createdAt < Date.now()).sort((a, b) => b.createdAt - a.createdAt);
  await page.addInitScript(
    ([name, seen]) => {
      const kept = JSON.parse(localStorage.getItem(name) ?? '{}');
      const list = kept.data?.ROOT_QUERY.organizationOfficialNotifications;
      if (!list) return;
      const model = kept.data['OrganizationNotification:official-12'];
      for (const { id, title } of seen) kept.data[`OrganizationNotification:${id}`] = { ...model, id, title };
      list.edges = seen.map(({ id }) => ({ __typename: 'Edge', node: { __ref: `OrganizationNotification:${id}` } }));
      localStorage.setItem(name, JSON.stringify(kept));
    },
    [key, rows.slice(0, count).map(({ id, title }) => ({ id, title }))] as const,
  );
}

interface List {
  page: Page;
  devtools: CDPSession;
}

/** The CPU time from the tap on Back until the rows are rendered. */
async function measureOpening({ page, devtools }: List) {
  await page.locator('main li a').first().click();
  await page.locator('main h2').waitFor();
  const before = await readWork(devtools);
  await page.evaluate(async () => {
    history.back();
    while (document.querySelectorAll('main li').length < 10) await new Promise(requestAnimationFrame);
    await new Promise(requestAnimationFrame);
  });
  return (await readWork(devtools)) - before;
}

/** Compares opening a list with 1,000 cached rows with one with 100. */
export async function benchLongList(browser: Browser, baseURL: string) {
  // Older than those of the demo world. The server has them as well, or its answer would cut the cached list short.
  for (let number = 1; number <= 1000; number += 1) {
    const createdAt = Date.now() - 30 * 86_400_000 - number;
    announcements.put({ id: `old-${number}`, title: `Announcement ${number}`, body: '', link: null, createdAt });
  }

  async function openList(count: number): Promise<List> {
    const context = await browser.newContext({ baseURL, viewport: { width: 360, height: 740 }, locale: 'ja-JP' });
    const page = await context.newPage();
    await openFirst(page);
    await fillCache(page, count);
    const isFilled = () => page.getByText('Announcement 1', { exact: true }).waitFor({ timeout: 5000 });
    // On a busy machine the application may start before its cache has been read.
    await page.reload();
    await isFilled().catch(async () => {
      await page.reload();
      await isFilled();
    });
    const devtools = await context.newCDPSession(page);
    await devtools.send('Performance.enable', { timeDomain: 'threadTicks' });
    return { page, devtools };
  }

  const [few, many] = [await openList(100), await openList(1000)];
  const times: [number, number][] = [];
  for (let round = 0; round < rounds; round += 1) times.push([await measureOpening(few), await measureOpening(many)]);

  const [short, long] = [median(times.map(([time]) => time)), median(times.map(([, time]) => time))];
  const ratio = long / short;
  console.log(
    `announcements from the cache: 100 rows ${short.toFixed(0)} ms, 1,000 rows ${long.toFixed(0)} ms: ${ratio.toFixed(2)} times as long (limit ${limit})`,
  );
  return ratio <= limit;
}
