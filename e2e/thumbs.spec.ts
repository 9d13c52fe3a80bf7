import type { Locator, Page } from '@playwright/test';
import { drawPicture, expect, signIn, test } from './test.ts';

test.use({ manifest: 'full', viewport: { width: 390, height: 844 } });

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

test('a comment that hangs comes once, though the fan leaves the thread and writes it again', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/threads');
  const open = () => page.getByRole('article').first().getByRole('link').first().click();
  await open();
  const composer = page.getByRole('form', { name: 'コメントを送る' });
  const write = async () => {
    await composer.getByRole('textbox').fill('窓辺で聴きました');
    await composer.getByRole('button', { name: '送信' }).click();
  };
  await platform.next({ operation: 'CreateArtistThreadComment', hold: true });
  await write();
  await expect.poll(() => platform.count('CreateArtistThreadComment')).toBe(1);
  await page.goBack();
  // Until the list is back, the thread's own comments are articles, too.
  await expect(composer).toBeHidden();
  await open();
  await write();
  await platform.release();
  await page.reload();
  await expect(page.getByText('窓辺で聴きました')).toHaveCount(1);
});

/*
 * A thumb taps a place, whatever lies there by then. So the tests below press points of the screen, where `click()` and
 * `dblclick()` would wait for a button.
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

/** Sent at once, or a busy machine would tap later than a thumb does. */
const tap = ({ mouse }: Page, { x, y }: Point) => Promise.all([mouse.move(x, y), mouse.down(), mouse.up()]);

/** As people do who see nothing happen. */
const tapImpatiently = (page: Page, place: Point, taps = 5, pause = 180) =>
  Promise.all(Array.from({ length: taps }, (_, count) => page.waitForTimeout(count * pause).then(() => tap(page, place))));

/** In milliseconds: long enough for a person to see what has come. */
const aLook = 1000;

/** No finger is quicker than the frame that shows what has come. */
async function comeIntoSight(thing: Locator) {
  await thing.waitFor();
  await thing.evaluate(() => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done))));
}

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/** Scrolls the page so that what a press on `opener` brings will come right below the finger; returns that place. */
async function scrollBelow(page: Page, opener: Locator, coming: Locator) {
  await opener.click();
  const place = await middle(coming);
  await page.keyboard.press('Escape');
  await expect(coming).toBeHidden();
  await page.mouse.move(place.x, place.y);
  await page.mouse.wheel(0, (await middle(opener)).y - place.y);
  await page.waitForTimeout(aLook);
  const hit = await opener.evaluate((element, { x, y }) => element.contains(document.elementFromPoint(x, y)), place);
  expect(hit).toBe(true);
  return place;
}

for (const [what, path, opener, pay, operation] of [
  ['points', '/wallet/prepaidPoint/charge', '¥3,000', '購入する', 'ChargePrepaidPoint'],
  ['a store item', '/store/items/s-multi', '購入内容を確認する', '購入する', 'PurchaseItemByPoint'],
] as const) {
  test(`impatient taps ask whether to pay for ${what}, and pay nothing`, async ({ page, platform }) => {
    await signIn(page, 'rich');
    await page.goto(path);
    const pays = button(page, pay);
    const place = await scrollBelow(page, button(page, opener).first(), pays);
    for (const [taps, pause] of [
      [5, 180],
      [3, 350],
    ]) {
      await page.keyboard.press('Escape');
      await expect(pays).toBeHidden();
      await tapImpatiently(page, place, taps, pause);
      await page.waitForTimeout(aLook);
      await expect(pays).toBeVisible();
      expect(await platform.count(operation)).toBe(0);
    }

    await tap(page, place);
    await expect.poll(() => platform.count(operation)).toBe(1);
  });
}

for (const [what, path, opener, act, operation] of [
  ['a tap meant for another price pays', '/wallet/prepaidPoint/charge', '¥1,000', '購入する', 'ChargePrepaidPoint'],
  ['a tap beside the three dots deletes', '/threads/thread-official', 'その他の操作', '削除', 'DeleteArtistThreadComment'],
] as const) {
  test(`${what} nothing unread, also where the phone is busy`, async ({ page, platform }) => {
    await platform.records('Comment', 'thread-official-04', { authorId: 'user-rich' });
    await signIn(page, 'rich');
    await page.goto(path);
    const opens = button(page, opener).first();
    const acts = button(page, act);
    await opens.click();
    const place = await middle(acts);
    for (const [pause, busy] of [
      [150, 0],
      [350, 0],
      [700, 900],
    ] as const) {
      await page.keyboard.press('Escape');
      await expect(acts).toBeHidden();
      await page.waitForTimeout(aLook);
      await page.evaluate((busy) => {
        const work = ({ timeStamp }: Event) => {
          while (performance.now() - timeStamp < busy);
        };
        window.addEventListener('click', work, { once: true });
      }, busy);
      // Known before the first tap: a slow look in between would let both fingers come down together.
      const first = await middle(opens);
      await Promise.all([tap(page, first), page.waitForTimeout(pause).then(() => tap(page, place))]);
      await page.waitForTimeout(aLook);
      await expect(acts).toBeVisible();
      expect(await platform.count(operation)).toBe(0);
    }
  });
}

test('a tap pays nothing unread either where the browser takes for old what has just come', async ({ page, platform }) => {
  // So does WebKit, if the page was busy before the first frame.
  await page.addInitScript(() => {
    const aged = new WeakSet<Animation>();
    const age = ({ target }: AnimationEvent) => {
      for (const animation of (target as Element).getAnimations()) {
        if (!aged.has(animation)) animation.startTime = 0;
        aged.add(animation);
      }
    };
    window.addEventListener('animationstart', age, true);
  });
  await signIn(page, 'rich');
  await page.goto('/wallet/prepaidPoint/charge');
  const opens = button(page, '¥1,000').first();
  const pays = button(page, '購入する');
  await tap(page, await middle(opens));
  await tap(page, await middle(pays));
  await page.waitForTimeout(aLook);
  await expect(pays).toBeVisible();
  expect(await platform.count('ChargePrepaidPoint')).toBe(0);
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

test('a question that comes by itself ends no broadcast unread, however it is closed', async ({ page, platform }) => {
  await platform.records('LiveStream', 'evening', stream);
  await signIn(page, 'artist');
  const question = page.getByText('ライブ配信中です。');
  for (const close of [(microphone: Point) => tap(page, microphone), () => page.keyboard.press('Escape')]) {
    await platform.next({ operation: 'ConsoleLiveSetting', hold: true });
    await page.goto('/console/live/setting');
    const microphone = await middle(button(page, /音声をオ/));
    await platform.release();
    await question.waitFor();
    await close(microphone);
    await page.waitForTimeout(aLook);
    await expect(question).toBeVisible();
    expect(await platform.count('EndLiveStream')).toBe(0);
  }
  await tap(page, { x: 10, y: 10 });
  await expect.poll(() => platform.count('EndLiveStream')).toBe(1);
});

test('a gift is not sent by who taps its text again while the keyboard moves it', async ({ page, platform }) => {
  await platform.records('LiveStream', 'evening', stream);
  await signIn(page, 'rich');
  await page.goto('/live/evening');
  await button(page, 'ポイント').click();
  const text = page.getByRole('dialog').getByRole('textbox');
  await text.fill('最高');
  await text.click();
  await page.waitForTimeout(600);
  const { x, y } = await middle(text);
  const place = { x, y: y + 60 };
  // The keyboard leaves so much of the page.
  await page.setViewportSize({ width: 390, height: 604 });
  await page.waitForTimeout(100);
  await tap(page, place);
  await page.waitForTimeout(aLook);
  expect(await platform.count('CreateLiveStreamComment')).toBe(0);
  await tap(page, place);
  await expect.poll(() => platform.count('CreateLiveStreamComment')).toBe(1);
});

test('impatient taps pay nothing either when the thumb slips', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/wallet/prepaidPoint/charge');
  const pays = button(page, '購入する');
  const place = await scrollBelow(page, button(page, '¥3,000').first(), pays);
  const finger = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Point[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints });
  async function slip() {
    await Promise.all([touch('touchStart', place), touch('touchMove', { ...place, y: place.y + 30 })]);
    await touch('touchEnd');
  }
  const slipped = page.waitForTimeout(600).then(slip);
  await tapImpatiently(page, place, 3, 200);
  await slipped;
  await tap(page, place);
  await page.waitForTimeout(aLook);
  await expect(pays).toBeVisible();
  expect(await platform.count('ChargePrepaidPoint')).toBe(0);

  // A busy page hears of the next tap before it hears of the click.
  await page.keyboard.press('Escape');
  await expect(pays).toBeHidden();
  await page.waitForTimeout(aLook);
  await page.evaluate(() => {
    const work = ({ timeStamp }: Event) => {
      while (performance.now() - timeStamp < 300);
    };
    window.addEventListener('pointerdown', work);
  });
  for (let count = 0; count < 5; count++) {
    void touch('touchStart', place);
    void touch('touchEnd');
    await page.waitForTimeout(150);
  }
  await page.waitForTimeout(2 * aLook);
  await expect(pays).toBeVisible();
  expect(await platform.count('ChargePrepaidPoint')).toBe(0);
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

test('impatient taps on the way to the settings do not sign out', async ({ page }) => {
  // On a small phone both rows can lie at one place.
  await page.setViewportSize({ width: 375, height: 553 });
  await signIn(page, 'rich');
  await page.goto('/setting');
  const place = await middle(button(page, 'ログアウト'));
  await page.goto('/myProfile');
  const settings = page.getByRole('link', { name: '設定' });
  await settings.hover();
  await page.mouse.wheel(0, (await middle(settings)).y - place.y);
  await page.waitForTimeout(aLook);
  await tapImpatiently(page, place);
  await page.waitForTimeout(aLook);
  await expect(page).toHaveURL(/setting$/);
});

test('impatient taps on a button that has vanished do not send the post that moves up', async ({ page, platform }) => {
  await page.setViewportSize({ width: 390, height: 646 });
  await signIn(page, 'artist');
  await platform.next({ operation: 'artistSubscriptionPlan', status: 500, times: 2 });
  await page.goto('/console/posts/create/text');
  await page.getByLabel('本文').fill('まだ途中');
  const again = button(page, 'もう一度読み込む');
  await again.hover();
  await page.mouse.wheel(0, 30);
  await page.waitForTimeout(aLook);
  const place = await middle(again);
  await tapImpatiently(page, place);
  await page.waitForTimeout(aLook);
  await expect(page).toHaveURL(/create/);
  expect(await platform.count('CreatePost')).toBe(0);
  await tap(page, place);
  await expect.poll(() => platform.count('CreatePost')).toBe(1);
});

test('impatient taps do not remove the pictures that move up', async ({ page }) => {
  await signIn(page, 'artist');
  await page.goto('/console/posts/create/image');
  const chooser = page.waitForEvent('filechooser');
  await button(page, '新規作成').click();
  const picture = await drawPicture(page);
  await (await chooser).setFiles([picture, { ...picture, name: 'back.png' }, { ...picture, name: 'side.png' }]);
  await expect(page.getByText('1/3')).toBeVisible();
  const cross = button(page, '削除 1');
  await cross.scrollIntoViewIfNeeded();
  await tapImpatiently(page, await middle(cross));
  await page.waitForTimeout(aLook);
  await expect(page.getByText('1/2')).toBeVisible();
});

test('impatient taps neither remove the link that moves up, nor leave the form below a dialog', async ({ page }) => {
  await signIn(page, 'artist');
  await page.goto('/console/myProfile/edit');
  const name = page.getByLabel('アーティスト名');
  await name.fill('Lirel Star');
  const links = page.getByRole('group', { name: 'SNSリンク' });
  await expect(links.getByRole('listitem')).toHaveText([/instagram/, /youtube/]);
  await page.waitForTimeout(aLook);
  await tapImpatiently(page, await middle(links.getByRole('button').first()));
  await expect(links.getByRole('listitem')).toHaveText([/youtube/]);

  await page.getByRole('group', { name: 'テキストリンク' }).getByRole('button', { name: '追加する' }).click();
  const dialog = page.getByRole('dialog');
  await tapImpatiently(page, await middle(dialog.getByRole('button', { name: '戻る' })));
  await expect(dialog).toBeHidden();
  await page.waitForTimeout(aLook);
  await expect(name).toHaveValue('Lirel Star');
});

test('a price that comes late takes no tap that was meant for something else', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/membership');
  const upgrade = button(page, 'アップグレードする').last();
  const pays = page.getByRole('dialog').getByRole('button', { name: 'アップグレードする' });
  await upgrade.click();
  const place = await middle(pays);
  await page.keyboard.press('Escape');
  await expect(pays).toBeHidden();

  await platform.next({ operation: 'PreviewSubscriptionUpdate', hold: true });
  await upgrade.click();
  await page.waitForTimeout(aLook);
  await platform.release();
  await pays.waitFor();
  await tap(page, place);
  await page.waitForTimeout(aLook);
  await expect(pays).toBeVisible();
  expect(await platform.count('upgradeSubscriptionPlan')).toBe(0);
  await tap(page, place);
  await expect.poll(() => platform.count('upgradeSubscriptionPlan')).toBe(1);
});

test('what does no harm is as quick as the finger', async ({ page }) => {
  await signIn(page, 'rich');
  await page.goto('/wallet/prepaidPoint/charge');
  const closes = button(page, '閉じる');
  await button(page, '¥1,000').first().click();
  const place = await middle(closes);
  await closes.click();
  await expect(closes).toBeHidden();
  await button(page, '¥1,000').first().click();
  await comeIntoSight(closes);
  await tap(page, place);
  await expect(closes).toBeHidden();

  // The address bar comes back while one scrolls.
  await page.goto('/store/items/s-multi');
  const asks = button(page, '購入内容を確認する');
  await asks.waitFor();
  await page.waitForTimeout(aLook);
  await page.setViewportSize({ width: 390, height: 788 });
  await page.waitForTimeout(100);
  await tap(page, await middle(asks));
  await expect(button(page, '購入する')).toBeVisible();

  // The first tap closes the menu that lies over the link. Whoever goes on tapping comes to the page once the menu has faded out.
  await page.goto('/store');
  const item = await middle(page.getByRole('link', { name: /三枚そろえたい星/ }).first());
  await button(page, '並び替え').click();
  await comeIntoSight(page.getByRole('menu'));
  for (let taps = 0; taps < 8 && page.url().endsWith('/store'); taps++) {
    await tap(page, item);
    await page.waitForTimeout(180);
  }
  await page.waitForURL('**/store/items/*');
});

test('a screen reader pays at the first press, also where a finger has dragged before', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/wallet/prepaidPoint/charge');
  const opens = button(page, '¥1,000').first();
  const pays = button(page, '購入する');
  await opens.click();
  const { x, y } = await middle(pays);
  await page.keyboard.press('Escape');
  await expect(pays).toBeHidden();
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x, y - 100);
  await page.mouse.up();
  await opens.press('Enter');
  await expect(pays).toBeVisible();
  // As Firefox does it: no finger comes down, and yet the click has a place.
  await pays.dispatchEvent('click', { detail: 1, clientX: x, clientY: y });
  await expect.poll(() => platform.count('ChargePrepaidPoint')).toBe(1);
});

test('a thumb that goes on tapping after a lost answer buys no other points', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/wallet/prepaidPoint/charge');
  const pays = button(page, '購入する');
  const place = await scrollBelow(page, button(page, '¥3,000').first(), pays);
  await button(page, '¥1,000').first().click();
  await page.waitForTimeout(aLook);
  await platform.next({ operation: 'ChargePrepaidPoint', drop: 'answer' });
  await tapImpatiently(page, place, 5, 600);
  await page.waitForTimeout(aLook);
  expect(await platform.count('ChargePrepaidPoint')).toBe(1);
});
