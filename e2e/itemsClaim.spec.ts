/*
 * Follows codes for items and gacha tickets from the scanned address to the claim: as a guest who
 * signs up first, as a signed-in fan, and with a code that doesn't exist. The `platform` fixture
 * makes the next call of a named operation fail or lose its answer, and the test then taps again
 * as a fan would. A claim that was carried out without the page learning of it must still end in
 * success for the same fan.
 */
import { closeNetworkError, expect, signIn, test } from './test.ts';

const address = '/items/i-qr/serials/qr-a';

test('a guest scans a code, signs up and claims the item; the next one comes too late', async ({
  page,
  platform,
  browser,
  baseURL,
}) => {
  await page.goto(address);
  await page.getByRole('button', { name: '会員登録してアイテムを獲得する' }).click();
  await page.getByRole('link', { name: '新しくはじめる' }).click();
  await page.getByLabel('ニックネーム').fill('Mio');
  await page.getByLabel('メールアドレス').fill('mio@example.com');
  await page.getByLabel('パスワード', { exact: true }).fill('fan-pass-1');
  await page.getByRole('button', { name: '登録', exact: true }).click();
  await expect(page.getByLabel('認証コード')).toBeVisible();
  // Without a mail the field stays empty, and the test fails at the next steps instead of with a
  // type error here.
  const [mail] = await platform.mail();
  await page.getByLabel('認証コード').fill(mail?.code ?? '');
  await page.getByRole('button', { name: '認証', exact: true }).click();

  // Signing up leads back to the scanned address. The item isn't claimed on the way; the fan still
  // has to tap.
  await page.waitForURL(`**${address}`);
  await page.getByRole('button', { name: 'アイテムを獲得する' }).click();
  // The two clicks must end in one claim, which the count of 1 confirms below.
  await page.getByRole('button', { name: '獲得する', exact: true }).dblclick();
  const completion = page.getByRole('dialog', { name: 'アイテムを獲得しました' });
  await expect(completion.getByRole('heading')).toBeVisible();
  expect(await platform.count('ObtainSerial')).toBe(1);
  await page.keyboard.press('Escape');
  await completion.getByRole('link', { name: 'アイテムを確認する' }).click();
  await page.waitForURL('**/ownedItems/i-qr');
  await expect(page.getByRole('heading', { name: '会場限定 きらめき' })).toBeVisible();

  // A second context has its own cookies and storage, so another fan can sign in while the first
  // stays signed in.
  const next = await (await browser.newContext({ baseURL, locale: 'ja-JP' })).newPage();
  await signIn(next, 'edge');
  await next.goto(address);
  await expect(next.getByRole('button', { name: '現在、獲得できません' })).toBeDisabled();
  await next.context().close();
});

test('a claim whose answer is lost, or that never arrived, can be tried again until it succeeds', async ({ page, platform }) => {
  const claim = page.getByRole('button', { name: '獲得する', exact: true });
  await signIn(page, 'edge');
  await page.goto('/items/i-qr/serials/qr-b');
  await page.getByRole('button', { name: 'アイテムを獲得する' }).click();
  await platform.next({ operation: 'ObtainSerial', status: 503 });
  await claim.click();
  await closeNetworkError(page);
  // The first try failed with a 503. This one reaches the platform and only its answer is lost, so
  // the try after the reload concerns an item the fan may already have.
  await platform.next({ operation: 'ObtainSerial', drop: 'answer' });
  await claim.click();
  await closeNetworkError(page);
  // The camera opens the address anew.
  await page.reload();
  await page.getByRole('button', { name: 'アイテムを獲得する' }).click();
  await claim.click();
  await expect(page.getByRole('dialog', { name: 'アイテムを獲得しました' }).getByRole('heading')).toBeVisible();

  await page.goto('/gachaTickets/organization:org-velmiranoste-001/serials/qr-t3');
  await page.getByRole('button', { name: 'ガチャチケットを獲得する' }).click();
  await platform.next({ operation: 'ObtainGachaTicketSerial', drop: 'answer' });
  await claim.click();
  await closeNetworkError(page);
  // Here the second tap follows without a reload, so the page that saw the error has to finish the
  // claim itself.
  await claim.click();
  await expect(page.getByRole('dialog', { name: 'ガチャチケットを獲得しました' }).getByRole('heading')).toBeVisible();
  await page.reload();
  await expect(page.getByRole('button', { name: '獲得済み' })).toBeDisabled();
});

test('a code that could not be looked up can be looked up again, and an unknown one offers nothing', async ({
  page,
  platform,
}) => {
  const offer = page.getByRole('button', { name: '会員登録してチケットを獲得する' });
  await page.goto('/gachaTickets/organization:org-velmiranoste-001/serials/qr-t3');
  // Matches an amount such as `x3` standing alone, which shows that the code was looked up.
  await expect(page.getByText(/^x\d+$/)).toBeVisible();
  await expect(offer).toBeVisible();

  await platform.next({ operation: 'GachaTicketSerial', times: 2, status: 503 });
  await page.goto('/gachaTickets/organization:org-velmiranoste-001/serials/none');
  await expect(page.getByText('読み込めませんでした。')).toBeVisible();
  // The offer must be missing both while the lookup has failed and once the code is known not to
  // exist.
  await expect(offer).toHaveCount(0);
  await page.getByRole('button', { name: 'もう一度読み込む' }).click();
  await expect(page.getByText('404 Not Found')).toBeVisible();
  await expect(offer).toHaveCount(0);
});
