/*
 * Follows a fan who issues an NFT and an artist who adds an item to an NFT collection, both with a
 * simulated wallet. installMetaMask has to run before the first page opens, since it puts the
 * wallet in place as pages load. Each flow is then interrupted at one step after another, by a
 * refused signature, a failing request or a lost answer, and continued from the state this leaves.
 */
import { expect } from '@playwright/test';
import { installMetaMask } from './metaMask.ts';
import { closeMessage, signIn, test } from './test.ts';

test.use({ manifest: 'organization', viewport: { width: 360, height: 740 } });

test('a fan links MetaMask and issues a copy as an NFT, once', async ({ page, platform }) => {
  test.slow();
  // Repeating two hex digits 32 times gives a key of 32 bytes. As it is fixed, the wallet has the
  // same address in each run; the artist's test uses another.
  const wallet = await installMetaMask(page, platform.url, `0x${'12'.repeat(32)}`);
  await signIn(page, 'edge');
  await page.goto('/ownedItems/n-mint');
  await page.getByRole('link', { name: 'NFT' }).click();
  await page.getByRole('link', { name: '#7' }).click();
  const issue = page.getByRole('button', { name: 'NFTを発行する' });
  await expect(issue).toBeDisabled();

  const connect = async () => {
    await page.getByRole('button', { name: '連携する' }).click();
    await page.getByRole('dialog').getByRole('button', { name: '連携する' }).click();
  };
  // The refusal is used up by the next signature, so the second connect below succeeds without a
  // reset.
  wallet.refuse('personal_sign');
  await connect();
  await closeMessage(page, '処理が中断されました。');
  // It is linked, and only the query afterwards fails.
  await platform.next({ operation: 'NftToken', status: 503, times: 2 });
  await connect();
  await closeMessage(page, 'ウォレット連携が完了しました');
  await expect(page.getByRole('alert')).toHaveCount(0);

  // The NFT is issued, but the answer is lost: another tap says so.
  await platform.next({ operation: 'MintItemNft', drop: 'answer' });
  await issue.dblclick();
  await closeMessage(page, 'ネットワークエラーが発生しました。');
  await issue.click();
  await closeMessage(page, 'NFT発行申請が完了しました。');
  // The double click and the later tap together made one request; a second one could have issued
  // the copy twice.
  expect(await platform.count('MintItemNft')).toBe(1);
  await expect(page).toHaveURL(/ownedItems\/n-mint$/);
  const notice = page.getByRole('heading', { name: 'NFTを発行中です' });
  await expect(notice).toBeVisible();
  await page.goBack();
  await expect(notice).toBeHidden();
  await page.goBack();
  await expect(page.getByRole('button', { name: '発行処理中' })).toBeDisabled();

  await platform.clock({ advanceMs: 30_000 });
  await page.reload();
  // Text is matched without regard to case, so it doesn't matter that the wallet hands out its
  // address in lower case.
  await expect(page.getByText(wallet.address)).toBeVisible();
  await expect(page.getByText('Lirel', { exact: true })).toBeVisible();
  // The wait starts before the click, or the new window could open unnoticed.
  const token = page.waitForEvent('popup');
  await page.getByRole('button', { name: '詳細を見る' }).click();
  await expect((await token).getByText(wallet.address)).toBeVisible();
});

test('an artist signs for an item of an NFT collection; what fails leaves the collection as it was', async ({
  page,
  platform,
}) => {
  const wallet = await installMetaMask(page, platform.url, `0x${'34'.repeat(32)}`);
  await signIn(page, 'artist');
  await page.goto('/console/collections/col-nft');
  const plus = page.getByRole('button', { name: '新規作成' });
  await plus.click();
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('button', { name: '連携する' }).click();
  await closeMessage(page, 'アイテムを追加できます。');
  await sheet.getByRole('button', { name: 'キャンセル' }).click();

  await plus.click();
  const picker = page.getByRole('dialog', { name: 'アイテムを選択' });
  const item = picker.getByRole('button', { name: '途切れた電波' });
  const tile = page.getByRole('link', { name: /途切れた電波/ });
  // Expects the picker to be open. It stays open after a failure, so the next attempt can follow
  // directly.
  async function add() {
    await item.click();
    await picker.getByRole('button', { name: '選択したアイテムを追加' }).click();
  }
  wallet.refuse('eth_signTypedData_v4');
  await add();
  await closeMessage(page, '処理が中断されました。');
  // This time the signature is given and the step after it fails.
  await platform.next({ operation: 'relay', status: 500 });
  await add();
  await closeMessage(page, '時間を置いて再度お試しください。');
  await picker.getByRole('button', { name: '戻る' }).click();
  await expect(tile).toBeHidden();

  // The connection is lost while the artist signs. Once it is back, the item isn't in the collection and can be chosen again.
  await plus.click();
  await page.route('**/relay', async (route) => {
    // Aborting alone would fail just this request. Going offline lasts until it is undone below,
    // and meanwhile the item can't be chosen.
    await page.context().setOffline(true);
    await route.abort();
  });
  await add();
  await closeMessage(page, 'ネットワークエラーが発生しました。');
  await expect(item).toBeHidden();
  await page.context().setOffline(false);
  await expect(item).toBeVisible();

  // The relay has done its part, but its answer is lost.
  await page.unrouteAll();
  await platform.next({ operation: 'relay', drop: 'answer' });
  await add();
  await closeMessage(page, 'コレクションの変更を保存しました');
  await expect(tile).toBeVisible();

  await platform.clock({ advanceMs: 20_000 });
  const fan = await page.context().browser()?.newPage();
  // browser() may return null for a context, so this has to be ruled out before the page is used.
  if (!fan) throw new Error('There is no browser.');
  await signIn(fan, 'rich');
  await fan.goto('/ownedItems/i-audio-gone/nftItems');
  await fan.getByRole('link', { name: '#1' }).click();
  await expect(fan.getByRole('button', { name: 'NFTを発行する' })).toBeEnabled();
  await fan.close();
});
