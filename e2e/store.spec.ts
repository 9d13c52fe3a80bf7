/*
 * Checks the store's list on a narrow screen: loading more by scrolling, ordering, keyword search,
 * the way back from an item and another try after a failure. The tests count the links that
 * cards() finds, 10 for the first page and 30 for the whole list. Through the platform control
 * they hold or fail a search and move the server's time; the browser's clock is separate and has
 * to be moved along with it.
 */
import type { Page } from '@playwright/test';
import { expect, signIn, test } from './test.ts';

test.use({ viewport: { width: 360, height: 740 } });

const cards = (page: Page) => page.locator('main a[href*="/store/items/"]:visible');
const chooseOrder = async (page: Page, name: string) => {
  await page.getByRole('button', { name: '並び替え' }).click();
  await page.getByRole('menuitemradio', { name }).click();
};

/** Scrolls until the whole list has loaded. */
const loadAll = (page: Page, total: number) =>
  expect(async () => {
    // Each attempt scrolls to what is the last card by then, which makes the list load more. The
    // short timeout below ends an attempt early, so that the next scroll comes soon.
    await cards(page).last().scrollIntoViewIfNeeded();
    await expect(cards(page)).toHaveCount(total, { timeout: 500 });
  }).toPass();

test('a guest leafs through all that is for sale now, and finds what comes out later when its time has come', async ({
  page,
  platform,
}) => {
  await page.clock.install();
  await page.goto('/store');
  await expect(cards(page).first()).toContainText('三枚そろえたい星');
  await loadAll(page, 30);
  // These three checks need the whole list: a text on a page that is still to come would count as
  // absent, too.
  await expect(page.getByText('下書きのままの歌')).toHaveCount(0);
  await expect(page.getByText('おやすみ中のレコード')).toHaveCount(0);
  await expect(page.getByText('二時間後の星')).toHaveCount(0);

  await page.clock.fastForward('02:01:00');
  // Both clocks move by the same 121 minutes (02:01:00), just past the two hours in the item's
  // name.
  await platform.clock({ advanceMs: 121 * 60_000 });
  await page.reload();
  await expect(cards(page).first()).toContainText('二時間後の星');
});

test('a new order clears the list at once, and a late answer in the old one stays out of it', async ({ page, platform }) => {
  await page.goto('/store');
  await expect(cards(page)).toHaveCount(10);
  await platform.next({ operation: 'search', hold: true });
  // Listens before the order is chosen, or the request could be missed. It is awaited after the
  // release.
  const late = page.waitForRequest((request) => !!request.postData()?.includes('price_asc'));
  await chooseOrder(page, '安い順');
  await expect(cards(page)).toHaveCount(0);
  await chooseOrder(page, '高い順');
  await expect(cards(page).first()).toContainText('夜明けの約束');
  await platform.release();
  // Without waiting for the late answer to arrive in full, the checks below could pass before it
  // had a chance to spoil the list.
  await (await (await late).response())?.finished();
  await expect(cards(page)).toHaveCount(10);
  await expect(cards(page).first()).toContainText('5,000');
  await loadAll(page, 30);
  await expect(cards(page).last()).toContainText('はじめましての星');
});

test('a keyword arrives as it was typed, and one of blanks leads nowhere', async ({ page }) => {
  await signIn(page, 'rich');
  await page.goto('/store');
  const keyword = page.getByRole('searchbox');
  await keyword.fill('  ');
  await keyword.press('Enter');
  await keyword.fill('A&B #1');
  await keyword.press('Enter');
  await expect(page.getByRole('heading', { name: 'A&B #1', exact: true })).toBeVisible();
  await expect(cards(page)).toHaveCount(1);
  await expect(cards(page)).toContainText('A&B #1 <b>x</b> {{point}} $t(common:gacha)');
  // One step back reaches the plain store, so the blanks have added no entry to the history.
  await page.goBack();
  await expect(page).toHaveURL(/\/store$/);
  await expect(keyword).toHaveValue('');

  // The search also finds items by the name of their collection.
  await keyword.fill('遠い星');
  await keyword.press('Enter');
  await expect(cards(page)).toHaveCount(3);
});

test('whoever looks at an item far down comes back to it, and finds what has come out meanwhile', async ({ page, platform }) => {
  // Searches within the same ten seconds are answered from memory, and the way back may take longer here.
  const now = Date.now();
  await page.clock.setFixedTime(now);
  await page.goto('/store');
  await loadAll(page, 30);
  // Found by its address, as its position shifts when a newer item appears at the top.
  const item = page.locator(`main a[href="${await cards(page).nth(25).getAttribute('href')}"]`);
  await item.click();
  await expect(item).toBeHidden();

  // The service bills each search: on a quick way back, the client answers from memory.
  const searches: string[] = [];
  page.on('request', (request) => request.url().includes('/queries') && searches.push(request.postData() ?? ''));
  await page.goBack();
  await expect(item).toBeInViewport();
  await item.click();
  await expect(item).toBeHidden();
  expect(searches.filter((search) => !search.includes('NOT objectID'))).toEqual([]);

  await page.clock.setFixedTime(now + 121 * 60_000);
  await platform.clock({ advanceMs: 121 * 60_000 });
  await page.goBack();
  await expect(cards(page).first()).toContainText('二時間後の星');
  await expect(item).toBeInViewport();
});

test('a failed search offers another try, for the first page and for the next', async ({ page, platform }) => {
  await platform.next({ operation: 'search', status: 500 });
  await page.goto('/store');
  const retryButton = page.getByRole('button', { name: 'もう一度読み込む' });
  await expect(retryButton).toBeVisible();
  await expect(page.getByText('アイテムがありません')).toHaveCount(0);
  await retryButton.click();
  await expect(cards(page)).toHaveCount(10);

  // Set after the first page has arrived, so that the failure hits the search for the next one.
  await platform.next({ operation: 'search', status: 500 });
  await cards(page).last().scrollIntoViewIfNeeded();
  await retryButton.click();
  await loadAll(page, 30);
});

test('a search cannot be made to show unpublished items by its address', async ({ page }) => {
  const searches: string[] = [];
  page.on('request', (request) => request.url().includes('/queries') && searches.push(request.postData() ?? ''));
  await page.goto(`/store/search?artistId=${encodeURIComponent('x OR isPublished:false')}`);
  await expect(page.getByText('アイテムがありません')).toBeVisible();
  // Read after the empty text has appeared, when a search sent on opening the page would already
  // be recorded.
  expect(searches).toEqual([]);
});
