/*
 * These tests buy points by card or through a phone's store, and spend them on tickets, items and
 * draws. On the web a purchase goes through `ChargePrepaidPoint`, which the tests hold, drop or
 * count. On a simulated phone that operation isn't used: the store takes the payment, and the
 * points come some time later. The balance on the page shows how often a pack was credited, for
 * instance 299 and 1,200 making 1,499. `simulatePhone` and the instructions for the platform come
 * before the steps they affect.
 */
import type { Page } from '@playwright/test';
import { simulatePhone } from './phone.ts';
import { expect, signIn, test } from './test.ts';

const expectBalance = (page: Page, points: string) => expect(page.getByText(points, { exact: true }).first()).toBeVisible();

/**
 * Presses the button without waiting for the outcome, because the callers expect different ones: a
 * refusal, a stored card or a question from the bank. The expiry is typed without its slash and
 * shown later as 12/99.
 */
async function fillCard(page: Page, number: string) {
  await page.getByLabel('カード番号').fill(number);
  await page.getByLabel('カード名義人').fill('HANAKO SUZUKI');
  await page.getByLabel('セキュリティコード').fill('1234');
  await page.getByLabel('有効期限（月/年）').fill('1299');
  await page.getByRole('button', { name: '登録', exact: true }).click();
}

test('a fan without a card registers one, buys points, and changes them into tickets', async ({ page, platform }) => {
  await signIn(page, 'empty');
  await page.goto('/wallet');
  await page.getByRole('link', { name: 'チャージ' }).click();
  await page.getByRole('button', { name: '¥1,000' }).first().click();
  await page.getByRole('link', { name: 'カード情報を登録' }).click();
  await page.getByRole('link', { name: 'クレジットカード登録' }).click();

  await fillCard(page, '4000000000000002');
  await expect(page.getByText('決済情報の登録ができません。入力情報をご確認ください')).toBeVisible();
  // The refused card never gets as far as this operation, so nothing is stored for it on the
  // platform.
  expect(await platform.count('createPaymentSource')).toBe(0);
  await fillCard(page, '378282246310005');
  // Only the last four digits of the number entered above are shown.
  await expect(page.getByText('**** **** **** 0005')).toBeVisible();
  await expect(page.getByText('有効期限: 12/99')).toBeVisible();

  await page.goto('/wallet/prepaidPoint/charge');
  await page.getByRole('button', { name: '¥1,000' }).first().click();
  await expect(page.getByText('1200ポイントを¥1000で購入します。')).toBeVisible();
  // Keeps the payment open while the fan clicks twice and presses Escape. The dialog must stay, as
  // closing it would hide a payment that is still under way.
  await platform.next({ operation: 'ChargePrepaidPoint', hold: true });
  await page.getByRole('button', { name: '購入する' }).dblclick();
  await page.keyboard.press('Escape');
  await expect(page.getByText('1200ポイントを¥1000で購入します。')).toBeVisible();
  await platform.release();
  await expect(page.getByText('1200ポイントの購入が完了しました。')).toBeVisible();
  // The second click of the double click must not have bought another pack.
  expect(await platform.count('ChargePrepaidPoint')).toBe(1);
  await page.getByRole('button', { name: 'OK' }).click();

  // The packs are cached, but can't be bought before the server has sent the current prices.
  await platform.next({ operation: 'purchasablePrepaidPoints', status: 500, times: 4 });
  // The instructions are used up in order: four requests fail, and the fifth is held.
  await platform.next({ operation: 'purchasablePrepaidPoints', hold: true });
  await page.reload();
  const packs = page.getByRole('button', { name: '1,200' });
  await expect(packs.first()).toBeDisabled();
  // After four failures in a row the client waits for a while before it tries again.
  const isRetrying = async () =>
    (await platform.operations()).some(
      ({ operation, outcome }) => operation === 'purchasablePrepaidPoints' && outcome === 'waiting',
    );
  // The client's own pause can outlast the usual time of a poll, hence the longer limit.
  await expect.poll(isRetrying, { timeout: 30_000 }).toBe(true);
  // The request is now on its way, but without its answer the prices are still not confirmed.
  await expect(packs.first()).toBeDisabled();
  await platform.release();
  await expect(packs.first()).toBeEnabled();

  // The ticket page first appears without its data, so that the position of the notes can be
  // measured before and after the data arrives.
  await platform.next({ operation: 'TicketCharge', hold: true });
  await page.goto('/wallet/gachaTicket/purchase');
  const notes = page.getByText('購入後のキャンセルはできません');
  const top = (await notes.boundingBox())?.y;
  await platform.release();
  await page.getByRole('button', { name: '2,800' }).click();
  // The button pressed above exists only once the data is there. If the notes had moved by then, a
  // fan could hit something other than what they aimed at.
  expect((await notes.boundingBox())?.y).toBe(top);
  await page.getByRole('button', { name: '購入する' }).click();
  // The fan has 1,200 points, too few for 2,800 but enough for 300.
  await expect(page.getByRole('heading', { name: 'ポイント不足' })).toBeVisible();
  await page.getByRole('button', { name: 'キャンセル' }).click();
  await page.getByRole('button', { name: '300' }).click();
  await page.getByRole('button', { name: '購入する' }).dblclick();
  await expect(page.getByText('チケットの購入が完了しました。')).toBeVisible();
  expect(await platform.count('PurchaseGachaTicketByPoint')).toBe(1);

  await page.goto('/wallet');
  // 1,200 less 300. Had the double click paid twice, 600 would be left.
  await expectBalance(page, '900');
});

test('a fan whose bank asks about a new card finds the way back to the item, and buys it', async ({ page, platform }) => {
  // Looked up anew at each use, so one locator serves both rounds of the loop.
  const registerCard = page.getByRole('link', { name: 'クレジットカード登録' });
  const arrow = page.getByRole('banner').getByRole('button', { name: '戻る' });
  await signIn(page, 'empty');
  await page.goto('/store/items/s-multi');
  await page.getByRole('button', { name: '購入内容を確認する' }).click();
  await page.getByRole('link', { name: 'ポイントを購入' }).click();
  await page.getByRole('button', { name: '¥1,000' }).first().click();
  await page.getByRole('link', { name: 'カード情報を登録' }).click();

  // The refusal comes first, because it leaves the fan without a card. The link to register one
  // then appears again, and the second round waits for it.
  for (const answer of ['Refuse', 'Confirm']) {
    await registerCard.click();
    await fillCard(page, '4000002500003155');
    // Held before the bank is answered, so that the payment page is seen while it doesn't know the
    // result yet.
    await platform.next({ operation: 'PaymentDetail', hold: true });
    await page.getByRole('button', { name: answer }).click();
    await expect(page.getByRole('heading', { name: '支払い方法' })).toBeVisible();
    // The cached data doesn't know the card yet.
    await expect(registerCard).toBeHidden();
    await platform.release();
  }
  const card = page.getByText('**** **** **** 3155');
  await expect(card).toBeVisible();
  // The bank's page has replaced the card's form.
  await page.goBack();
  // Two steps back and then two forward must both end on a page that shows the card, not on the
  // form or at the bank.
  await page.goBack();
  await expect(card).toBeVisible();
  await page.goForward();
  await page.goForward();
  await expect(card).toBeVisible();

  // The page's own arrow must skip all that was visited for the card. The first press leads to the
  // packs, the one after the purchase to the item.
  await arrow.click();
  await page.getByRole('button', { name: '¥1,000' }).first().click();
  await page.getByRole('button', { name: '購入する' }).click();
  await expect(page.getByText('1200ポイントの購入が完了しました。')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  await arrow.click();
  await page.getByRole('button', { name: '購入内容を確認する' }).click();
  await page.getByRole('button', { name: '購入する' }).click();
  await page.waitForURL(/\/complete$/);
});

test('a charge that the browser sends again is paid once, also in another program’s web view', async ({ page, platform }) => {
  // Its message handler has the same name as that of our native shells.
  await page.addInitScript(() => Object.assign(window, { webkit: { messageHandlers: { bridge: {} } } }));
  // The script added above runs only in pages loaded after it, so it has to come before signing
  // in.
  await signIn(page, 'edge');
  await page.goto('/wallet/prepaidPoint/charge');
  // The connection breaks without an answer, and the browser repeats the request by itself. The
  // fan presses only once.
  await platform.next({ operation: 'ChargePrepaidPoint', drop: 'connection' });
  await page.getByRole('button', { name: '¥1,000' }).first().click();
  await page.getByRole('button', { name: '購入する' }).click();
  await expectBalance(page, '1,499');
  // The pack was paid through the platform, so the foreign handler didn't make the page take
  // itself for one of the native shells.
  expect(await platform.count('ChargePrepaidPoint')).toBe(1);
});

test('points whose answer got lost are paid once, and confirming again says so', async ({ page, platform }) => {
  await signIn(page, 'edge');
  await page.goto('/wallet');
  await page.getByRole('link', { name: 'チャージ' }).click();
  await expectBalance(page, '299');
  // The points are credited, but the page gets no answer and can show only an alert.
  await platform.next({ operation: 'ChargePrepaidPoint', drop: 'answer' });
  await page.getByRole('button', { name: '¥1,000' }).first().click();
  await page.getByRole('button', { name: '購入する' }).click();
  await expect(page.getByRole('alert').first()).toBeVisible();
  // The new balance appears although the answer was lost. The dialog is still open, so the fan can
  // confirm again.
  await expectBalance(page, '1,499');
  await page.getByRole('button', { name: '購入する' }).click();
  // The second confirmation reports the purchase that was already made. The balance stays at 1,499
  // and the count at 1, where another payment would give 2,699.
  await expect(page.getByText('購入完了')).toBeVisible();
  await expectBalance(page, '1,499');
  expect(await platform.count('ChargePrepaidPoint')).toBe(1);
});

test('a phone buys from its store, and the points come when the store has told of it', async ({ page, platform }) => {
  // The page has to find the phone from its first load on, so this precedes signing in.
  const phone = await simulatePhone(page, 'android');
  await signIn(page, 'empty');
  await page.goto('/wallet/prepaidPoint/charge');
  await page.getByRole('button', { name: 'ストアが取り消すパック' }).click();
  await page.getByRole('button', { name: '購入する' }).click();
  // A purchase cancelled in the store gets its own message, and the fan can go on to another pack.
  await expect(page.getByText('購入は行われませんでした。')).toBeVisible();

  await page.getByRole('button', { name: 'スタンダードパック' }).click();
  await page.getByRole('button', { name: '購入する' }).click();
  await expect(page.getByText('1200ポイントの購入が完了しました。')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  // The store's purchase is complete, yet the balance is still 0: the points are not credited by
  // the page itself.
  await expect(page.getByRole('main').or(page.locator('.BaseLayout')).getByText('0', { exact: true }).first()).toBeVisible();
  // Another pack, before the points of the first have come.
  await page.getByRole('button', { name: 'ライトパック' }).click();
  await page.getByRole('button', { name: '購入する' }).click();
  await page.getByRole('button', { name: 'OK' }).click();
  // 1,200 from the first pack and 300 from the second. Buying again while points are outstanding
  // must lose neither.
  await expect(page.getByText('1,500', { exact: true })).toBeVisible();
  expect(await platform.count('ChargePrepaidPoint')).toBe(0);

  // Without a user's id, the plug-in gives the memberships of the store's account to a user that it makes up.
  const configured = () => phone.calls('Purchases.configure');
  // A list must match in length too, so this also says that the plug-in was configured just once.
  expect(await configured()).toMatchObject([{ appUserID: 'user-empty' }]);
  await page.goto('/setting');
  await page.getByRole('button', { name: 'ログアウト' }).click();
  await page.waitForURL('/top');
  await signIn(page, 'other');
  await page.goto('/wallet/prepaidPoint/charge');
  // Trying to buy as the second user gives the page a reason to configure the plug-in again.
  await page.getByRole('button', { name: 'ストアが取り消すパック' }).click();
  await page.getByRole('button', { name: '購入する' }).click();
  await expect(page.getByText('購入は行われませんでした。')).toBeVisible();
  await page.reload();
  // Still the one call with the first user's id, even after another account has signed in and the
  // page was reloaded.
  await expect.poll(configured).toMatchObject([{ appUserID: 'user-empty' }]);
});

test('a purchase that a phone’s store hasn’t confirmed yet isn’t offered again, and the points come', async ({ page }) => {
  // Replaces the store's reply to a purchase with one that leaves the payment unconfirmed, as the
  // message below shows.
  await simulatePhone(page, 'android', { 'Purchases.purchaseStoreProduct': { code: '10' } });
  await signIn(page, 'edge');
  await page.goto('/gachas/g-point');
  await page.getByRole('button', { name: /^1回引く/ }).click();
  await page.getByRole('button', { name: '購入する' }).click();
  await page.getByRole('button', { name: 'スタンダードパック' }).click();
  await page.getByRole('button', { name: '購入する' }).click();
  await expect(page.getByText('ストアでのお支払いがまだ確認できていません。')).toBeVisible();
  // While the payment is open, another press could buy a second pack, so the button must be gone.
  await expect(page.getByRole('button', { name: '購入する' })).toBeHidden();
  // The points arrive without a further step of the fan: 299 and 1,200.
  await expectBalance(page, '1,499');
});

test('points bought on a phone on the way to an item arrive there, however soon the fan goes back', async ({ page }) => {
  await simulatePhone(page, 'android');
  await signIn(page, 'edge');
  await page.goto('/store/items/s-multi');
  await page.getByRole('button', { name: '購入内容を確認する' }).click();
  await page.getByRole('link', { name: 'ポイントを購入' }).click();
  await page.getByRole('button', { name: 'スタンダードパック' }).click();
  await page.getByRole('button', { name: '購入する' }).click();
  await page.getByRole('button', { name: 'OK' }).click();
  // Goes back without waiting for the points, so the item's page is open before they have come.
  await page.getByRole('button', { name: '戻る' }).click();
  const review = page.getByRole('button', { name: '購入内容を確認する' });
  await review.click();
  // The balance is still the old 299 at this moment, so the first try has to fail.
  await expect(page.getByText('ポイント残高が不足しています。')).toBeVisible();
  await expectBalance(page, '1,499');
  // The arrival of the points must not open the purchase by itself. The fan has to ask for it
  // again.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await review.click();
  await expect(page.getByRole('button', { name: '購入する' })).toBeVisible();
});

test('points bought on a phone for a draw reach the gacha, and pay for it', async ({ page, platform }) => {
  await simulatePhone(page, 'android');
  await signIn(page, 'edge');
  await page.goto('/gachas/g-point');
  const drawButton = page.getByRole('button', { name: /^1回引く/ });
  await drawButton.click();
  await page.getByRole('button', { name: '購入する' }).click();
  await page.getByRole('button', { name: 'スタンダードパック' }).click();
  // Two clicks, but the balance below shows only one pack.
  await page.getByRole('button', { name: '購入する' }).dblclick();
  await page.getByRole('button', { name: 'OK' }).click();
  await expectBalance(page, '1,499');
  await page.getByRole('button', { name: '閉じる' }).first().click();
  await drawButton.click();
  // Without `exact`, this would match the button 1回引く as well.
  await page.getByRole('button', { name: '引く', exact: true }).click();
  await page.waitForURL(/\/gachas\/g-point\/completed\//);
  // Buying the points must not start a draw. The only one is the draw confirmed just above.
  expect(await platform.count('RollGacha')).toBe(1);
});
