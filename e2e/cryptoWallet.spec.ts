import type { Page } from '@playwright/test';
import { installMetaMask } from './metaMask.ts';
import { closeMessage, expect, signIn, test } from './test.ts';

test.use({ manifest: 'organization' });

test('a fan makes a wallet in the application; the next one on that device links MetaMask', async ({ page, platform }) => {
  const wallet = await installMetaMask(page, platform.url, `0x${'56'.repeat(32)}`);
  const connectButton = (tab: Page) => tab.getByRole('button', { name: '連携する' });
  const connect = connectButton(page);
  const sheet = page.getByRole('dialog', { name: '仮想通貨ウォレット連携' });

  // Anybody can create a session in a fan's name, with a key of their own, and send a link that contains its id.
  await platform.records('InAppWalletSession', 'planted', { userId: 'user-empty', endsAt: Date.now() + 3_600_000 });
  async function openForgedLink(tab: Page) {
    await tab.goto('/setting');
    await tab.goto(`/wallet#b64Params=${btoa(JSON.stringify({ sessionId: 'planted' }))}`);
    await expect(connectButton(tab)).toBeVisible();
    expect(await tab.evaluate(() => localStorage.getItem('openlogin_store'))).toBeNull();
  }

  async function createWallet(answer: 'Continue' | 'Cancel') {
    await connect.click();
    await sheet.getByRole('button', { name: '作成する' }).click();
    await page.getByRole('dialog', { name: '確認' }).getByRole('button', { name: '作成する' }).click();
    await page.waitForURL('**/consent?*');
    const other = await page.context().newPage();
    await openForgedLink(other);
    await other.close();
    await page.getByRole('link', { name: answer }).click();
    // The answer is removed from the address, since whoever reads it can restore the wallet's key.
    await page.waitForURL((url) => url.pathname === '/wallet' && url.hash === '');
  }
  await signIn(page, 'empty');
  await openForgedLink(page);
  await createWallet('Cancel');
  await expect(connect).toBeVisible();
  expect(await platform.count('AuthorizeWallet')).toBe(0);
  await openForgedLink(page);
  await createWallet('Continue');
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
  await closeMessage(page, '処理が中断されました。');

  // It is linked, but the answer never comes.
  await platform.next({ operation: 'AuthorizeWallet', drop: 'answer' });
  await connect.click();
  await sheet.getByRole('button', { name: '連携する' }).click();
  await expect(page.getByText('ウォレット連携が完了しました。')).toBeVisible();
  await expect(page.getByRole('button', { name: wallet.address.slice(0, 8) })).toBeVisible();
  expect(await platform.count('AuthorizeWallet')).toBe(2);
  const sent = (await platform.operations()).findLast(({ operation }) => operation === 'AuthorizeWallet');
  expect(sent?.variables).toMatchObject({ inputs: { publicAddress: wallet.address.toLowerCase() } });
});
