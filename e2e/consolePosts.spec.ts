/*
 * Follows an artist's posts from the form to the readers: scheduling and moving them, keeping
 * unfinished ones, attaching photos and passing through Twitter. The helpers at the top turn a
 * number of days into a time and the text to type for it, and work the dialog for the publishing
 * time. The platform's clock brings a scheduled post to its minute without waiting, and its queued
 * faults lose answers or hold uploads back. What counts in the end is mostly what a list shows:
 * one post and not two, or a text only for those who may read it.
 */
import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { closeMessage, closeNetworkError, expect, signIn, test } from './test.ts';

// A narrow window on a desktop: dates are typed.
test.use({ viewport: { width: 360, height: 740 }, isMobile: false, hasTouch: false });

/**
 * Matches a part of the text and is resolved anew at each use, so the same call serves for the
 * artist's, the fan's and the guest's page.
 */
const card = (page: Page, text: string) => page.getByRole('article').filter({ hasText: text });
const day = 24 * 60 * 60 * 1000;

/** Half past twelve in Japan, so many days from now. */
function noon(days: number) {
  // The days are counted on the UTC date, and 03:30 UTC is 12:30 in Japan. One day ahead is
  // therefore at least three and a half hours in the future, and one day back is past, whatever
  // the hour of the run.
  const date = new Date(Date.now() + days * day);
  date.setUTCHours(3, 30, 0, 0);
  const typed = new Intl.DateTimeFormat('ja-JP', { dateStyle: 'medium', timeZone: 'Asia/Tokyo' }).format(date);
  return { time: date.getTime(), typed: `${typed} 12:30 午後` };
}

/**
 * The button that opens the dialog has a different text once a time is set, so the caller passes
 * the one that fits. Every call also tries an impossible date before the real one.
 */
async function setPublishTime(page: Page, buttonName: RegExp, time: string) {
  await page.getByRole('button', { name: buttonName }).click();
  const field = page.getByLabel('投稿日時');
  await field.fill('');
  // There is no thirteenth month. Such a date can't be confirmed, and must not turn up as NaN in
  // any text.
  await field.pressSequentially('2030/13');
  await expect(page.getByRole('button', { name: '設定する' })).toBeDisabled();
  await expect(page.getByText('NaN')).toHaveCount(0);
  // The field is emptied first, so that the keys of the real time don't join what is left of the
  // wrong one.
  await field.fill('');
  await expect(field).toHaveValue('');
  await field.pressSequentially(time);
  // Noon is typed as 12:30 but shown as 00:30 in the afternoon. Dates are written with slashes, so
  // 12: can only match the hour, even on 2030/12/12.
  await expect(field).toHaveValue(time.replace('12:', '00:'));
  await page.getByRole('button', { name: '設定する' }).click();
}

/**
 * Works only while a time is set, since the button is found by the text it has then. An empty
 * field can be confirmed, unlike an unfinished date.
 */
async function clearPublishTime(page: Page) {
  await page.getByRole('button', { name: /投稿されます/ }).click();
  await page.getByLabel('投稿日時').fill('');
  await page.getByRole('button', { name: '設定する' }).click();
}

test('a scheduled post waits in the artist’s lists, is moved, and reaches the members at its minute', async ({
  page,
  browser,
  platform,
  baseURL,
}) => {
  await signIn(page, 'artist');
  await page.goto('/console/posts');
  await expect(card(page, 'リハーサル！')).toBeVisible();
  await page.getByRole('button', { name: '新規作成' }).click();
  await page.getByRole('link', { name: 'テキストのみ' }).click();
  await page.getByLabel('本文').fill('お昼にあいましょう');
  await setPublishTime(page, /指定する/, noon(1).typed);
  await expect(page.getByRole('button', { name: /午後00:30に投稿されます/ })).toBeVisible();
  await page.getByLabel('公開範囲').click();
  await page.getByRole('option', { name: 'すべてのメンバーシップ' }).click();
  // Many artists take this link for "Done".
  await page.getByRole('link', { name: '未投稿ポスト' }).click();
  await expect(page.getByRole('heading', { name: '未投稿ポスト一覧' })).toBeVisible();
  await page.getByRole('button', { name: '戻る' }).click();
  await expect(page.getByLabel('公開範囲')).toHaveText('すべてのメンバーシップ');
  // The answer is lost, and the next try writes no second post.
  await platform.next({ operation: 'CreatePost', drop: 'answer' });
  const reserve = page.getByRole('button', { name: '投稿を予約する' });
  // The pair of clicks may send one request only, which the count below checks before the retry.
  await reserve.dblclick();
  await closeNetworkError(page);
  expect(await platform.count('CreatePost')).toBe(1);
  await reserve.click();
  await expect(page).toHaveURL(/\/console\/posts$/);
  await expect(page.getByRole('article').first()).toContainText('午後00:30に投稿されます');
  await expect(card(page, 'お昼にあいましょう')).toHaveCount(1);

  await page.getByRole('alert').getByRole('button', { name: '表示' }).click();
  await expect(page.getByRole('heading', { name: '未投稿ポスト一覧' })).toBeVisible();
  await card(page, 'お昼にあいましょう').getByRole('link', { name: '編集', exact: true }).click();
  await expect(page.getByLabel('公開範囲')).toHaveText('すべてのメンバーシップ');
  // Kept in a variable because the platform's clock is later set by this very time.
  const moved = noon(2);
  await setPublishTime(page, /投稿されます/, moved.typed);
  await page.getByRole('button', { name: '変更内容を保存する' }).click();
  await expect(page).toHaveURL(/\/unpublished$/);
  // Back leads to the page that was before the list, not to the list once more.
  await page.goBack();
  await expect(page).toHaveURL(/\/console\/posts$/);
  await page.goForward();
  await card(page, 'お昼にあいましょう').getByRole('link', { name: '編集', exact: true }).click();
  // This text and the third date stay unsaved in the open form while the clock passes the second
  // date, the one that was saved.
  await page.getByLabel('本文').fill('お昼にあいましたね');
  await setPublishTime(page, /投稿されます/, noon(3).typed);

  const fan = await browser.newPage({ baseURL });
  // One minute early the post must still be hidden from a member. Below, the clock is set to the
  // exact time, which already counts as published.
  await platform.clock({ now: moved.time - 60_000 });
  await signIn(fan, 'other');
  await fan.goto('/posts');
  await expect(fan.getByRole('article').first()).toBeVisible();
  await expect(card(fan, 'お昼にあいましょう')).toHaveCount(0);
  await platform.clock({ now: moved.time });
  await fan.reload();
  // An enabled like button tells a reader with access from the guest below, for whom it is
  // disabled.
  await expect(card(fan, 'お昼にあいましょう').getByRole('button', { name: 'いいね', exact: true })).toBeEnabled();
  // A context of its own without a sign-in, so nothing of the fan's session reaches the guest.
  const guest = await browser.newPage({ baseURL });
  await guest.goto('/posts');
  // Those who aren't members see that there is a new post, but not its text.
  const locked = guest.getByRole('article').first();
  await expect(locked.getByRole('button', { name: 'いいね', exact: true })).toBeDisabled();
  await expect(locked).toContainText('メンバー限定');
  await expect(card(guest, 'お昼にあいましょう')).toHaveCount(0);
  await Promise.all([fan.close(), guest.close()]);
  // The post was published while the artist was still rescheduling it: she reads that it is public, and saves the text alone.
  await page.getByRole('button', { name: '変更内容を保存する' }).click();
  await expect(page.locator('form').getByRole('alert')).toHaveText('このポストはすでに公開されています。');
  await clearPublishTime(page);
  await page.getByRole('button', { name: '編集する' }).click();
  await expect(page).toHaveURL(/\/console\/posts$/);
  await expect(page.getByRole('article').first()).toContainText('お昼にあいましたね');

  // A post whose time is cleared is published at once, and no longer among the scheduled ones.
  await page.goto('/console/posts/edit/post-later-25');
  // A past time turns the button from scheduling to posting, even before the time is cleared.
  await setPublishTime(page, /投稿されます/, noon(-1).typed);
  await expect(page.getByRole('button', { name: '投稿する', exact: true })).toBeVisible();
  await clearPublishTime(page);
  await page.getByRole('button', { name: '投稿する', exact: true }).click();
  await expect(page).toHaveURL(/\/console\/posts$/);

  // So is one whose time has passed, and the message doesn't call it scheduled.
  await page.goto('/console/posts/create/text');
  await expect(page.getByLabel('本文')).toHaveValue('');
  await page.getByLabel('本文').fill('昨日の話');
  await setPublishTime(page, /指定する/, noon(-1).typed);
  await page.getByRole('button', { name: '投稿する', exact: true }).click();
  await expect(page.getByText('投稿が完了しました')).toBeVisible();
});

// The unfinished text has to survive going back, reloading and following a link, but neither a
// successful post nor a sign-out. Each step leaves the text that the next one looks for.
test('a new post waits for its artist however she leaves it, until she signs out', async ({ page, platform }) => {
  await signIn(page, 'artist');
  await page.goto('/console/posts');
  await page.getByRole('button', { name: '新規作成' }).click();
  await page.getByRole('link', { name: 'テキストのみ' }).click();
  const text = page.getByLabel('本文');
  await text.fill('長い手紙');
  await page.getByRole('button', { name: '戻る' }).click();
  // Waits until the list is really there, so that going forward doesn't overtake going back.
  await expect(card(page, 'リハーサル！')).toBeVisible();
  await page.goForward();
  await expect(text).toHaveValue('長い手紙');
  await text.fill('もっと長い手紙');
  await page.reload();
  await expect(text).toHaveValue('もっと長い手紙');

  // Who hears of no success, and reloads the page, writes no second post.
  await platform.next({ operation: 'CreatePost', drop: 'answer' });
  const post = page.getByRole('button', { name: '投稿する', exact: true });
  await post.click();
  await closeNetworkError(page);
  await page.reload();
  // The reloaded form must still have the text, and the second try must count as the same post,
  // which the single card below proves.
  await post.click();
  await expect(card(page, 'もっと長い手紙')).toHaveCount(1);
  await page.goto('/console/posts/create/text');
  await expect(text).toHaveValue('');
  // Left behind on purpose: without it, the empty field after the next sign-in would prove
  // nothing.
  await text.fill('まだ途中');
  await page.getByRole('link', { name: '未投稿ポスト' }).click();
  await expect(page.getByRole('heading', { name: '未投稿ポスト一覧' })).toBeVisible();

  await page.goto('/setting');
  await page.getByRole('button', { name: 'ログアウト' }).click();
  // Signing in again may only begin once the sign-out has left the settings.
  await page.waitForURL((url) => url.pathname !== '/setting');
  await signIn(page, 'artist');
  await page.goto('/console/posts/create/text');
  await expect(text).toHaveValue('');
});

test('a post with photos survives the way to Twitter and back', async ({ page, platform }) => {
  // The path is relative to the working directory, so the tests have to be started from the root
  // of the repository.
  const photo = { name: 'a.heic', mimeType: 'image/heic', buffer: readFileSync('packages/platform/testing/photo.heic') };
  await signIn(page, 'artist');
  await page.goto('/console/posts/create/image');
  await page.getByLabel('本文').fill('旅の写真です');
  // Takes several photos at once, as one choice in the file dialog. The wait starts before the
  // click that opens it.
  async function attach(...photos: (typeof photo)[]) {
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: '新規作成' }).click();
    await (await chooser).setFiles(photos);
  }
  // One byte more than 10 MiB, that is 10,485,761 bytes. It stands between two good photos to show
  // that refusing it costs neither of them: two are attached, not three.
  const tooLarge = { name: 'b.png', mimeType: 'image/png', buffer: Buffer.alloc(10 * 1024 * 1024 + 1) };
  await attach(photo, tooLarge, { ...photo, name: 'c.heic' });
  await expect(page.getByRole('alert')).toContainText('サイズ');
  await expect(page.getByText('2/2')).toBeVisible();
  await page.getByRole('button', { name: '削除 1' }).click();
  await expect(page.getByText('1/1')).toBeVisible();

  // The button that leads to Twitter is disabled while a photo is still being uploaded.
  await platform.next({ operation: 'upload', hold: true });
  await attach(photo);
  await page.getByLabel('Twitterにも投稿する').click();
  const connect = page.getByRole('button', { name: 'Twitterを連携する' });
  await expect(connect).toBeDisabled();
  await platform.release();

  // Back from Twitter without an answer, to the page from the back/forward cache: it can be tried again.
  const twitter = '**/emulator/auth/handler**';
  // On an answer of 204 the browser stays where it is, so the form lives on as if the artist had
  // left and come back.
  await page.route(twitter, (route) => route.fulfill({ status: 204 }));
  const request = page.waitForRequest(twitter);
  await connect.click();
  await request;
  await expect(connect).toBeDisabled();
  // The page was never really left, so the event that a return from the cache would bring is sent
  // by hand. The button then disappears, and the box has to be ticked again below.
  await page.evaluate(() => window.dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true })));
  await expect(connect).toBeHidden();
  // Otherwise the real way to Twitter would end in the empty answer too.
  await page.unroute(twitter);
  await page.getByLabel('Twitterにも投稿する').click();

  await connect.click();
  await page.getByRole('button', { name: 'Demo Twitter twitter' }).click();
  await expect(page.getByLabel('本文')).toHaveValue('旅の写真です');
  await expect(page.getByLabel('Twitterにも投稿する')).toBeChecked();
  await expect(page.getByText('2/2')).toBeVisible();
  await page.getByRole('alert').getByRole('button', { name: '閉じる' }).click();
  await page.getByRole('button', { name: '投稿する', exact: true }).click();

  // Means whichever article is first at the moment of use. That is why the last check of the test
  // can find another post in its place after the deletion.
  const post = page.getByRole('article').first();
  await expect(post).toContainText('旅の写真です');
  // A HEIC photo, which this browser couldn't render.
  await expect
    .poll(() =>
      post
        .getByRole('img')
        .first()
        .evaluate((image: HTMLImageElement) => image.naturalWidth),
    )
    .toBe(64);
  // What was sent shows that the Twitter choice survived the way there and back, and that the post
  // was meant for now, without a time.
  const [sent] = (await platform.operations()).filter(({ operation }) => operation === 'CreatePost');
  expect(sent?.variables).toMatchObject({ inputs: { withTwitter: true, status: 'published', publishedAt: null } });

  // It appears a second after the message before, which may be later than the next taps.
  await closeMessage(page, '投稿が完了しました');

  // The answer is lost, so the dialog stays open.
  await platform.next({ operation: 'DeletePost', drop: 'answer' });
  await post.getByRole('button', { name: '削除' }).click();
  const remove = page.getByRole('dialog').getByRole('button', { name: '削除する' });
  await remove.click();
  await closeMessage(page, 'エラーが発生しました');
  await remove.click();
  await expect(page.getByText('削除が完了しました')).toBeVisible();
  await expect(post).not.toContainText('旅の写真です');
});

test('a posted photo tells nobody where it was taken, and stands upright', async ({ page }) => {
  await signIn(page, 'artist');
  await page.goto('/console/posts/create/image');
  // A canvas gives a JPEG of 160 by 100 without a file in the repository. Only the part of the
  // data URL after the comma is the image.
  const jpeg = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 160, height: 100 });
    return canvas.toDataURL('image/jpeg').split(',')[1] ?? '';
  });
  // A phone held upright writes into the EXIF data that the image has to be rotated. After the image comes a short video with
  // the position.
  const exif = 'ffe10022457869660000 4d4d002a00000008 0001 011200030000000100060000 00000000'.replaceAll(' ', '');
  // The start marker is written here, in front of the EXIF data, so the first two bytes of the
  // canvas image, its own marker, are left out. The position comes last, as plain text.
  const photo = (position: string) =>
    Buffer.concat([Buffer.from(`ffd8${exif}`, 'hex'), Buffer.from(jpeg, 'base64').subarray(2), Buffer.from(position)]);

  await page.getByLabel('本文').fill('うちの庭です');
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: '新規作成' }).click();
  await (await chooser).setFiles({ name: 'a.jpg', mimeType: 'image/jpeg', buffer: photo('+35.6586+139.7454/') });
  await expect(page.getByText('1/1')).toBeVisible();
  await page.getByRole('button', { name: '投稿する', exact: true }).click();

  const shown = page.getByRole('article').filter({ hasText: 'うちの庭です' }).getByRole('img').first();
  const size = () => shown.evaluate((image: HTMLImageElement) => [image.naturalWidth, image.naturalHeight]);
  // The natural size follows the rotation in the EXIF data, so 160 by 100 has to be shown as 100
  // by 160.
  await expect.poll(size).toEqual([100, 160]);
  const stored = await page.request.get((await shown.getAttribute('src')) ?? '');
  // The stored photo must equal the sent one byte for byte, except for the digits of the position.
  // They become zeros and aren't cut out: both texts have 18 characters, so nothing in the file
  // moves.
  expect((await stored.body()).equals(photo('+00.0000+000.0000/'))).toBe(true);
});

test('a photo is uploaded over a connection that breaks twice', async ({ page, context, platform }) => {
  await signIn(page, 'artist');
  await page.goto('/console/posts/create/image');
  // The DevTools protocol exists only in Chromium, so this test can't run in other browsers.
  const device = await context.newCDPSession(page);
  /** While online, the upload is throttled. */
  const setOffline = (offline: boolean) =>
    device.send('Network.emulateNetworkConditions', {
      offline,
      latency: 0,
      downloadThroughput: -1,
      uploadThroughput: 4_000_000,
    });
  // At 4,000,000 bytes a second, the 5,000,000 bytes below take at least 1.25 seconds, which
  // leaves time for the connection to break.
  await setOffline(false);
  // The first part arrives, but its answer is lost.
  await platform.next({ operation: 'upload' });
  // The plain entry before this one uses up a request that goes well, so the loss hits the second.
  await platform.next({ operation: 'upload', drop: 'answer' });
  // The same happens to a larger part later on, and the browser doesn't notice that the connection was gone.
  await platform.next({ operation: 'upload', times: 4 });
  await platform.next({ operation: 'upload', drop: 'answer' });

  const chooser = page.waitForEvent('filechooser');
  // Listens before the file is chosen, because the first failure may come soon after.
  const broken = page.waitForEvent('requestfailed');
  await page.getByRole('button', { name: '新規作成' }).click();
  await (await chooser).setFiles({ name: 'a.png', mimeType: 'image/png', buffer: Buffer.alloc(5_000_000, 'a') });
  await broken;
  // Going offline and online again only after that failure gives the browser a sign that the
  // connection is back. The second loss comes without such a sign.
  await setOffline(true);
  await setOffline(false);
  await expect(page.getByText('1/1')).toBeVisible();
});

test('a photo is uploaded though the answer to its first part is lost', async ({ page, platform }) => {
  await signIn(page, 'artist');
  await page.goto('/console/posts/create/image');
  await platform.next({ operation: 'upload' });
  // The connection never goes offline here, so the upload must go on by itself, without waiting
  // for the browser to come online.
  await platform.next({ operation: 'upload', drop: 'answer' });
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: '新規作成' }).click();
  await (await chooser).setFiles({ name: 'a.png', mimeType: 'image/png', buffer: Buffer.alloc(1_000_000, 'a') });
  await expect(page.getByText('1/1')).toBeVisible();
});

test('a form that stood open while a new release came still takes a photo', async ({ page }) => {
  await signIn(page, 'artist');
  const sender = page.waitForResponse('**/assets/sendFile-*.js');
  await page.goto('/console/posts/create/image');
  // The code for sending has to arrive with the form, before any photo is chosen. If it were
  // loaded only on the click, the wait would time out here.
  await (await sender).finished();
  await page.waitForLoadState('networkidle');
  // From now on no asset can be fetched, as when a release has replaced the old ones. Setting this
  // before the network is idle could break the form itself.
  await page.route('**/assets/**', (route) => route.fulfill({ status: 404 }));
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: '新規作成' }).click();
  await (await chooser).setFiles('packages/platform/files/animations/fireworks.png');
  await expect(page.getByText('1/1')).toBeVisible();
});
