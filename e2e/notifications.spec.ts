/*
 * Checks the list of announcements and the copy of it kept in localStorage: paging, return to the
 * same place, display without a server, removal at logout and recovery from broken data. The
 * platform's clock makes new announcements appear, and its held or dropped answers leave the
 * stored copy as the only source. Since storing happens some time after drawing, the tests wait
 * for the stored text before they reload or inspect it.
 */
import type { Page } from '@playwright/test';
import { expect, signIn, test } from './test.ts';

const path = '/officialInformation';
const hour = 3_600_000;

// Five rows are higher than this: the sixth has to be scrolled to.
test.use({ viewport: { width: 360, height: 420 } });

const rows = (page: Page) => page.locator('main li');
/**
 * The main element scrolls, not the window, so positions are read from it.
 */
const scroller = (page: Page) => page.locator('main');
const scrollToEnd = (page: Page) => scroller(page).evaluate((area) => area.scrollTo(0, area.scrollHeight));

async function loadAll(page: Page, count: number) {
  // Rows that arrive make the list longer and move its end away, so scrolling is repeated until
  // the count is right. The short timeout lets a failed attempt soon scroll again.
  await expect(async () => {
    await scrollToEnd(page);
    await expect(rows(page)).toHaveCount(count, { timeout: 500 });
  }).toPass();
}

test('announcements come page by page, and are found again on the way back', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto(path);
  await expect(rows(page)).toHaveCount(5);
  await scrollToEnd(page);
  await expect(rows(page)).toHaveCount(10);
  await scrollToEnd(page);
  await expect(rows(page)).toHaveCount(12);
  await scrollToEnd(page);
  // Pages of 5, 5 and 2 rows make 12 in three requests. The last scroll finds the list complete
  // and must not ask again.
  expect(await platform.count('OfficialInformation')).toBe(3);

  const scrollTop = await scroller(page).evaluate((area) => area.scrollTop);
  await rows(page).last().click();
  await expect(page.getByRole('heading', { level: 2 })).toHaveText('お知らせ 第1号');
  await page.goBack();
  await expect(rows(page)).toHaveCount(12);
  // The position is set some time after the rows are back, hence the polling.
  await expect.poll(() => scroller(page).evaluate((area) => area.scrollTop)).toBe(scrollTop);
  // Coming back costs a single request, three plus one, and not one for each page already loaded.
  await expect.poll(() => platform.count('OfficialInformation')).toBe(4);

  await platform.clock({ advanceMs: hour + 1000 });
  await rows(page).last().click();
  await page.goBack();
  await expect(rows(page).first()).toContainText('新着のお知らせ');
  await expect(rows(page)).toHaveCount(13);

  // More than one page is new: nothing between it and the old list may be missing.
  await platform.clock({ advanceMs: 24 * hour });
  await rows(page).last().click();
  await page.goBack();
  await expect(rows(page).first()).toContainText('43');
  // 13 rows have become 43, so 30 are new, far more than a page of five. A gap before the old rows
  // would leave the count short.
  await loadAll(page, 43);
});

test('what was seen is there at once, also with a slow server or none', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto(path);
  await expect(rows(page)).toHaveCount(5);
  await page.waitForFunction(() =>
    Object.values(localStorage).some((text) => text.includes('organizationOfficialNotifications')),
  );

  // This is never released, so the rows after the reload can only come from the device.
  await platform.next({ operation: 'OfficialInformation', hold: true });
  await page.reload();
  await expect(rows(page)).toHaveCount(5);

  await platform.next({ operation: 'OfficialInformation', times: 99, drop: 'request' });
  await page.reload();
  await expect(rows(page)).toHaveCount(5);

  // Runs before the page's own scripts on each load, so the app finds no stored copy when it
  // starts.
  await page.addInitScript(() => localStorage.removeItem('app.graphqlCache.1'));
  await page.reload();
  await expect(page.getByText('読み込めませんでした。')).toBeVisible();
  await expect(page.getByText('通知はありません。')).toHaveCount(0);
});

test('the next fan on the same device finds nothing of the one before', async ({ page }) => {
  const readStorage = () => page.evaluate(() => Object.values(localStorage).join());
  // Her name may be stored, since she writes in threads.
  const ownData = /rich@example\.com|"User:user-rich":\{[^{}]*"settings"/g;
  await signIn(page, 'rich');
  await page.goto(path);
  await expect(rows(page)).toHaveCount(5);
  await expect.poll(readStorage).toContain('official-12');
  // Two different matches, the mail address and the user's record, prove that the pattern finds
  // her data. Otherwise its finding nothing later would mean little.
  expect(new Set((await readStorage()).match(ownData)).size).toBe(2);

  await page.goto('/setting');
  await page.getByRole('button', { name: 'ログアウト' }).click();
  await page.waitForURL('**/top');
  await signIn(page, 'other');
  await page.goto(path);
  await expect(rows(page)).toHaveCount(5);
  // The check for leftovers waits until the next fan's data has been stored; on storage not yet
  // written it would prove nothing.
  await expect.poll(readStorage).toContain('official-12');
  expect((await readStorage()).match(ownData)).toBeNull();
});

test('cached data that crashed a screen is gone from the device at the next start', async ({ page }) => {
  const key = 'app.graphqlCache.1';
  await signIn(page, 'rich');
  await page.goto(`${path}/official-12`);
  const title = page.getByRole('heading', { level: 2, name: 'メンテナンスのお知らせ' });
  await expect(title).toBeVisible();
  await page.addInitScript((name) => {
    // Not with every load: by the next one the server's answer is stored, with the same title.
    if (!sessionStorage.getItem('breaksData')) return;
    sessionStorage.removeItem('breaksData');
    const text = localStorage.getItem(name) ?? '';
    // An object where the screen expects text makes drawing it fail. If the title isn't found, the
    // stored text stays as it is.
    localStorage.setItem(name, text.replace('"title":"メンテナンスのお知らせ"', '"title":{"odd":"answer"}'));
  }, key);
  const crash = page.getByText('500');
  // On a busy machine, restoring the data may take too long: then the server's answer is shown instead.
  await expect(async () => {
    await page.waitForFunction((name) => localStorage.getItem(name)?.includes('"title":"メンテナンスのお知らせ"'), key);
    await page.evaluate(() => sessionStorage.setItem('breaksData', 'yes'));
    await page.reload();
    await expect(crash.or(title)).toBeVisible();
    // Doesn't wait, and needn't, as one of the two is visible by now. If it is the title, this
    // fails and the whole attempt is repeated.
    expect(await crash.isVisible()).toBe(true);
  }).toPass();
  // The reload has to wait until the broken title has left the storage, or it could crash again.
  await page.waitForFunction((name) => !localStorage.getItem(name)?.includes('"odd"'), key);
  await page.reload();
  await expect(title).toBeVisible();
});
