import { expect, signIn, test } from './test.ts';

test.use({ manifest: 'organization' });

test('what a fan owns still opens when its artist has left', async ({ page, platform }) => {
  await platform.records('Item', 'i-image', { artistId: 'gone' });
  await signIn(page, 'rich');
  await page.goto('/ownedItems/i-image');
  await expect(page.getByRole('heading', { name: 'はじめての一枚' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'ミッション' })).toBeDisabled();
});
