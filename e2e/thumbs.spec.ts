/*
 * These browser tests press buttons once, twice or impatiently, and check that payments, deletions
 * and page changes happen as often as a person meant them to. They sign in, prepare the simulated
 * platform, drive the page, and then compare `platform.count` for an operation with the expected
 * number. An instruction given through `platform.next` has to precede the press whose request it
 * affects. The earlier tests press through locators, which wait for a button. The later ones
 * mostly measure a place with `getCenter` and press it through `tap` or `tapImpatiently`, whatever
 * lies there.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, signIn, test } from './test.ts';

test.use({ manifest: 'full', viewport: { width: 390, height: 844 } });

/**
 * A string matches any button whose name contains it, so names that are part of others need an
 * anchored pattern: 引く would also find 1回引く.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/**
 * Without `exact`, 299 would also be found within 1,299. `first()` is needed because a locator
 * that matches several elements fails the expectation.
 */
const expectBalance = (page: Page, balance: string) => expect(page.getByText(balance, { exact: true }).first()).toBeVisible();

test('points are paid once by who reloads the page and buys again, while the first payment hangs', async ({ page, platform }) => {
  await signIn(page, 'edge');
  await page.goto('/wallet/prepaidPoint/charge');
  const buy = async () => {
    await page.getByRole('button', { name: '¥1,000' }).first().click();
    await page.getByRole('button', { name: '購入する' }).click();
  };
  // The hold must be in place before the press. It keeps the first payment unanswered through the
  // reload and the second purchase, until `release`.
  await platform.next({ operation: 'ChargePrepaidPoint', hold: true });
  await buy();
  // Reloading before the platform has received the request could cancel it, and then there would
  // be no hanging payment to test.
  await expect.poll(() => platform.count('ChargePrepaidPoint')).toBe(1);
  await page.reload();
  await expectBalance(page, '299');
  await buy();
  await platform.release();
  await page.getByRole('button', { name: 'OK' }).click();
  // The pack adds 1,200 points, so 299 becomes 1,499 although the fan confirmed twice. A second
  // payment would show 2,699, which is right only after the further purchase below.
  await expectBalance(page, '1,499');

  // A fan who sees the points there and buys again wants more.
  await buy();
  await page.getByRole('button', { name: 'OK' }).click();
  await expectBalance(page, '2,699');
});

/** A live stream that is on air. */
const stream = {
  artistId: 'artist-1',
  status: 'live',
  createdAt: 0,
  startedAt: Date.now(),
  likeCount: 0,
  subscriberCount: 0,
  tipTotal: 0,
};

// These need a deliberate press of a person who has read the dialog. Each has to work at the first press, as soon as its button
// is there.
for (const press of ['click', 'tap'] as const) {
  // The loop's value is the name of a `Locator` method, so the same steps run as one test with the
  // mouse and one with touch. No press is repeated: if a button is visible but still ignores
  // presses, the count stays at 0 and the poll fails.
  test(`a quick fan draws, buys, gives, deletes and signs out at the first ${press}`, async ({ page, platform }) => {
    // The deletion further down needs a comment written by the fan who signs in. The stream below
    // is likewise what `/live/evening` shows.
    await platform.records('Comment', 'thread-official-04', { authorId: 'user-rich' });
    await platform.records('LiveStream', 'evening', stream);
    await signIn(page, 'rich');
    // A press returns before its request has arrived, hence the poll. Counts run from the start of
    // the test, so 1 is right only because each operation is wanted once here.
    const expectSent = (operation: string) => expect.poll(() => platform.count(operation)).toBe(1);

    await page.goto('/gachas/g-point');
    await button(page, /^1回引く/)[press]();
    await button(page, /^引く$/)[press]();
    await expectSent('RollGacha');

    await page.goto('/wallet/prepaidPoint/charge');
    await button(page, '¥1,000').first()[press]();
    await button(page, '購入する')[press]();
    await expectSent('ChargePrepaidPoint');

    await page.goto('/store/items/s-multi');
    await button(page, '購入内容を確認する')[press]();
    await button(page, '購入する')[press]();
    await expectSent('PurchaseItemByPoint');

    await page.goto('/live/evening');
    await button(page, 'ポイント')[press]();
    await page.getByRole('dialog').getByRole('textbox').fill('最高');
    await button(page, 'ポイントを送る')[press]();
    await expectSent('CreateLiveStreamComment');

    await page.goto('/threads/thread-official');
    await button(page, 'その他の操作').first()[press]();
    await button(page, '削除')[press]();
    await expectSent('DeleteArtistThreadComment');

    await page.goto('/setting');
    await button(page, 'ログアウト')[press]();
    // Signing out is judged by the page it leads to, not by a count.
    await expect(page).not.toHaveURL(/setting/);
  });
}

/*
 * A thumb taps a place, whatever lies there by then. So the tests below press points of the screen, where `tap()` would wait for a
 * button.
 */

interface Point {
  x: number;
  y: number;
}

/**
 * Gives the middle of an element in viewport coordinates: a box at x 20, y 600 that is 350 wide
 * and 48 high gives 195, 624. It doesn't scroll, so the point is valid only until the page scrolls
 * or changes its layout.
 */
async function getCenter(element: Locator): Promise<Point> {
  await element.waitFor();
  const box = await element.boundingBox();
  if (!box) throw new Error('It is not on the screen.');
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
}

/**
 * Unlike a locator's `tap()`, this checks neither that something is there nor that it is ready.
 */
const tap = ({ touchscreen }: Page, { x, y }: Point) => touchscreen.tap(x, y);

/** Taps several times, as people do who see nothing happen. */
const tapImpatiently = (page: Page, point: Point, taps = 5, pause = 180) =>
  Promise.all(Array.from({ length: taps }, (_, count) => page.waitForTimeout(count * pause).then(() => tap(page, point))));

/** In milliseconds: long enough for a person to see what has appeared. */
const reactionTime = 1000;

test('a double tap asks whether to pay, and pays nothing', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/wallet/prepaidPoint/charge');
  // The dialog's button appears right below the finger.
  const packButton = button(page, '¥3,000');
  const buyButton = button(page, '購入する');
  // Opens the dialog only to learn where its button will appear, and closes it again.
  await packButton.click();
  const point = await getCenter(buyButton);
  await page.keyboard.press('Escape');
  await expect(buyButton).toBeHidden();
  // The wheel turns wherever the mouse is, so the mouse moves first. The page then scrolls by the
  // distance between the two buttons: with the pack at 700 and the point at 560 it moves by 140,
  // and the pack ends up under the point.
  await page.mouse.move(point.x, point.y);
  await page.mouse.wheel(0, (await getCenter(packButton)).y - point.y);
  // `wheel` returns without waiting for the scrolling to end.
  await page.waitForTimeout(reactionTime);

  for (const press of [
    // With a `delay` it would wait for the page between the clicks, and so for longer than a double click takes.
    () => page.mouse.dblclick(point.x, point.y),
    () => tapImpatiently(page, point),
    () => tapImpatiently(page, point, 3, 350),
  ]) {
    // The first press opens the dialog, and the others fall where its button appears. Five taps
    // start at 0, 180, 360, 540 and 720 ms, three at 0, 350 and 700 ms.
    await press();
    // Gives a wrongly sent payment the time to be counted. Without this pause the 0 below would
    // prove little.
    await page.waitForTimeout(reactionTime);
    await expect(buyButton).toBeVisible();
    expect(await platform.count('ChargePrepaidPoint')).toBe(0);
    await page.keyboard.press('Escape');
    await expect(buyButton).toBeHidden();
  }
});

test('a mouse that clicks Back in quick succession goes back as often', async ({ page }) => {
  await signIn(page, 'rich');
  await page.goto('/setting');
  await page.getByRole('link', { name: 'アカウント設定' }).click();
  await page.getByRole('link', { name: 'パスワード' }).click();
  await page.getByRole('heading', { name: 'パスワード' }).waitFor();
  await button(page, '戻る').click();
  await page.waitForURL('**/setting/account');
  await page.waitForTimeout(350);
  // The mouse still rests on the arrow. `clickCount: 2` marks this press as the second of a double
  // click, which must count as another step back and not be swallowed.
  await page.mouse.down({ clickCount: 2 });
  await page.mouse.up({ clickCount: 2 });
  await page.waitForURL('**/setting');
});

test('impatient taps on the way to leaving do not delete the account', async ({ page, platform }) => {
  await signIn(page, 'rich');
  // Visits the last page first, just to measure its button, and then returns to the page before
  // it.
  await page.goto('/setting/deactivationConfirm');
  const leaveButton = button(page, '退会する');
  const { x, y } = await getCenter(leaveButton);
  // This point is on both buttons.
  const point = { x, y: y - 10 };
  await page.goto('/setting/deactivation');
  await expect(page.getByRole('link', { name: '退会手続きに進む' })).toBeVisible();
  // A first tap follows the link, and later ones can hit the button that deletes the account.
  await tapImpatiently(page, point);
  await leaveButton.waitFor();
  await page.waitForTimeout(reactionTime);
  expect(await platform.count('DeactivateUser')).toBe(0);
  // The same place works after the pause, so the button ignores only the hasty taps.
  await tap(page, point);
  await page.waitForURL('**/deactivationCompletion');
});

test('impatient taps on the way out of a dialog do not leave the form below', async ({ page }) => {
  await signIn(page, 'artist');
  await page.goto('/console/myProfile/edit');
  const name = page.getByLabel('アーティスト名');
  await name.fill('Lirel Star');
  await page.getByRole('group', { name: 'テキストリンク' }).getByRole('button', { name: '追加する' }).click();
  const dialog = page.getByRole('dialog');
  // The first tap closes the dialog, and the rest fall on whatever the form has at that place. If
  // one of them left the form, the name typed above would be gone.
  await tapImpatiently(page, await getCenter(dialog.getByRole('button', { name: '戻る' })));
  await expect(dialog).toHaveCount(0);
  await page.waitForTimeout(reactionTime);
  await expect(name).toHaveValue('Lirel Star');
});

test('whoever taps on without haste gets to the page as soon as the menu over it is gone', async ({ page }) => {
  await signIn(page, 'rich');
  await page.goto('/store');
  // Measured before the menu opens, because the taps should go to the item beneath it.
  const item = await getCenter(page.getByRole('link', { name: /三枚そろえたい星/ }).first());
  await button(page, '並び替え').click();
  await page.getByRole('menu').waitFor();
  // A tap may do no more than close the menu. The loop ends as soon as the address has changed, so
  // that no tap hits the item's own page.
  for (let taps = 0; taps < 4 && page.url().endsWith('/store'); taps++) {
    await tap(page, item);
    await page.waitForTimeout(350);
  }
  await page.waitForURL('**/store/items/*');
});
