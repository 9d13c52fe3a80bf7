import { installMetaMask } from './metaMask.ts';
import { expect, signIn, test } from './test.ts';

test.use({ manifest: 'organization' });

test('a fan makes a wallet in the application; the next one on that device links MetaMask', async ({ page, platform }) => {
  const wallet = await installMetaMask(page, platform.url, `0x${'56'.repeat(32)}`);
  const connect = page.getByRole('button', { name: '連携する' });
  const sheet = page.getByRole('dialog', { name: '仮想通貨ウォレット連携' });

  async function make(answer: 'Continue' | 'Cancel') {
    await connect.click();
    await sheet.getByRole('button', { name: '作成する' }).click();
    await page.getByRole('dialog', { name: '確認' }).getByRole('button', { name: '作成する' }).click();
    await page.getByRole('link', { name: answer }).click();
    // Whoever reads the answer can restore the wallet's key.
    await page.waitForURL((url) => url.pathname === '/wallet' && url.hash === '');
  }
  await signIn(page, 'empty');
  await page.goto('/wallet');
  await make('Cancel');
  await expect(connect).toBeVisible();
  expect(await platform.count('AuthorizeWallet')).toBe(0);
  await make('Continue');
  await expect(page.getByText('ウォレットを作成しました')).toBeVisible();
  await expect(page.getByRole('button', { name: 'ウォレットを開く' })).toBeVisible();

  await page.goto('/setting');
  await page.getByText('ログアウト').click();
  await page.waitForURL('**/top');
  await signIn(page, 'edge');
  await page.goto('/wallet');
  await connect.click();
  wallet.refuse('eth_requestAccounts');
  await sheet.getByRole('button', { name: '連携する' }).click();
  await page.getByRole('alert').filter({ hasText: '処理が中断されました。' }).getByRole('button').click();

  // It is linked, but the answer never comes.
  await platform.next({ operation: 'AuthorizeWallet', drop: 'answer' });
  await connect.click();
  await sheet.getByRole('button', { name: '連携する' }).click();
  await expect(page.getByText('ウォレット連携が完了しました。')).toBeVisible();
  await expect(page.getByRole('button', { name: wallet.address.slice(0, 8) })).toBeVisible();
  expect(await platform.count('AuthorizeWallet')).toBe(2);
});
