import type { Page } from '@playwright/test';
import { expect, signIn, test } from './test.ts';

test.use({ viewport: { width: 390, height: 844 } });

const points = (page: Page, balance: string) =>
  expect(page.getByText(balance, { exact: true }).first()).toBeVisible({ timeout: 15_000 });

test('points are paid once by who loads the page anew and buys again, while the first payment hangs', async ({
  page,
  platform,
}) => {
  await signIn(page, 'edge');
  await page.goto('/wallet/prepaidPoint/charge');
  const buy = async () => {
    await page.getByRole('button', { name: '¥1,000' }).first().click();
    await page.getByRole('button', { name: '購入する' }).click();
  };
  await platform.next({ operation: 'ChargePrepaidPoint', hold: true });
  await buy();
  await expect.poll(() => platform.count('ChargePrepaidPoint')).toBe(1);
  await page.reload();
  await points(page, '299');
  await buy();
  await platform.release();
  await page.getByRole('button', { name: 'OK' }).click();
  await points(page, '1,499');

  // Who sees them there and buys again wants more.
  await buy();
  await page.getByRole('button', { name: 'OK' }).click();
  await points(page, '2,699');
});

test('a comment that hangs comes once, though the fan leaves the thread and writes it again', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/threads');
  const open = () => page.getByRole('article').first().getByRole('link').first().click();
  await open();
  const composer = page.getByRole('form', { name: 'コメントを送る' });
  const write = async () => {
    await composer.getByRole('textbox').fill('窓辺で聴きました');
    await composer.getByRole('button', { name: '送信' }).click();
  };
  await platform.next({ operation: 'CreateArtistThreadComment', hold: true });
  await write();
  await expect.poll(() => platform.count('CreateArtistThreadComment')).toBe(1);
  await page.goBack();
  await open();
  await write();
  await platform.release();
  await page.reload();
  await expect(page.getByText('窓辺で聴きました')).toHaveCount(1);
});
