import type { Locator, Page } from '@playwright/test';
import { expect, signIn, test } from './test.ts';

test.use({ manifest: 'full', viewport: { width: 390, height: 844 } });

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

const points = (page: Page, balance: string) => expect(page.getByText(balance, { exact: true }).first()).toBeVisible();

test('points are paid once by who reloads the page and buys again, while the first payment hangs', async ({ page, platform }) => {
  await signIn(page, 'edge');
  await page.goto('/wallet/prepaidPoint/charge');
  const buy = async () => {
    await page.getByRole('button', { name: '¥1,000' }).first().click();
    await page.getByRole('button', { name: '購入する' }).click();
  };
  await platform.next({ operation: 'ChargePrepaidPoint', hold: true });
  await buy();
  await expect.poll(() => platform.count('ChargePrepaidPoint')).toBe(1);
  await page.reload();
  await points(page, '299');
  await buy();
  await platform.release();
  await page.getByRole('button', { name: 'OK' }).click();
  await points(page, '1,499');

  // A fan who sees the points there and buys again wants more.
  await buy();
  await page.getByRole('button', { name: 'OK' }).click();
  await points(page, '2,699');
});

/** Runs already. */
const stream = {
  artistId: 'artist-1',
  status: 'live',
  createdAt: 0,
  startedAt: Date.now(),
  likeCount: 0,
  subscriberCount: 0,
  tipTotal: 0,
};

/** What only a person does who has read the question; each at the first press, and as soon as its button is there. */
for (const press of ['click', 'tap'] as const) {
  test(`who is quick draws, buys, gives, deletes and signs out at the first ${press}`, async ({ page, platform }) => {
    await platform.records('Comment', 'thread-official-04', { authorId: 'user-rich' });
    await platform.records('LiveStream', 'evening', stream);
    await signIn(page, 'rich');
    const done = (operation: string) => expect.poll(() => platform.count(operation)).toBe(1);

    await page.goto('/gachas/g-point');
    await button(page, /^1回引く/)[press]();
    await button(page, /^引く$/)[press]();
    await done('RollGacha');

    await page.goto('/wallet/prepaidPoint/charge');
    await button(page, '¥1,000').first()[press]();
    await button(page, '購入する')[press]();
    await done('ChargePrepaidPoint');

    await page.goto('/store/items/s-multi');
    await button(page, '購入内容を確認する')[press]();
    await button(page, '購入する')[press]();
    await done('PurchaseItemByPoint');

    await page.goto('/live/evening');
    await button(page, 'ポイント')[press]();
    await page.getByRole('dialog').getByRole('textbox').fill('最高');
    await button(page, 'ポイントを送る')[press]();
    await done('CreateLiveStreamComment');

    await page.goto('/threads/thread-official');
    await button(page, 'その他の操作').first()[press]();
    await button(page, '削除')[press]();
    await done('DeleteArtistThreadComment');

    await page.goto('/setting');
    await button(page, 'ログアウト')[press]();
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

async function middle(thing: Locator): Promise<Point> {
  await thing.waitFor();
  const box = await thing.boundingBox();
  if (!box) throw new Error('It is not on the screen.');
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
}

const tap = ({ touchscreen }: Page, { x, y }: Point) => touchscreen.tap(x, y);

/** As people do who see nothing happen. */
const tapImpatiently = (page: Page, place: Point, taps = 5, pause = 180) =>
  Promise.all(Array.from({ length: taps }, (_, count) => page.waitForTimeout(count * pause).then(() => tap(page, place))));

/** In milliseconds: long enough for a person to see what has come. */
const aLook = 1000;

test('a double tap asks whether to pay, and pays nothing', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/wallet/prepaidPoint/charge');
  // The question's button comes right below the finger.
  const opens = button(page, '¥3,000');
  const pays = button(page, '購入する');
  await opens.click();
  const place = await middle(pays);
  await page.keyboard.press('Escape');
  await expect(pays).toBeHidden();
  await page.mouse.move(place.x, place.y);
  await page.mouse.wheel(0, (await middle(opens)).y - place.y);
  await page.waitForTimeout(aLook);

  for (const press of [
    // With a `delay` it would wait for the page between the clicks, and so for longer than a double click takes.
    () => page.mouse.dblclick(place.x, place.y),
    () => tapImpatiently(page, place),
    () => tapImpatiently(page, place, 3, 350),
  ]) {
    await press();
    await page.waitForTimeout(aLook);
    await expect(pays).toBeVisible();
    expect(await platform.count('ChargePrepaidPoint')).toBe(0);
    await page.keyboard.press('Escape');
    await expect(pays).toBeHidden();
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
  await page.mouse.down({ clickCount: 2 });
  await page.mouse.up({ clickCount: 2 });
  await page.waitForURL('**/setting');
});

test('impatient taps on the way to leaving do not delete the account', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/setting/deactivationConfirm');
  const leaves = button(page, '退会する');
  const { x, y } = await middle(leaves);
  // Both buttons have this place in common.
  const place = { x, y: y - 10 };
  await page.goto('/setting/deactivation');
  await expect(page.getByRole('link', { name: '退会手続きに進む' })).toBeVisible();
  await tapImpatiently(page, place);
  await leaves.waitFor();
  await page.waitForTimeout(aLook);
  expect(await platform.count('DeactivateUser')).toBe(0);
  await tap(page, place);
  await page.waitForURL('**/deactivationCompletion');
});

test('impatient taps on the way out of a dialog do not leave the form below', async ({ page }) => {
  await signIn(page, 'artist');
  await page.goto('/console/myProfile/edit');
  const name = page.getByLabel('アーティスト名');
  await name.fill('Lirel Star');
  await page.getByRole('group', { name: 'テキストリンク' }).getByRole('button', { name: '追加する' }).click();
  const dialog = page.getByRole('dialog');
  await tapImpatiently(page, await middle(dialog.getByRole('button', { name: '戻る' })));
  await expect(dialog).toBeHidden();
  await page.waitForTimeout(aLook);
  await expect(name).toHaveValue('Lirel Star');
});

test('whoever taps on without haste gets to the page as soon as the menu over it is gone', async ({ page }) => {
  await signIn(page, 'rich');
  await page.goto('/store');
  const item = await middle(page.getByRole('link', { name: /三枚そろえたい星/ }).first());
  await button(page, '並び替え').click();
  await page.getByRole('menu').waitFor();
  for (let taps = 0; taps < 4 && page.url().endsWith('/store'); taps++) {
    await tap(page, item);
    await page.waitForTimeout(350);
  }
  await page.waitForURL('**/store/items/*');
});
