/*
 * Checks on the page of an owned item that it opens without its artist, and that its protection
 * can be switched repeatedly.
 */
import { expect, signIn, test } from './test.ts';

test.use({ manifest: 'organization' });

test('what a fan owns still opens when its artist has left', async ({ page, platform }) => {
  await platform.records('Item', 'i-image', { artistId: 'gone' });
  await signIn(page, 'rich');
  await page.goto('/ownedItems/i-image');
  await expect(page.getByRole('heading', { name: 'はじめての一枚' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'ミッション' })).toBeDisabled();
});

test('a fan protects an item, and can trade it again', async ({ page }) => {
  await signIn(page, 'rich');
  await page.goto('/ownedItems/i-image');
  const choose = async (label: string) => {
    await page.getByRole('button', { name: 'メニュー' }).click();
    await page.getByRole('button', { name: label }).click();
    // The menu must have closed by itself, because the next round starts with a tap on the page
    // beneath it.
    await expect(page.getByRole('dialog')).toHaveCount(0);
  };
  await choose('プロテクトに設定');
  await choose('プロテクトを解除');
  await choose('プロテクトに設定');
});
