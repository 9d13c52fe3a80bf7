/*
 * Checks the artist's items in the console, from choosing a song to the order of a fan, and
 * through editing and deletion. The tests look at the page and at what `platform` has recorded,
 * since a form can look right and still send too much, or send it twice. Held answers show what
 * the page does with the data it already has, and lost ones leave a change on the server that the
 * page doesn't know of. Further pages from `browser` stand for a fan or a second device, each with
 * its own session.
 */
import type { Page } from '@playwright/test';
import { closeMessage, closeNetworkError, createImage, expect, signIn, test } from './test.ts';

test.use({ viewport: { width: 360, height: 740 } });

/**
 * Found by position: in the form for audio, 0 is the song and 1 the image. The locator counts anew
 * at each use, so choosing the image first leaves the song at 0.
 */
const fileButtons = (page: Page) => page.getByRole('button', { name: 'ファイルを選択' });
const cards = (page: Page) => page.locator('main .MuiCard-root');

async function chooseFile(page: Page, index: number, file: string | Awaited<ReturnType<typeof createImage>>) {
  const chooser = page.waitForEvent('filechooser');
  await fileButtons(page).nth(index).click();
  await (await chooser).setFiles(file);
}

test('a song is chosen at the second try, where browsers don’t tell that the first was cancelled', async ({ page }) => {
  // Safari before 16.4 has neither this nor the event.
  await page.addInitScript('delete Navigator.prototype.userActivation');
  await signIn(page, 'artist');
  await page.goto('/console/items/create/audio');
  async function openPicker() {
    const chooser = page.waitForEvent('filechooser');
    await fileButtons(page).first().click();
    return chooser;
  }
  // This chooser never gets a file, which to the page is the same as a cancelled one.
  await openPicker();
  const second = await openPicker();
  // Elsewhere Safari may collect it as garbage.
  expect(await second.element().evaluate((element) => element.isConnected)).toBe(true);
  await second.setFiles('packages/platform/files/media/melody.mp3');
  await expect(page.getByText('melody.mp3')).toBeVisible();
  // Neither the used input nor the one of the abandoned first try may stay in the document.
  await expect(page.locator('input[type=file]')).toHaveCount(0);
});

test('an item goes from its creation to the order of a fan who bought it', async ({ page, browser, platform, baseURL }) => {
  await signIn(page, 'artist');
  await page.goto('/console/items');
  await page.getByRole('button', { name: '新規作成' }).click();
  await page.getByRole('link', { name: '音声' }).click();

  const create = page.getByRole('button', { name: '作成する' });
  await page.getByLabel('アイテム名').fill('はじめての歌');
  await page.getByLabel('アイテム説明').fill('聴いてください');
  // Switching the sale on brings the message about the lowest price before a price has been typed.
  await page.getByRole('button', { name: '販売あり' }).click();
  await expect(page.getByText('価格は100以上の値です。')).toBeVisible();
  // In full-width digits, since the input method is still on.
  await page.getByRole('textbox', { name: '価格' }).fill('３００');
  // What is typed replaces the number that stands there.
  await page.getByRole('button', { name: '制限あり' }).first().click();
  const copies = page.getByRole('textbox', { name: '発行枚数' });
  await expect(copies).toHaveValue('100');
  await copies.tap();
  // The whole number has to be selected before typing. Otherwise the 50 would join the 100 that is
  // there, as in 10050.
  await expect.poll(() => page.evaluate(() => String(getSelection()))).toBe('100');
  await page.keyboard.type('50');
  await expect(copies).toHaveValue('50');
  await chooseFile(page, 1, await createImage(page));
  await expect(page.getByAltText('item_image')).toBeVisible();
  // The form has the song only once the server has returned its id.
  await platform.next({ operation: 'CreateResource', hold: true });
  await chooseFile(page, 0, 'packages/platform/files/media/melody.mp3');
  // The request must have arrived and be held before the button is checked. Disabled at this point
  // means that it waits for the song, as the other fields are filled in.
  await expect.poll(() => platform.count('CreateResource')).toBe(1);
  await expect(create).toBeDisabled();
  await platform.release();
  await expect(page.getByText('melody.mp3')).toBeVisible();

  // The answer is lost, and the next try makes no second item.
  await platform.next({ operation: 'CreateAcceptedItem', drop: 'answer' });
  await create.click();
  const confirm = page.getByRole('dialog').getByRole('button', { name: '作成する' });
  // The double click may create one item, not two. The page sees an error all the same, and so the
  // artist confirms a second time.
  await confirm.dblclick();
  await closeNetworkError(page);
  expect(await platform.count('CreateAcceptedItem')).toBe(1);
  await create.click();
  await confirm.click();
  await expect(page.getByText('アイテムが発行されました')).toBeVisible();
  await expect(page).toHaveURL(/\/console\/items$/);
  // The message doesn't cover the button.
  await page.getByRole('button', { name: '新規作成' }).click({ trial: true });

  const card = cards(page).first();
  await expect(card).toContainText('非公開はじめての歌');
  // Both tries together have left a single item with this name.
  await expect(cards(page).filter({ hasText: 'はじめての歌' })).toHaveCount(1);
  await card.getByRole('button', { name: '設定' }).click();
  // With the answer held, 販売中 on the card can't come from it: the list shows the new state at
  // once.
  await platform.next({ operation: 'PublishItem', hold: true });
  await page.getByRole('menuitem', { name: '公開する' }).click();
  await expect(card).toContainText('販売中');
  await platform.release();
  // The last part of the link is the id that the fan's address needs.
  const itemId = (await card.getByRole('link').getAttribute('href'))?.split('/').at(-1);
  // The card was ahead of the server. Without this wait, the fan could open the item before it is
  // on sale.
  await expect.poll(async () => (await platform.operations()).at(-1)).toMatchObject({ operation: 'PublishItem', outcome: 'ok' });

  // Gives the fan 1000 points, enough for the price of 300.
  await platform.records('Purse', 'user-other', { points: 1000, tickets: 0 });
  const fan = await browser.newPage({ baseURL });
  await signIn(fan, 'other');
  await fan.goto(`/store/items/${itemId}`);
  await fan.getByRole('button', { name: '購入内容を確認する' }).click();
  await fan.getByRole('button', { name: '購入する' }).click();
  // Closing the page earlier could cut the purchase off, and the order looked for below would be
  // missing.
  await fan.waitForURL(/\/complete$/);
  await fan.close();

  await card.getByRole('button', { name: '設定' }).click();
  await page.getByRole('menuitem', { name: '販売を停止する' }).click();
  await expect(card).toContainText('販売停止');
  await page.getByRole('link', { name: '購入履歴' }).click();
  // The 300 also shows that the full-width digits were understood as a number.
  await expect(cards(page).first()).toContainText('はじめての歌ポイント300');
});

test('an edit keeps what is typed, sends only changes, and a deleted item is gone at once', async ({ page, platform }) => {
  await signIn(page, 'artist');
  await page.goto('/console/items');
  // The list has already loaded what the item's own page shows first.
  await platform.next({ operation: 'ConsoleItemDetail', hold: true });
  await page.getByRole('link', { name: '三枚そろえたい星' }).click();
  await expect(page.getByRole('heading', { level: 1, name: '三枚そろえたい星' })).toBeVisible();
  await platform.release();
  await page.getByRole('link', { name: '編集' }).click();
  const title = page.getByLabel('アイテム名');
  const save = page.getByRole('button', { name: '保存する' });

  await expect(title).toHaveValue('三枚そろえたい星');
  // Saving an untouched form leads back to the item and sends no update.
  await save.click();
  await expect(page).toHaveURL(/\/console\/items\/s-multi$/);
  expect(await platform.count('ArtistUpdateItem')).toBe(0);

  // The form opens with what is known; the server's answer comes while the artist types.
  await platform.records('Item', 's-multi', { description: '新しい説明' });
  await platform.next({ operation: 'ConsoleItemEdit', hold: true });
  await page.getByRole('link', { name: '編集' }).click();
  await title.fill('四枚目の星');
  await platform.release();
  await expect(page.getByLabel('アイテム説明')).toHaveValue('新しい説明');
  await expect(title).toHaveValue('四枚目の星');
  await save.click();
  await closeMessage(page, 'アイテムの変更を保存しました');
  await expect(page.getByRole('heading', { name: '四枚目の星' })).toBeVisible();

  // Its answer never comes; the item is gone all the same.
  await platform.next({ operation: 'ArtistRemoveItem', drop: 'answer' });
  await page.getByRole('button', { name: '削除' }).click();
  await page.getByRole('dialog').getByRole('button', { name: '削除する' }).click();
  await expect(page.getByRole('alert')).toContainText('ネットワークエラー');
  // The page of the deleted item stays open and says that it is gone; closing it leads to the
  // list.
  await expect(page.getByRole('heading', { name: '404 Not Found' })).toBeVisible();
  await page.getByRole('banner').getByRole('button', { name: '閉じる' }).click();
  await expect(page).toHaveURL(/\/console\/items$/);
  await expect(cards(page).first()).toContainText('はじめましての星');
  // Orders keep its name, and don't bring it back.
  await page.getByRole('link', { name: '購入履歴' }).click();
  await expect(cards(page).first()).toContainText('取り下げた招待状');
  await page.getByRole('button', { name: '戻る' }).click();
  await expect(cards(page).first()).toContainText('はじめましての星');
});

test("two devices that have an item's form open keep each other's changes, and a price that is set back counts", async ({
  page,
  browser,
  platform,
  baseURL,
}) => {
  const phone = await browser.newPage({ baseURL });
  // Both forms must have loaded the item before either is saved, so that each starts from the same
  // state and the phone's change is news to the other.
  for (const device of [page, phone]) {
    await signIn(device, 'artist');
    await device.goto('/console/items/s-multi/edit');
    await expect(device.getByLabel('アイテム名')).toHaveValue('三枚そろえたい星');
  }
  const price = (device: Page) => device.getByRole('textbox', { name: '価格' });
  const description = page.getByLabel('アイテム説明');
  const save = (device: Page) => device.getByRole('button', { name: '保存する' }).click();
  // Gives what the latest update sent, from whichever device, or undefined if there was none.
  const getLastInputs = async () =>
    (await platform.operations()).findLast(({ operation }) => operation === 'ArtistUpdateItem')?.variables.inputs;
  // The price from before the phone's change, kept to be typed in again later.
  const stored = await price(page).inputValue();
  await price(phone).fill('900');
  await save(phone);
  await expect(phone).toHaveURL(/\/console\/items\/s-multi$/);

  // The item can't be refetched, so nothing is saved.
  await description.fill('新しい説明');
  // The save looks up the item's current state first. As that fails, the count stays at 1, the
  // phone's own update.
  await platform.next({ operation: 'ConsoleItemEdit', drop: 'request', times: 2 });
  await save(page);
  await page.getByRole('alert').getByRole('button').click();
  expect(await platform.count('ArtistUpdateItem')).toBe(1);
  // Below a switch there is no room for an error, so the message bar shows it.
  const details = [{ path: ['isPremium'], type: 'any.invalid', message: '会員限定にはできません。' }];
  await platform.next({ operation: 'ArtistUpdateItem', error: { userMessage: '入力エラー', details } });
  await save(page);
  await expect(page.getByRole('alert')).toHaveText(/会員限定にはできません。/);
  await page.getByRole('alert').getByRole('button').click();
  // The price wasn't touched on this device, so the form has taken over the 900 from the phone,
  // even though the save was refused.
  await expect(price(page)).toHaveValue('900');

  await price(page).fill(stored);
  // The old price reaches the server, but the page doesn't learn of it.
  await platform.next({ operation: 'ArtistUpdateItem', drop: 'answer' });
  await save(page);
  await page.getByRole('alert').getByRole('button').click();
  // The form last heard of 900 from the server, so 900 looks like no change. The lost save may
  // have stored the old price, though, and so the price has to be sent again.
  await price(page).fill('900');
  await save(page);
  await expect(page).toHaveURL(/\/console\/items\/s-multi$/);
  expect(await getLastInputs()).toMatchObject({ price: 900, description: '新しい説明' });
  await phone.close();
});

test('the collection of a deleted item opens, and shows nothing before it knows its title', async ({ page, platform }) => {
  await signIn(page, 'artist');
  await page.goto('/console/items');
  // Of each item's collection the list has loaded only the id.
  await expect(cards(page).first()).toBeVisible();
  await platform.next({ operation: 'ConsoleCollectionDetail', hold: true });
  // Moves to the collection inside the running application. Loading the address instead would
  // throw away what the list has loaded, which is what this test is about.
  await page.evaluate(() => {
    history.pushState({ index: 1 }, '', '/console/collections/col-soon');
    dispatchEvent(new PopStateEvent('popstate'));
  });
  // Once the request is counted, the page is open and waiting. Checked earlier, the menu could be
  // hidden merely because the page wasn't there yet.
  await expect.poll(() => platform.count('ConsoleCollectionDetail')).toBe(1);
  await expect(page.getByRole('button', { name: 'その他' })).toBeHidden();
  await platform.release();
  const freeItem = page.getByRole('link', { name: /はじめましての星/ });
  await freeItem.click();
  await page.getByRole('button', { name: '削除' }).click();
  // Held to the end of the test, so the collection must appear without the deleted item from what
  // is already known.
  await platform.next({ operation: 'ConsoleCollectionDetail', hold: true });
  await page.getByRole('dialog').getByRole('button', { name: '削除する' }).click();
  await expect(page.getByText('アイテムを削除しました')).toBeVisible();
  // The application has gone back to the collection by itself.
  await expect(page.getByRole('heading', { name: 'もうすぐ開く扉' }).first()).toBeVisible();
  // The other item proves that the list is there, so the missing link isn't just an empty page.
  await expect(page.getByRole('link', { name: /会員だけの夜ふかし/ })).toBeVisible();
  await expect(freeItem).toBeHidden();
});
