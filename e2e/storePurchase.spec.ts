/*
 * Buys store items with points and compares what the screens show with what the platform has
 * counted. Most tests open an item, press reviewButton() for the dialog and payButton() to
 * confirm, then read the balance or the complete screen. Meanwhile the platform control changes
 * prices, stock and balances behind the page, or holds, fails and loses answers, which tells one
 * payment from two. The fan "rich" has 50,000 points unless balanceRecord() sets another balance
 * first.
 */
import type { Page } from '@playwright/test';
import { expect, signIn, test } from './test.ts';

const reviewButton = (page: Page) => page.getByRole('button', { name: '購入内容を確認する' });
const payButton = (page: Page) => page.getByRole('button', { name: '購入する' });
/**
 * The constant tuple lets callers spread it into the three parameters of platform.records(); a
 * plain array type would not fit there.
 */
const balanceRecord = (fan: string, points: number) => ['Purse', `user-${fan}`, { points, tickets: 0 }] as const;

async function chooseCount(page: Page, count: number) {
  await page.getByRole('combobox').click();
  // Without the exact match, "1" would also find "10" and the click would fail on several options.
  await page.getByRole('option', { name: String(count), exact: true }).click();
}

test('three copies are bought once, however often the fan taps, and every screen agrees', async ({ page, platform }) => {
  await signIn(page, 'rich');
  // Puts the list of owned items into the cache before the purchase. The end of this test relies
  // on that older list.
  await page.goto('/myOwnedItems');
  await expect(page.getByRole('link', { name: /こいぬ座|特別公演/ }).first()).toBeVisible();

  await page.goto('/store');
  await page.getByRole('link', { name: /三枚そろえたい星/ }).click();
  await chooseCount(page, 3);
  await reviewButton(page).click();
  await expect(page.getByRole('dialog').getByText('アイテム名：三枚そろえたい星 購入数：3 合計ポイント：900')).toBeVisible();
  // While the answer is held, the second click of the double click and the Escape key both meet a
  // purchase that is still under way.
  await platform.next({ operation: 'PurchaseItemByPoint', hold: true });
  await payButton(page).dblclick();
  await page.keyboard.press('Escape');
  await platform.release();
  await page.waitForURL(/\/complete$/);
  await expect(page.getByText('3 / ∞')).toBeVisible();
  await expect(page.getByRole('link', { name: '配送を申請する' })).toHaveCount(0);
  expect(await platform.count('PurchaseItemByPoint')).toBe(1);

  await page.goBack();
  // Three copies at 300 points: 50,000 - 900 = 49,100.
  await expect(page.getByText('49,100', { exact: true })).toBeVisible();
  await expect(page.getByRole('button', { name: '購入済み' })).toBeDisabled();

  // The list that was cached before the purchase is shown without the server, too.
  await platform.next({ operation: 'FetchNewPortfolioItems', status: 500, times: 2 });
  await page.goto('/myOwnedItems');
  await expect(page.getByRole('link', { name: /こいぬ座|特別公演/ }).first()).toBeVisible();
  // Both failures must be used up before the reload, which could otherwise run into the second one
  // and show the old list again.
  await expect.poll(() => platform.count('FetchNewPortfolioItems')).toBe(2);
  await page.reload();
  await expect(page.getByRole('link').filter({ hasText: '三枚そろえたい星3' })).toBeVisible();
  await page.goto('/wallet/prepaidPoint/orders');
  await expect(page.getByText('-900')).toBeVisible();
});

test('whoever has bought goods is led to where they are asked for, and finds them there', async ({ page }) => {
  await signIn(page, 'rich');
  // The list that is cached here doesn't have them yet.
  await page.goto('/manage/deliveries');
  // This name is also the beginning of the one bought below. Two matching headings would fail the
  // check, so it also shows that the new goods aren't listed yet.
  await expect(page.getByRole('heading', { name: 'ツアーTシャツ' })).toBeVisible();
  await page.goto('/store/items/s-merch');
  await reviewButton(page).click();
  await payButton(page).click();
  await page.getByRole('link', { name: '配送を申請する' }).click();
  await expect(page.getByRole('heading', { name: 'ツアーTシャツ 夜明け色' })).toBeVisible();
});

test('a fan one point short is led to the charge screen, and nothing is sent', async ({ page, platform }) => {
  await signIn(page, 'edge');
  await page.goto('/store/items/s-multi');
  await reviewButton(page).click();
  await page.getByRole('link', { name: 'ポイントを購入' }).click();
  await expect(page).toHaveURL(/\/wallet\/prepaidPoint\/charge$/);
  expect(await platform.count('PurchaseItemByPoint')).toBe(0);
});

test('a fan who never had points is led there from an item of which 100,000 can be bought', async ({ page, platform }) => {
  await platform.records('Item', 's-multi', { purchaseLimitByUser: 100_000 });
  // Lets other operations through untouched. For the item's details it fetches the real answer and
  // replaces just the balance with null, which is not the same as a balance of 0.
  await page.route('**/graphql', async (route) => {
    if (route.request().postDataJSON().operationName !== 'ArtistStoreItemDetail') return route.continue();
    const response = await route.fetch();
    const { data } = await response.json();
    return route.fulfill({ response, json: { data: { ...data, prepaidPointBalance: null } } });
  });
  await signIn(page, 'empty');
  await page.goto('/store/items/s-multi');
  await page.getByRole('combobox').click();
  // The End key goes to whatever has the focus, so it would be lost if it were pressed before the
  // list has taken it.
  await expect(page.getByRole('option', { name: '1', exact: true })).toBeFocused();
  // More options are added at the end of the list, also after a jump there.
  await page.keyboard.press('End');
  await page.getByRole('option', { name: '150', exact: true }).click();
  await reviewButton(page).click();
  await page.getByRole('link', { name: 'ポイントを購入' }).click();
  await expect(page).toHaveURL(/\/wallet\/prepaidPoint\/charge$/);
});

test('two fans want the last copy: one gets it, the other learns why not', async ({ page, browser, platform, baseURL }) => {
  await platform.records(...balanceRecord('other', 1000));
  // A page from the browser has a context and session of its own, so both fans can be signed in at
  // once. It doesn't pass through the page fixture: its goto() doesn't wait for the history of a
  // closed dialog, and the test has to close it.
  const others = await browser.newPage({ baseURL });
  for (const [fan, screen] of [
    ['rich', page],
    ['other', others],
  ] as const) {
    await signIn(screen, fan);
    await screen.goto('/store/items/s-last');
    await expect(screen.getByText('1/100')).toBeVisible();
    // Both dialogs are open while one copy of 100 is left, so neither page knows of the other's
    // purchase when it pays.
    await reviewButton(screen).click();
  }
  await payButton(page).click();
  await page.waitForURL(/\/complete$/);
  await payButton(others).click();
  await expect(others.getByText('このアイテムは完売しました。')).toBeVisible();
  await expect(others.getByRole('dialog')).toHaveCount(0);
  await expect(others.getByRole('button', { name: '完売しました' })).toBeDisabled();
  await expect(others.getByText('1,000', { exact: true })).toBeVisible();
  // Thousands come too late for a star's item, so each asks for no more than this.
  const operations = (await platform.operations()).filter(({ userId }) => userId === 'user-other');
  expect(operations.slice(-2).map(({ operation }) => operation)).toEqual(['PurchaseItemByPoint', 'ArtistStoreItemDetail']);
  await others.close();
});

test('a purchase whose answer is lost is paid once, and confirming again needs neither points nor copies', async ({
  page,
  context,
  platform,
}) => {
  // Ten copies cost 3,000 points, so 50 are left after the payment.
  await platform.records(...balanceRecord('rich', 3050));
  await signIn(page, 'rich');
  await page.goto('/store/items/s-ten');
  let isLost = false;
  // The order matters: the platform first carries out the purchase, then the browser goes offline,
  // so that no automatic try gets through, and at last the request fails. The flag is set before
  // the first await and lets later purchases pass.
  await page.route('**/*', async (route) => {
    if (isLost || !route.request().postData()?.includes('"PurchaseItemByPoint"')) return route.fallback();
    isLost = true;
    await route.fetch();
    await context.setOffline(true);
    await route.abort('connectionreset');
  });
  await chooseCount(page, 10);
  await reviewButton(page).click();
  await payButton(page).click();
  await expect(page.getByRole('alert').first()).toBeVisible();
  // Another try that paid the new price would be another purchase.
  await platform.records('Item', 's-ten', { price: 5 });
  await context.setOffline(false);
  await expect(page.getByText('50', { exact: true })).toBeVisible();
  await expect(page.getByText('0/100').first()).toBeVisible();
  // The dialog doesn't warn about owned copies, as it would before another purchase.
  await expect(page.getByText('すでにアイテムを所持しています。')).toBeHidden();
  await payButton(page).click();
  await page.waitForURL(/\/complete$/);
  await expect(page.getByText('10 / 100')).toBeVisible();
  // The fan has confirmed twice, yet one purchase is counted.
  expect(await platform.count('PurchaseItemByPoint')).toBe(1);
});

test('who reloads the page after a lost answer needs neither points nor copies for another try', async ({ page, platform }) => {
  await platform.records(...balanceRecord('rich', 300));
  await signIn(page, 'rich');
  await page.goto('/store/items/s-last');
  // The platform carries out the purchase and just its answer is lost. That takes the last copy,
  // so a new purchase would find the item sold out.
  await platform.next({ operation: 'PurchaseItemByPoint', drop: 'answer' });
  await reviewButton(page).click();
  await payButton(page).click();
  await expect(page.getByRole('alert').first()).toBeVisible();
  // Clears what the page holds in memory, so the second try has to be recognised by something that
  // outlives a reload.
  await page.reload();
  await reviewButton(page).click();
  await payButton(page).click();
  await page.waitForURL(/\/complete$/);
  expect(await platform.count('PurchaseItemByPoint')).toBe(1);
});

test('a price that has changed behind the dialog is not paid', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/store/items/s-multi');
  await reviewButton(page).click();
  // The balance of 50,000 would cover the new price, so the refusal comes from the change and not
  // from a lack of points.
  await platform.records('Item', 's-multi', { price: 30_000 });
  await payButton(page).click();
  await expect(page.getByText('価格が変更されました。')).toBeVisible();
  await expect(page.getByText('30,000', { exact: true })).toBeVisible();
  await expect(page.getByText('50,000', { exact: true })).toBeVisible();
});

// The button names are listed for each language because reviewButton() and payButton() know the
// Japanese ones alone.
for (const [language, open, buy, reason] of [
  ['ja', '購入内容を確認する', '購入する', 'メンバーシップ限定のアイテムです'],
  ['en', 'Review Purchase', 'Purchase', 'This is a membership only item'],
] as const) {
  test(`who isn't a member learns that an item is for members: ${language}`, async ({ page, platform }) => {
    // With points the dialog opens and the refusal follows the confirmation. Without any, as in
    // the next test, the reason appears before a dialog does.
    await platform.records(...balanceRecord('empty', 301));
    await signIn(page, 'empty');
    // Comes after signing in, because signIn() finds the form by its Japanese labels and local
    // storage belongs to the site that is open. The next page load picks the language up.
    await page.evaluate((chosen) => localStorage.setItem('app.lang', chosen), language);
    await page.goto('/store/items/s-member');
    await page.getByRole('button', { name: open }).click();
    // The exact match is needed in English, where "Purchase" is also part of "Review Purchase".
    await page.getByRole('button', { name: buy, exact: true }).click();
    await expect(page.getByText(reason, { exact: true })).toBeVisible();
    await expect(page.getByRole('button', { name: open })).toBeEnabled();
    await expect(page.getByText('301', { exact: true })).toBeVisible();
  });
}

test('no points are sold for what the fan cannot have', async ({ page, platform }) => {
  await signIn(page, 'empty');
  await page.goto('/store/items/s-member');
  await reviewButton(page).click();
  await expect(page.getByText('メンバーシップ限定のアイテムです', { exact: true })).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await page.goto('/store/items/s-last');
  await expect(page.getByText('1/100')).toBeVisible();
  // The open page still shows one copy left, so the button has to learn from the platform that the
  // item has sold out.
  await platform.records('Item', 's-last', { purchasedNumber: 100 });
  await reviewButton(page).click();
  await expect(page.getByRole('button', { name: '完売しました' })).toBeDisabled();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await page.goto('/store/items/s-merch');
  await expect(page.getByText(/^商品の発送申請 \/ 申請期限: 20/)).toBeVisible();
  // The period ended a second ago; after the reload the item can't be bought any more.
  await platform.records('Item', 's-merch', { receptionPeriod: { startedAt: 0, endedAt: Date.now() - 1000 } });
  await page.reload();
  await expect(reviewButton(page)).toHaveCount(0);
});

test('a free item needs no points; when the owned copies cannot be loaded, the way on is there all the same', async ({
  page,
  platform,
}) => {
  await signIn(page, 'empty');
  await page.goto('/store/items/s-free');
  await page.getByRole('button', { name: '獲得内容を確認する' }).click();
  // The complete screen uses up both failures before it offers the button for another try, and the
  // request from that button is answered.
  await platform.next({ operation: 'StoreItemPurchaseComplete', status: 500, times: 2 });
  await page.getByRole('button', { name: '獲得する' }).click();
  await expect(page.getByRole('link', { name: 'アイテムを確認する' })).toBeVisible();
  await page.getByRole('button', { name: 'もう一度' }).click();
  await expect(page.getByRole('heading', { name: 'アイテムを獲得しました' })).toBeVisible();
  await expect(page.getByText('1 / ∞')).toBeVisible();
});

test('the dialog stays busy until the complete screen is there; whoever goes back meanwhile can buy again', async ({
  page,
  platform,
}) => {
  await signIn(page, 'rich');
  // The promise runs its function at once, so release already holds the real resolver when the
  // route is set up. The empty function just gives the variable a value until then.
  let release = () => {};
  const released = new Promise<void>((resolve) => (release = resolve));
  await page.route(/StoreItemPurchaseCompleteView/, async (route) => {
    await released;
    await route.continue();
  });
  await page.goto('/store/items/s-multi');
  await reviewButton(page).click();
  await payButton(page).click();
  // The address changes before the code of the complete screen has arrived, so reaching it doesn't
  // mean that the screen is shown.
  await page.waitForURL(/\/complete$/);
  await expect(page.getByRole('dialog').getByRole('progressbar')).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // The screen's code arrives after the fan has gone back, and must not bring the complete screen
  // up then.
  release();
  await expect(page.getByText('49,700', { exact: true })).toBeVisible();
  await reviewButton(page).click();
  await payButton(page).click();
  await expect(page.getByText('2 / ∞')).toBeVisible();
  // Here two is right: the first purchase was paid (50,000 - 300 = 49,700) before the fan bought
  // again.
  expect(await platform.count('PurchaseItemByPoint')).toBe(2);
});

test('whoever leaves while it is being paid stays where they went', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/store');
  await page.getByRole('link', { name: /三枚そろえたい星/ }).click();
  await reviewButton(page).click();
  await platform.next({ operation: 'PurchaseItemByPoint', hold: true });
  await payButton(page).click();
  // Makes sure that the purchase has reached the platform before the fan leaves; going back
  // earlier could cancel it unsent.
  await expect.poll(() => platform.count('PurchaseItemByPoint')).toBe(1);
  await page.goBack();
  await expect(page.getByText('50,000', { exact: true }).filter({ visible: true })).toBeVisible();
  await platform.release();
  // The new balance shows that the held answer has arrived. Checked before that, the address would
  // prove nothing.
  await expect(page.getByText('49,700', { exact: true })).toBeVisible();
  await expect(page).toHaveURL(/\/store$/);
});
