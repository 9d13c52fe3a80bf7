import { drawPicture, expect, signIn, test } from './test.ts';

test.use({ viewport: { width: 360, height: 740 } });

test('tickets whose answer got lost are not sold again before it is known what became of them', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/wallet/gachaTicket/purchase');
  await platform.next({ operation: 'PurchaseGachaTicketByPoint', drop: 'answer' });
  await platform.next({ operation: 'Purse', after: 'PurchaseGachaTicketByPoint', hold: true });
  const tickets = page.getByRole('main').getByRole('button', { name: /^チケット \d/ });
  await tickets.first().click();
  await page.getByRole('button', { name: '購入する' }).click();
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(tickets.first()).toBeDisabled();
  await platform.release();
  await expect(tickets.first()).toBeEnabled();
  expect(await platform.count('PurchaseGachaTicketByPoint')).toBe(1);
});

test('what is corrected after a lost answer reaches the thread that was opened all the same', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/threads');
  await page.getByRole('link', { name: '投稿' }).click();
  await page.getByRole('button', { name: 'OK' }).click();
  await page.getByPlaceholder('タイトルを入力').fill('雨の日の一曲');
  await page.locator('textarea[name=description]').fill('窓辺で聴く歌は？');
  const publish = page.getByRole('button', { name: '公開' });
  await platform.next({ operation: 'CreateArtistThreadChannel', drop: 'answer' });
  await platform.next({ operation: 'ArtistThreads', after: 'CreateArtistThreadChannel', times: 2, drop: 'request' });
  await publish.click();
  await page.getByRole('alert').getByRole('button').click();

  await page.getByPlaceholder('タイトルを入力').fill('雪の日の一曲');
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: '画像を添付' }).click();
  await (await chooser).setFiles(await drawPicture(page));
  await page.getByRole('dialog', { name: '画像編集' }).getByRole('button', { name: '保存' }).click();
  await publish.click();
  await expect(page).toHaveURL(/\/threads$/);
  const card = page.getByRole('article').filter({ hasText: '雪の日の一曲' });
  await expect(card).toHaveCount(1);
  await expect(page.getByText('雨の日の一曲')).toHaveCount(0);
  expect(await platform.count('CreateArtistThreadChannel')).toBe(1);
  await expect(card.locator('img[src*="uploads"]')).toBeVisible();
});

test('a new picture for a collection that was made all the same takes the place of the first', async ({ page, platform }) => {
  await signIn(page, 'artist');
  await page.goto('/console/collections');
  await page.getByRole('link', { name: '新規作成' }).click();
  await page.getByLabel('タイトルを入力').fill('はるの歌');
  await page.getByLabel('説明を入力').fill('春に集める歌です');
  const picture = page.getByAltText('item_image');
  async function choose() {
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: 'ファイルを選択' }).click();
    await (await chooser).setFiles(await drawPicture(page));
    await expect(picture).toBeVisible();
    return picture.getAttribute('src');
  }
  const first = await choose();
  const save = page.getByRole('button', { name: 'この内容で保存する' });
  await platform.next({ operation: 'CreateCollection', drop: 'answer' });
  await platform.next({ operation: 'ConsoleCollections', after: 'CreateCollection', times: 2, drop: 'request' });
  await save.click();
  await page.getByRole('alert').getByRole('button').click();
  await picture.locator('xpath=ancestor::div[2]').getByRole('button', { name: '削除' }).click();
  expect(await choose()).not.toBe(first);
  await save.click();
  await expect(page).toHaveURL(/\/console\/collections$/);
  expect(await platform.count('CreateCollection')).toBe(1);
  expect(await platform.count('UpdateCollection')).toBe(1);
});

test('a like that fails in a thread says why, to a guest too', async ({ page, platform }) => {
  const heart = page.getByRole('article').getByRole('button', { name: 'いいね' }).last();
  const open = async () => {
    await page.goto('/threads');
    await page.getByRole('article').first().getByRole('link').click();
  };
  await open();
  await heart.click();
  await expect(page.getByRole('alert')).toContainText('ログインしてください');
  await signIn(page, 'rich');
  await open();
  await platform.next({ operation: 'LikeThreadComment', drop: 'request' });
  await heart.click();
  await expect(page.getByRole('alert')).toContainText('ネットワークエラー');
});

test('a deleted card is gone, although nobody answered', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/setting/paymentDetail');
  await page.getByRole('button', { name: '削除' }).click();
  await platform.next({ operation: 'DeletePaymentSource', drop: 'answer' });
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByText('登録情報を削除しました。')).toBeVisible();
  await expect(page.getByText('支払い方法が登録されていません')).toBeVisible();
});

test('a trade that was applied for all the same is shown to whoever has changed the message', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/users/user-other/items/i-want/requestTrade');
  await page.getByRole('button', { name: '選択 #1' }).click();
  await page.getByRole('button', { name: '一枚だけの手紙' }).click();
  await page.getByRole('button', { name: 'このアイテムにする' }).click();
  const apply = page.getByRole('button', { name: 'トレードを申請する' });
  const message = page.getByRole('textbox');
  await message.fill('ずっと探していました！');
  await platform.next({ operation: 'CreateTradeRequest', drop: 'answer' });
  await platform.next({ operation: 'MyRequests', after: 'CreateTradeRequest', drop: 'request', times: 2 });
  await apply.click();
  await page.getByRole('alert').getByRole('button').click();
  await message.fill('ずっとずっと探していました！');
  await apply.click();
  await page.getByRole('alert').getByRole('button', { name: '開く' }).click();
  await expect(page.getByRole('heading', { name: '取引中のトレード' })).toBeVisible();
  expect(await platform.count('CreateTradeRequest')).toBe(1);
});
