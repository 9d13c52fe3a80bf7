/*
 * Takes one collection through its life in the artist's console: created, filled, renamed, visited
 * by a fan, deleted. It is a single test because each stage needs what the one before has left.
 * `cards` and `menu` are locators that look at the page anew whenever they are used, so they serve
 * before and after a change. Between the steps, `platform` loses answers, refuses a change, or
 * alters a record as another device would.
 */
import { closeMessage, closeNetworkError, expect, signIn, test } from './test.ts';

test.use({ viewport: { width: 360, height: 740 }, permissions: ['clipboard-read', 'clipboard-write'] });

test('a collection is made once, filled, renamed, seen by a fan at its address, and deleted', async ({
  page,
  browser,
  platform,
}) => {
  await signIn(page, 'artist');
  await page.goto('/console/collections');
  // The link for creating a collection begins with the same path and would otherwise count as a
  // card.
  const cards = page.locator('main a[href^="/console/collections/"]:not([href$="/create"])');
  // The first card is private now, so 公開中 in its place later on shows that the new collection has
  // come to the top.
  await expect(cards.first()).toContainText('非公開');
  await page.getByRole('link', { name: '新規作成' }).click();

  const save = page.getByRole('button', { name: 'この内容で保存する' });
  await page.getByLabel('タイトルを入力').fill('はるの歌');
  await page.getByLabel('説明を入力').fill('春に集める歌です');
  // Title and description aren't enough; the image is still to come.
  await expect(save).toBeDisabled();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'ファイルを選択' }).click();
  await (await chooser).setFiles('packages/platform/files/apps/common/images/nft/polygon.png');
  await expect(page.getByAltText('item_image')).toBeVisible();
  // This answer is lost, and the next try makes no second collection.
  await platform.next({ operation: 'CreateCollection', drop: 'answer' });
  // The double click must lead to one request. The collection exists after it although the page
  // reports an error, so the save that follows has to end with one card, not two.
  await save.dblclick();
  await closeNetworkError(page);
  expect(await platform.count('CreateCollection')).toBe(1);
  await save.click();
  await closeMessage(page, 'コレクションを保存しました');
  await expect(cards.first()).toContainText('公開中');
  await expect(cards.first()).toContainText('はるの歌');
  await expect(cards.filter({ hasText: 'はるの歌' })).toHaveCount(1);

  await cards.first().click();
  await expect(page.getByText('登録されたアイテムはありません')).toBeVisible();
  // Puts an item into another collection before the picker opens, which therefore has to leave it
  // out.
  await platform.records('CollectionItem', 'elsewhere', { collectionId: 'col-ended', itemId: 's-12', order: 9 });
  await page.getByRole('button', { name: '新規作成' }).click();
  const picker = page.getByRole('dialog', { name: 'アイテムを選択' });
  // Only eight items of the first page are in no collection yet.
  await expect.poll(() => picker.locator('[aria-pressed]').count()).toBeGreaterThan(9);
  await picker.getByRole('button', { name: '三枚そろえたい星' }).click();
  await platform.next({ operation: 'AddItemToCollection', error: { userMessage: 'また後で' } });
  await picker.getByRole('button', { name: '選択したアイテムを追加' }).click();
  await closeMessage(page, 'また後で');
  await picker.getByRole('button', { name: '三枚そろえたい星' }).click();
  await picker.getByRole('button', { name: '選択したアイテムを追加' }).click();
  await expect(picker).toHaveCount(0);
  await closeMessage(page, 'コレクションの変更を保存しました');
  const tile = page.getByRole('link', { name: /三枚そろえたい星/ });
  await expect(tile).toBeVisible();
  await page.getByRole('button', { name: '新規作成' }).click();
  // A hidden tile proves nothing while the list is empty, so some tile has to be there first.
  await expect(picker.locator('[aria-pressed]').first()).toBeVisible();
  await expect(picker.getByRole('button', { name: '三枚そろえたい星' })).toBeHidden();
  // An item removed from its collection on another device can be chosen again, on whatever page of the list it is.
  const elsewhere = picker.getByRole('button', { name: '客席の海' });
  await expect(elsewhere).toBeHidden();
  await picker.getByRole('button', { name: '戻る' }).click();
  // Points the record at another id, which frees the item without a word to the open page.
  await platform.records('CollectionItem', 'elsewhere', { itemId: 'none' });
  await page.getByRole('button', { name: '新規作成' }).click();
  await expect(elsewhere).toBeVisible();
  await picker.getByRole('button', { name: '戻る' }).click();

  const menu = page.getByRole('button', { name: 'その他' });
  await menu.click();
  await page.getByRole('menuitem', { name: '編集' }).click();
  await page.getByLabel('タイトルを入力').fill('夏の歌');
  await page.getByRole('button', { name: '保存する' }).click();
  await closeMessage(page, 'コレクションの変更を保存しました');
  await expect(page.getByRole('heading', { name: '夏の歌' }).first()).toBeVisible();
  await menu.click();
  await page.getByRole('menuitem', { name: 'URLをコピー' }).click();
  await closeMessage(page, 'URLをコピーしました');
  const address = await page.evaluate(() => navigator.clipboard.readText());

  // A page made from `browser` has its own context, without the artist's session. The fan thus
  // sees what the copied address shows to a guest.
  const fan = await browser.newPage();
  await fan.goto(address);
  await expect(fan.getByRole('heading', { name: '夏の歌' })).toBeVisible();
  await expect(fan.getByRole('link', { name: /三枚そろえたい星/ })).toBeVisible();
  await fan.close();

  await menu.click();
  await page.getByRole('menuitem', { name: '削除' }).click();
  await page.getByRole('dialog').getByRole('button', { name: '削除する' }).click();
  await closeMessage(page, 'コレクションを削除しました');
  // The same place in the list as at the start, now taken by an older collection again.
  await expect(cards.first()).toContainText('もうすぐ開く扉');
});
