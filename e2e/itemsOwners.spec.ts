/*
 * Checks who is shown as owner of an item, to whom, and in which order. The item's lists are
 * longer than one page, so the tests depend on further pages being loaded, by scrolling or by the
 * search itself.
 */
import { expect, signIn, test } from './test.ts';

test('every owner of an item is listed once, the fan’s own copies first', async ({ page }) => {
  await signIn(page, 'rich');
  await page.goto('/ownedItems/i-owners/information');
  const rows = page.locator('tbody tr');
  await expect(rows.first()).toContainText('#3');
  // Scrolling to the last row loads more rows, so it is repeated until all 65 are there.
  await expect(async () => {
    await rows.last().scrollIntoViewIfNeeded();
    await expect(rows).toHaveCount(65, { timeout: 500 });
  }).toPass();
  const numbers = await page
    .locator('tbody')
    .getByText(/^#\d+$/)
    .allTextContents();
  // The fan's own copies #3 and #12 come before #1. With 65 different numbers in 65 rows, no copy
  // is listed twice.
  expect(numbers.slice(0, 3)).toEqual(['#3', '#12', '#1']);
  expect(new Set(numbers).size).toBe(65);
});

test('the one fan who would trade is found behind pages of those who won’t', async ({ page }) => {
  await signIn(page, 'edge');
  await page.goto('/collections/col-plain/items/i-want');
  await page.getByRole('button', { name: 'トレードできるユーザーを確認' }).click();
  await expect(page.getByText('保有枚数 2')).toBeVisible();

  await page.goto('/collections/col-plain/items/i-nobody');
  await page.getByRole('button', { name: 'トレードできるユーザーを確認' }).click();
  await expect(page.getByText('ユーザーはいません')).toBeVisible();
});

test('only who is signed in reads how many copies the owner of a shared item has', async ({ page }) => {
  // Matches `/ 30` as well as `3 / 30`, so one locator serves both the guest and the signed-in
  // fan.
  const copies = page.getByText(/\/ 30$/);
  await page.goto('/userProfile/user-other/ownedItems/i-want');
  await expect(copies).toHaveText('/ 30');
  await signIn(page, 'edge');
  await page.goto('/userProfile/user-other/ownedItems/i-want');
  await expect(copies).toHaveText('3 / 30');
});
