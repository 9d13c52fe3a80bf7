/*
 * These tests check what Back does while something lies over a page: a picker, a preview, a menu,
 * a select, a calendar or the steps of a trade request. An open layer has a history entry of its
 * own, and `history.state.dialogs` tells how many are open. Back is meant to take away the topmost
 * layer and leave the form below untouched, and once no layer is left, to lead to the page before.
 * Several tests wait for that entry before they go back, since it is added shortly after the layer
 * appears.
 */
import { simulatePhone } from './phone.ts';
import { createImage, expect, signIn, test } from './test.ts';

test.use({ viewport: { width: 360, height: 740 } });

test("Back closes an artist's picker and leaves the form below it as it was", async ({ page }) => {
  await signIn(page, 'artist');
  await page.goto('/console/missions');
  await page.getByRole('button', { name: '新規作成' }).click();
  await page.getByRole('link', { name: 'クイズ' }).click();
  const title = page.getByLabel('タイトル');
  await title.fill('雨の日の色は？');
  const add = page.getByRole('button', { name: '追加する', exact: true });
  const picker = page.getByRole('dialog', { name: 'アイテムを選択' });
  await add.click();
  await expect(picker).toBeVisible();
  await page.goBack();
  await expect(picker).toHaveCount(0);
  await expect(title).toHaveValue('雨の日の色は？');

  await add.click();
  await picker.getByRole('button', { name: 'はじめましての星' }).click();
  await picker.getByRole('button', { name: '選択したアイテムを追加' }).click();
  await expect(picker).toHaveCount(0);
  // The picker was closed by its own button this time. Going forward must neither bring it back
  // nor disturb the form.
  await page.goForward();
  await expect(title).toHaveValue('雨の日の色は？');
  await expect(picker).toHaveCount(0);

  // A dialog that was open is gone after a reload, and so is its history entry.
  await page.getByRole('heading', { name: 'はじめましての星' }).waitFor();
  // One Back is enough to reach the list, so the closed picker has left no entry between the form
  // and the list.
  await page.goBack();
  await expect(page).toHaveURL(/\/console\/missions$/);
  await page.goForward();
  await add.click();
  await expect(picker).toBeVisible();
  await page.reload();
  // The empty title tells that the form was really loaded anew.
  await expect(title).toHaveValue('');
  await page.goBack();
  await expect(page).toHaveURL(/\/console\/missions$/);
});

test("a phone's back button closes the preview of a fan's thread, and leads from its form to the threads", async ({ page }) => {
  const phone = await simulatePhone(page, 'android');
  await signIn(page, 'rich');
  await page.goto('/threads');
  await page.getByRole('link', { name: '投稿' }).click();
  await page.getByRole('button', { name: 'OK' }).click();
  const title = page.getByPlaceholder('タイトルを入力');
  await title.fill('雨の日の一曲');
  await page.locator('textarea[name=description]').fill('窓辺で聴く歌は？');
  await page.getByRole('button', { name: 'プレビュー' }).click();
  const preview = page.getByRole('dialog', { name: 'プレビュー' });
  await expect(preview).toContainText('雨の日の一曲');
  // On a phone the button arrives as an event of the application and not as a step in the
  // browser's history, so the page itself has to decide: the first event closes the preview, the
  // second leaves the form.
  await phone.emit('App.backButton', { canGoBack: true });
  await expect(preview).toHaveCount(0);
  await expect(title).toHaveValue('雨の日の一曲');
  await phone.emit('App.backButton', { canGoBack: true });
  await expect(page).toHaveURL(/\/threads$/);
});

test("Back closes whatever opens over an artist's form, one by one, and then leads to the page before", async ({ page }) => {
  await signIn(page, 'artist');
  await page.goto('/console/posts');
  await page.getByRole('button', { name: '新規作成' }).click();
  await page.getByRole('link', { name: '動画' }).click();
  const text = page.getByLabel('本文');
  await text.fill('雨の日に');
  // Selects, menus, dialogs and calendars are all MUI modals. Those that stay in the document
  // while hidden are left out, so the count is that of the visible layers.
  const layers = page.locator('.MuiModal-root:not(.MuiModal-hidden)');
  // Closes `count` layers, one Back for each. With 2, it waits for two layers and a state of 2,
  // goes back, waits for one and 1, goes back, and then expects none. The text typed at the start
  // must still be there, or Back has left the form.
  async function expectBackToClose(count = 1) {
    for (let left = count; left > 0; left -= 1) {
      await expect(layers).toHaveCount(left);
      // It gets its history entry a moment later. No user is that quick.
      await page.waitForFunction((count) => window.history.state?.dialogs === count, left);
      await page.goBack();
    }
    await expect(layers).toHaveCount(0);
    await expect(text).toHaveValue('雨の日に');
  }

  // A select, a dialog, and a menu.
  await page.getByLabel('公開範囲').click();
  await expectBackToClose();
  await page.getByText('Twitterにも投稿').click();
  await expectBackToClose();
  const add = page.getByRole('button', { name: '新規作成' });
  await add.click();
  await expectBackToClose();
  // A dialog that a menu's row has opened, and a calendar in a dialog.
  await add.click();
  await page.getByRole('menuitem', { name: 'Youtube' }).click();
  await expectBackToClose();
  await page.getByRole('button', { name: /指定する/ }).click();
  await page.getByLabel('投稿日時').click();
  // The calendar lies over the dialog, so it takes two steps, with the calendar closed first.
  await expectBackToClose(2);

  // A layer that was closed by a tap needs no Back of its own.
  await page.getByLabel('公開範囲').click();
  await page.getByRole('option', { name: 'すべてのメンバーシップ' }).click();
  await expect(layers).toHaveCount(0);
  // If the tapped option had left an entry behind, this single Back would stay on the form.
  await page.goBack();
  await expect(page).toHaveURL(/\/console\/posts$/);
});

test('a half-written comment outlives the menu that Back closes', async ({ page }) => {
  await signIn(page, 'rich');
  await page.goto('/threads');
  await page.getByRole('article').first().getByRole('link').click();
  const composer = page.getByRole('form', { name: 'コメントを送る' }).getByRole('textbox');
  await composer.fill('窓辺で聴く歌');
  await page.getByRole('article').last().getByRole('button', { name: 'その他の操作' }).click();
  const menu = page.getByRole('dialog');
  await expect(menu).toBeVisible();
  await page.goBack();
  await expect(menu).toHaveCount(0);
  await expect(composer).toHaveValue('窓辺で聴く歌');
  // The menu has used up its own entry, so this second Back belongs to the thread.
  await page.goBack();
  await expect(page).toHaveURL(/\/threads$/);
});

test('a half-written comment outlives the crop of a photo that Back closes', async ({ page }) => {
  await signIn(page, 'rich');
  await page.goto('/threads');
  await page.getByRole('article').first().getByRole('link').click();
  const comment = page.getByRole('form', { name: 'コメントを送る' }).getByRole('textbox');
  await comment.fill('まだ途中');
  // The wait starts before the click and is awaited only after it; otherwise the event could pass
  // unnoticed, or the test would wait for a click that never comes.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: '画像を追加' }).click();
  // Kept so that the end of the test can tell that the last Back has left this thread.
  const thread = page.url();
  const picker = await chooser;
  await picker.setFiles(await createImage(page));
  const crop = page.getByRole('dialog', { name: '画像編集' });
  await expect(crop).toBeVisible();
  // Its history entry follows a moment later; no user is that quick.
  await page.waitForFunction(() => window.history.state.dialogs);
  await page.goBack();
  await expect(crop).toHaveCount(0);
  await expect(comment).toHaveValue('まだ途中');
  await page.goBack();
  await expect(page).not.toHaveURL(thread);
});

test('one Back leaves a page that was opened from a menu', async ({ page }) => {
  await signIn(page, 'artist');
  await page.goto('/console/missions');
  await page.getByRole('button', { name: 'メニュー' }).click();
  await page.getByRole('link', { name: 'ポスト' }).click();
  // The page before, with the same button, stays until the next one is there.
  await expect(page.getByRole('heading', { name: 'ポスト投稿管理' })).toBeVisible();
  await expect(page).toHaveURL(/\/console\/posts$/);
  await page.getByRole('button', { name: '新規作成' }).click();
  await page.getByRole('link', { name: 'テキストのみ' }).click();
  await expect(page.getByLabel('本文')).toBeVisible();
  // This Back leaves the form, and the next one leaves the posts. Were the menu's entry still in
  // the history, the second would not arrive at the missions.
  await page.goBack();
  await expect(page).toHaveURL(/\/console\/posts$/);
  await page.goBack();
  await expect(page).toHaveURL(/\/console\/missions$/);
});

test('while a payment is under way, Back leaves the page', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/wallet');
  await page.getByRole('link', { name: 'チャージ' }).click();
  await page.getByRole('button', { name: '¥1,000' }).first().click();
  await platform.next({ operation: 'ChargePrepaidPoint', hold: true });
  await page.getByRole('button', { name: '購入する' }).click();
  // Waits until the payment has reached the platform, where its answer is held. Only then does
  // Back fall in the middle of it.
  await expect.poll(() => platform.count('ChargePrepaidPoint')).toBe(1);
  await page.goBack();
  await expect(page).toHaveURL(/\/wallet$/);
  // Released at the end, so that the held answer doesn't stay pending.
  await platform.release();
});

test('Back goes from step to step of a trade request, waits while it is sent, and then leaves it', async ({ page, platform }) => {
  await signIn(page, 'rich');
  const item = '/collections/col-plain/items/i-want';
  await page.goto(item);
  const button = (name: string) => page.getByRole('button', { name });
  const owner = page.getByRole('link', { name: '選択 れん' });
  await button('トレードできるユーザーを確認').click();
  await expect(owner).toBeVisible();
  // Before an owner is chosen, Back only closes the list of owners and the address remains that of
  // the item.
  await page.goBack();
  await expect(page).toHaveURL(item);
  await button('トレードできるユーザーを確認').click();
  await owner.click();

  const request = '/users/user-other/items/i-want/requestTrade';
  const accept = button('このアイテムにする');
  const apply = button('トレードを申請する');
  await button('選択 #1').click();
  await button('一枚だけの手紙').click();
  await accept.click();
  await page.getByRole('textbox').fill('ずっと探していました！');
  /** The trade request has a history entry of its own, which it adds again a moment after each Back. */
  async function goBackOneStep() {
    await page.goBack();
    await expect.poll(() => page.evaluate(() => history.state.dialogs)).toBe(1);
  }
  // From the message back to the chosen item, and with the next call to the list of items. The
  // address has no part in these steps, so they are told apart by the buttons on show.
  await goBackOneStep();
  await expect(accept).toBeVisible();
  await goBackOneStep();
  await button('一枚だけの手紙').click();
  await accept.click();
  // The message was typed before the two steps back and has to survive them, though the item was
  // chosen again.
  await expect(page.getByRole('textbox')).toHaveValue('ずっと探していました！');

  await platform.next({ operation: 'CreateTradeRequest', hold: true });
  await apply.click();
  await expect.poll(() => platform.count('CreateTradeRequest')).toBe(1);
  // Two Backs while the answer is held: neither goes to an earlier step, and the button for
  // sending stays on show.
  await goBackOneStep();
  await goBackOneStep();
  await expect(apply).toBeVisible();
  await platform.release();
  await expect(button('申請したトレードを確認')).toBeVisible();
  await expect(page).toHaveURL(request);
  // Once the request is made, a single Back leads to the item and not through the steps again.
  await page.goBack();
  await expect(page).toHaveURL(item);
});
