/*
 * Two browser tests follow a fan who links a wallet. The first, on the website, makes the in-app
 * wallet by way of a consent page, with a failure planted at one step after another, then opens,
 * closes and signs out of it, and finally links MetaMask for a second fan in the same tab. What
 * happens to the platform adds up over the whole test, so the order of the steps decides the
 * counts. The second test simulates a phone, where the wallet opens through `Browser.open` and
 * MetaMask asks for a password first.
 */
import type { Page } from '@playwright/test';
import { installMetaMask } from './metaMask.ts';
import { simulatePhone } from './phone.ts';
import { closeMessage, expect, signIn, test } from './test.ts';

test.use({ manifest: 'organization' });

test('a fan makes a wallet in the application; the next one on that device links MetaMask', async ({ page, platform }) => {
  const wallet = await installMetaMask(page, platform.url, `0x${'56'.repeat(32)}`);
  // Takes the tab as an argument because `openForgedLink` looks for the same button in a second
  // tab, while `connect` is bound to the first.
  const connectButton = (tab: Page) => tab.getByRole('button', { name: '連携する' });
  const connect = connectButton(page);
  const sheet = page.getByRole('dialog', { name: '仮想通貨ウォレット連携' });

  // Anybody can create a session in a fan's name, with a key of their own, and send a link that contains it.
  const planted = { sessionId: `0x${'78'.repeat(32)}`, accessToken: 'planted' };
  // The record belongs to the fan who signs in below and ends an hour from now (3,600,000 ms), so
  // neither a wrong owner nor an expired session can be the reason why the link has no effect.
  await platform.records('InAppWalletSession', 'planted', { ...planted, userId: 'user-empty', endsAt: Date.now() + 3_600_000 });
  // With the `g` flag, `match` returns null and not an empty array when no cookie or storage key
  // fits, which is why the checks ask for null.
  const findWalletKeys = () => page.evaluate(() => `${document.cookie} ${Object.keys(localStorage)}`.match(/\bauth_store\S*/g));
  async function openForgedLink(tab: Page) {
    await tab.goto('/setting');
    // The session goes in twice, as plain query parameters and as Base64 of its JSON in the hash.
    // Whichever the page might read, the button for linking has to remain and no key may be
    // stored.
    await tab.goto(`/wallet?${new URLSearchParams(planted)}#b64Params=${btoa(JSON.stringify(planted))}`);
    await expect(connectButton(tab)).toBeVisible();
    expect(await findWalletKeys()).toBeNull();
  }

  async function createWallet() {
    // The sheet has a button of the same name, which links MetaMask.
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await connect.click();
    await sheet.getByRole('button', { name: '作成する' }).click();
    await page.getByRole('dialog', { name: '確認' }).getByRole('button', { name: '作成する' }).click();
  }
  // Opens the link in a second tab while the first waits on the consent page, so that each answer
  // is given with the other session freshly presented to the same browser context.
  async function answerConsent(answer: 'Continue' | 'Cancel') {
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
  // `times: 1` fails only the first attempt; the following ones reach the network again.
  await page.route('**/store/set', (route) => route.abort(), { times: 1 });
  await createWallet();
  await closeMessage(page, 'ネットワークエラーが発生しました。');
  // After Back, browsers may show the page as it was when it was left: here it isn't left at all.
  await page.route('**/wallet-service/start*', (route) => route.fulfill({ status: 204 }), { times: 1 });
  // A 204 has no content, so the browser stays on the page it is on. The first call therefore ends
  // where it began, and the second has to work from that same page and reach the consent page.
  await createWallet();
  await createWallet();
  await page.waitForURL('**/consent?*');
  await page.goBack();
  await createWallet();
  await answerConsent('Cancel');
  await expect(connect).toBeVisible();
  // To cancel is a choice and not a failure: the button returns without a message.
  await expect(page.getByRole('alert')).toBeHidden();
  await page.route('**/auth/session', (route) => route.abort(), { times: 1 });
  await createWallet();
  await answerConsent('Continue');
  await closeMessage(page, 'ネットワークエラーが発生しました。');
  // The session request failed after the consent, so nothing was authorized yet. The next round is
  // then the first to count.
  expect(await platform.count('AuthorizeWallet')).toBe(0);
  await createWallet();
  await answerConsent('Continue');
  await expect(page.getByText('ウォレットを作成しました')).toBeVisible();

  // The page that shows the wallet gets the session only once it is opened. Back closes it, and a sign-out removes it.
  await page.getByRole('button', { name: '戻る' }).click();
  const openFromMenu = async (name: string) => {
    await page.getByRole('button', { name: 'メニュー' }).click();
    await page.getByRole('link', { name, exact: true }).click();
  };
  await openFromMenu('ウォレット');
  // `frames()` includes the main frame, so a length of 1 means that there is no iframe before the
  // wallet is opened.
  expect(page.frames()).toHaveLength(1);
  await page.getByRole('button', { name: 'ウォレットを開く' }).click();
  const address = await page.frameLocator('iframe').getByText(/^0x/).innerText();
  // Eight characters of the address are "0x" and its first six digits.
  await expect(page.getByRole('button', { name: address.slice(0, 8) })).toBeVisible();
  expect(await findWalletKeys()).not.toBeNull();
  // Closed by its own button, it leaves no step behind.
  await page.frameLocator('iframe').getByRole('button', { name: 'Close' }).click();
  await page.getByRole('button', { name: 'ウォレットを開く' }).click();
  await expect(page.frameLocator('iframe').getByText(address)).toBeVisible();
  await page.goBack();
  await expect(page.locator('iframe')).toBeHidden();
  await page.getByRole('button', { name: '戻る' }).click();
  await openFromMenu('設定');
  await page.getByText('ログアウト').click();
  await page.waitForURL('**/top');
  // After Back the iframe only had to be hidden; after the sign-out it has to be gone from the
  // document.
  await expect(page.locator('iframe')).toHaveCount(0);
  expect(await findWalletKeys()).toBeNull();
  await signIn(page, 'edge');
  await page.goto('/wallet');
  await connect.click();
  // The refusal is set before the click, because the click is what makes the page ask MetaMask for
  // its accounts.
  wallet.refuse('eth_requestAccounts');
  await sheet.getByRole('button', { name: '連携する' }).click();
  await closeMessage(page, '処理が中断されました。');

  // It is linked, but the answer never comes.
  await platform.next({ operation: 'AuthorizeWallet', drop: 'answer' });
  await connect.click();
  await sheet.getByRole('button', { name: '連携する' }).click();
  await expect(page.getByText('ウォレット連携が完了しました。')).toBeVisible();
  await expect(page.getByRole('button', { name: wallet.address.slice(0, 8) })).toBeVisible();
  // One comes from the in-app wallet of the first fan, the other from MetaMask here.
  expect(await platform.count('AuthorizeWallet')).toBe(2);
  const sent = (await platform.operations()).findLast(({ operation }) => operation === 'AuthorizeWallet');
  // An Ethereum address may mix upper and lower case as a checksum; the page sends it in lower
  // case, so the expected value is converted as well.
  expect(sent?.variables).toMatchObject({ inputs: { publicAddress: wallet.address.toLowerCase() } });

  // MetaMask outlives the account, so its fans aren't warned.
  await page.goto('/setting/deactivation');
  // A count of 0 would also hold before the page has asked for its data, so the check of the
  // absent link waits until the network is quiet.
  await page.waitForLoadState('networkidle');
  await expect(page.getByRole('link', { name: 'メンバーシップを確認する' })).toBeVisible();
  await expect(page.getByRole('link', { name: 'ウォレットを確認する' })).toHaveCount(0);
});

test('the application for phones opens the in-app wallet on the website, and keeps fans without a password from MetaMask', async ({
  page,
}) => {
  const phone = await simulatePhone(page, 'ios', {
    'Browser.open': null,
    'FirebaseAuthentication.signInWithTwitter': {
      credential: { accessToken: 'token.demo_twitter', secret: 'secret.demo_twitter' },
    },
  });
  await signIn(page, 'other');
  await page.goto('/setting/deactivation');
  // The wallet is lost with the account.
  await page.getByRole('link', { name: 'ウォレットを確認する' }).click();
  await page.getByRole('button', { name: 'ウォレットを開く' }).click();
  // The call arrives some time after the click, hence the poll. It carries an address of the
  // website, not a screen within the application.
  await expect.poll(() => phone.calls('Browser.open')).toEqual([{ url: 'https://localhost/wallet' }]);

  await page.goto('/setting');
  await page.getByText('ログアウト').click();
  await page.waitForURL('**/top');
  await page.goto('/login');
  // This sign-in sets no password, which leads to the message at the end.
  await page.getByRole('button', { name: 'Twitterで続ける' }).click();
  await page.waitForURL('**/home');
  await page.goto('/artists/artist-1/store/items/s-nft');
  await page.getByRole('button', { name: '連携する' }).click();
  await page.getByRole('dialog').getByRole('button', { name: '連携する' }).click();
  await closeMessage(page, 'MetaMaskとの連携には、パスワードの設定が必要です。');
  // Still a single page, so the refusal came without opening a tab for MetaMask.
  expect(page.context().pages()).toHaveLength(1);
});
