/*
 * Checks the collection pages on a phone-sized screen: items under their label, titles known
 * beforehand, and the way back to the same tile. `openAndReturn` does the scrolling and measuring
 * for both long lists. The other tests use `platform` to fail or delay `CollectionDetail`, and
 * arrange that before the step whose request is to meet it.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, signIn, test } from './test.ts';

test.use({ viewport: { width: 360, height: 740 } });

/** Opens the last of the tiles, goes back, and expects to find it where it stood. */
async function openAndReturn(page: Page, tiles: Locator, total: number) {
  // Scrolling to the last tile can bring more tiles, so both steps repeat until `total` is
  // reached. The short timeout of 500 ms gives way to the next scroll soon.
  await expect(async () => {
    await tiles.last().scrollIntoViewIfNeeded();
    await expect(tiles).toHaveCount(total, { timeout: 500 });
  }).toPass();
  const [address, href] = [page.url(), await tiles.last().getAttribute('href')];
  await tiles.last().scrollIntoViewIfNeeded();
  // Measured after an explicit scroll. A click scrolls by itself if it has to, and would then move
  // the tile away from the position noted here.
  const before = await tiles.last().boundingBox();
  await tiles.last().click();
  await expect(page).toHaveURL(new RegExp(`${href}$`));
  await page.goBack();
  await expect(page).toHaveURL(address);
  // Polled, since the address can change before the scroll position is restored. The fallbacks
  // differ, 0 against -1, so two missing boxes don't count as the same place.
  await expect.poll(async () => Math.round((await tiles.last().boundingBox())?.y ?? 0)).toBe(Math.round(before?.y ?? -1));
}

test('each label of a collection shows its own items, whichever answer comes last', async ({ page, platform }) => {
  // A link from before the artist renamed a label.
  await page.goto('/collections/col-labels?label=Winter');
  const tab = (name: string) => page.getByRole('tab', { name });
  const tiles = page.locator('a[href*="/collections/col-labels/items/"]');
  await expect(tiles.nth(2)).toBeVisible();

  // Up to 20 requests fail, so a repeated one can't succeed before the message is seen. `reset`
  // drops the remaining failures before the button loads again.
  await platform.next({ operation: 'CollectionDetail', times: 20, status: 500 });
  await tab('秋').click();
  await expect(page.getByText('読み込めませんでした。')).toBeVisible();
  await platform.reset();
  await page.getByRole('button', { name: 'もう一度読み込む' }).click();
  await expect(tiles).toHaveCount(2);
  await expect(tab('秋')).toHaveAttribute('aria-selected', 'true');

  await platform.next({ operation: 'CollectionDetail', hold: true });
  // Awaited from before the click, or the request could be missed. The answer for 冬 stays held
  // until 秋 is chosen again, and `finished` waits for its whole body. Were it shown under the
  // wrong label, the two tiles would become none.
  const winter = page.waitForRequest((request) => !!request.postData()?.includes('CollectionDetail'));
  await tab('冬').click();
  await tab('秋').click();
  await platform.release();
  await (await (await winter).response())?.finished();
  await expect(tiles).toHaveCount(2);
  await tab('冬').click();
  await expect(tiles).toHaveCount(0);
  await tab('秋').click();
  await tiles.first().click();
  await expect(tab('秋')).toHaveCount(0);
  await page.goBack();
  await expect(tab('秋')).toHaveAttribute('aria-selected', 'true');
  await expect(tiles).toHaveCount(2);
  await tab('春と夏').click();
  await expect(tiles.nth(2)).toBeVisible();
});

test('who knows a collection from a friend’s page never sees their own items as missing', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/userProfile/user-edge/collections/col-labels');
  const tiles = page.locator('main a[href*="/items/"], main a[href^="/ownedItems/"]');
  await expect(tiles.nth(2)).toBeVisible();
  // Set once the friend's page shows its items, so that the failure meets the request of the next
  // address.
  await platform.next({ operation: 'CollectionDetail', times: 20, status: 500 });
  await page.waitForLoadState('networkidle');
  await page.goto('/collections/col-labels');
  await expect(page.getByText('読み込めませんでした。')).toBeVisible();
  await expect(tiles).toHaveCount(0);
});

test('a fan leafs through a collection and through all they own, and comes back to the same tile', async ({ page }) => {
  await signIn(page, 'rich');
  await page.goto('/collections/col-labels');
  await openAndReturn(page, page.locator('main a[href^="/ownedItems/"], main a[href*="/items/"]'), 30);
  // The bar has come in front of the image.
  await expect(page.getByText('四季のアルバム').first()).toBeInViewport();

  await page.goto('/myOwnedItems');
  await openAndReturn(page, page.locator('main a[href^="/ownedItems/"]'), 69);
});

test('a collection known from the list opens with its title, whatever becomes of the rest', async ({ page, platform }) => {
  await page.goto('/collections');
  const card = page.getByRole('link', { name: /四季のアルバム/ });
  await expect(card).toBeVisible();
  // The list is already loaded here, so the title has a source although the collection's own
  // request fails.
  await platform.next({ operation: 'CollectionDetail', times: 20, status: 500 });
  await card.click();
  await expect(page.getByRole('heading', { name: '四季のアルバム' })).toBeVisible();
  await expect(page.getByText('読み込めませんでした。')).toBeVisible();
  await platform.reset();
  await page.getByRole('button', { name: 'もう一度読み込む' }).click();
  await expect(page.getByRole('tab', { name: '秋' })).toBeVisible();
});
