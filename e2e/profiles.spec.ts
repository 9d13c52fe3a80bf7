/*
 * Plays signed-in fans who read their notices and view and edit profiles, and checks what the
 * pages show them. The tests change the server's data through platform.records, and platform.next
 * decides how a coming call of a named operation ends: refused, failed, or held back until
 * platform.release. A hold has to be set before the step that sends the call, or the answer may
 * slip through. Since the pages update on their own time, most checks wait or poll, and getOutcome
 * tells when a held call has really been answered.
 */
import type { Page } from '@playwright/test';
import { type Control, expect, signIn, test } from './test.ts';

test.use({ viewport: { width: 360, height: 740 } });

const hour = 3_600_000;
const rows = (page: Page) => page.locator('main li');
const scroller = (page: Page) => page.getByRole('main');

/** Reads each row while it is near the viewport, since one spacer replaces all that are far from it. */
async function readWholeList(page: Page, atLeast: number) {
  // Successive steps see some rows twice, so the texts go into a set. Two rows with the same text
  // would count once, which is why callers need texts that differ.
  const seen = new Set<string>();
  // The retry is the loop: each failed expectation below ends one try, and the next try scrolls
  // one screen further. The set lives outside, so what earlier tries have read is kept.
  await expect(async () => {
    await scroller(page).evaluate(async (area) => {
      area.scrollBy(0, area.clientHeight);
      // The rows at the new position are rendered with one of the next frames.
      for (let frame = 0; frame < 3; frame += 1) await new Promise(requestAnimationFrame);
    });
    for (const link of await rows(page).getByRole('link').allTextContents()) seen.add(link);
    // The position can be a fraction of a pixel, so one pixel short of the end counts as the end.
    const isAtEnd = await scroller(page).evaluate((area) => area.scrollTop + area.clientHeight >= area.scrollHeight - 1);
    expect(isAtEnd).toBe(true);
    // A busy machine takes its time to fetch the next page.
    expect(seen.size).toBeGreaterThanOrEqual(atLeast);
    // A spinner means that more rows are on their way, so being at the end isn't final yet. The
    // short timeout makes this try fail quickly and the next one scroll on.
    await expect(page.getByRole('progressbar')).toHaveCount(0, { timeout: 100 });
  }).toPass({ intervals: [50] });
  return [...seen];
}

test('after a month away all that happened is there, and each notice leads to its page and back', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.getByRole('link', { name: '通知', exact: true }).click();
  await expect(rows(page).first()).toContainText('新しいポスト');
  await rows(page).getByText('ファンクラブ会報').click();
  await expect(page.getByRole('link', { name: /help\.example\.com/ })).toHaveAttribute('target', '_blank');

  const now = Date.now();
  // The dates lie 1 to 45 seconds after now, so number 45 is the newest and has to come first. The
  // clock then moves on by 1,800,000 ms, half an hour, well past the last of them.
  for (let number = 1; number <= 45; number += 1) {
    const set = { userId: 'user-rich', title: `知らせ${number}`, body: '', link: null, date: now + number * 1000 };
    await platform.records('Notification', `new-${number}`, set);
  }
  await platform.clock({ advanceMs: hour / 2 });
  await page.goBack();
  await expect(rows(page).first()).toContainText('知らせ45');
  const texts = await readWholeList(page, 45 + 65);
  expect(texts.filter((text) => text.startsWith('知らせ'))).toHaveLength(45);
  // The list has to hold the 45 new notices and 65 others, 110 different texts in all. An exact
  // length also catches rows that should not be there, which the minimum in readWholeList lets
  // pass.
  expect(texts).toHaveLength(45 + 65);

  const row = rows(page).getByText('今日のボーナス').last();
  // A click scrolls its target into view by itself. Doing that first keeps the position read below
  // the one that the page is left at.
  await row.scrollIntoViewIfNeeded();
  const scrollTop = await scroller(page).evaluate((area) => area.scrollTop);
  await row.click();
  await expect(page.getByRole('heading', { level: 2 })).toHaveText('ログインボーナス');
  await page.goBack();
  await expect.poll(() => scroller(page).evaluate((area) => area.scrollTop)).toBe(scrollTop);
});

/**
 * Takes the latest call of that name, as earlier ones may have ended differently. The result is
 * undefined while there is no such call, so callers poll it.
 */
const getOutcome = async (platform: Control, name: string) =>
  (await platform.operations()).findLast(({ operation }) => operation === name)?.outcome;

/**
 * Runs inside the page through evaluate, so it can use only its argument and the browser's
 * globals, nothing else from this module.
 */
const hasSeaBackground = (section: Element) =>
  [...section.querySelectorAll('div')].some((each) => getComputedStyle(each).backgroundImage.includes('quiet-sea'));

test('a fan changes name, picture and wallpaper, and the page shows it at once', async ({ page, platform }) => {
  await signIn(page, 'edge');
  await page.getByRole('link', { name: 'マイページ' }).click();
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('はると');

  // The fresh answer comes after the first letters.
  await platform.next({ operation: 'MyProfileEdit', hold: true });
  await page.getByRole('link', { name: 'プロフィールを編集' }).click();
  const field = (label: string) => page.getByLabel(label);
  await field('ユーザーネーム').fill('はるとん');
  await field('アカウントID').fill('demo_rich');
  // Both fields are filled before the answer is let through. Once it has arrived, the typed name
  // must still be there, which is checked after the refused submit.
  await platform.release();
  await expect.poll(() => getOutcome(platform, 'MyProfileEdit')).toBe('ok');
  await field('自己紹介').fill('夜の散歩が好きです。');
  // The wait starts before the click, or the event could fire with nobody listening.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'プロフィール画像を変更' }).click();
  await (await chooser).setFiles('packages/platform/files/apps/common/images/nft/polygon.png');
  // The form has to show the new picture's address before it is sent.
  await expect(page.locator('form img')).toHaveAttribute('src', /\/v0\//);

  const submit = page.getByRole('button', { name: '完了' });
  await submit.click();
  await expect(page.getByText('このアカウントIDは既に使われています。')).toBeVisible();
  // A refused account ID must not cost the fan the other entries.
  await expect(field('ユーザーネーム')).toHaveValue('はるとん');
  await field('アカウントID').fill('haruton');
  // The profile is saved, and only the identity service can't return the new name at once.
  await platform.next({ operation: 'accounts:lookup', status: 503 });
  await submit.click();
  await expect(page.getByText('プロフィールを更新しました。')).toBeVisible();

  await page.getByRole('button', { name: '閉じる' }).first().click();
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('はるとん');
  await expect(page.getByText('@haruton')).toBeVisible();
  await expect(page.getByText('夜の散歩が好きです。')).toBeVisible();
  await expect(page.locator('main .MuiAvatar-root img').first()).toHaveAttribute('src', /uploads/);

  const openSetting = async (entry: string) => {
    await page.getByRole('button', { name: '設定' }).click();
    await page.getByRole('link', { name: entry }).click();
  };
  await openSetting('背景を変更');
  await page.getByRole('button', { name: '凪の海 41' }).click();
  // The error meets just one call: the first press of the button shows the message, and the second
  // one, with nothing changed in between, succeeds.
  await platform.next({ operation: 'UpdateCustomProfile', error: { userMessage: '今は変えられません' } });
  await page.getByRole('button', { name: '決定' }).click();
  await expect(page.getByText('今は変えられません')).toBeVisible();
  await page.getByRole('button', { name: '決定' }).click();
  await expect.poll(() => page.locator('main section').first().evaluate(hasSeaBackground)).toBe(true);

  // A fan who has gone on meanwhile stays there.
  await openSetting('キャラクターを変更');
  await page.getByRole('button', { name: '海色の衣装' }).click();
  // The answer is held until the fan has moved on to the wallet, so it arrives when the page that
  // asked for it is gone.
  await platform.next({ operation: 'UpdateCustomProfile', hold: true });
  await page.getByRole('button', { name: '決定' }).click();
  await page.getByRole('button', { name: '戻る' }).click();
  await page.getByRole('link', { name: 'ウォレット' }).click();
  await platform.release();
  // Without this wait the heading could be checked before the answer has had a chance to lead the
  // fan away.
  await expect.poll(() => getOutcome(platform, 'UpdateCustomProfile')).toBe('ok');
  await expect(page.getByRole('heading', { name: 'ウォレット' })).toBeVisible();
  await page.goBack();
  await expect(page.locator('#avatar-img')).toHaveAttribute('src', /singer-sea/);

  await page.goto('/userProfile/user-other');
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('れん');
  await expect(page.getByText('アイテムはありません。')).toBeVisible();
});

test('a profile leaves out a collection whose last item the fan has given away', async ({ page, platform }) => {
  // The item changes hands before the profile is opened, so the first load already has to leave
  // its collection out.
  await platform.records('ItemSerial', 's-plain-31-1', { ownerId: 'user-other' });
  await signIn(page, 'other');
  await page.goto('/userProfile/user-rich');
  // This waits until the collections are there. On a page still loading, the count of zero below
  // would pass without proving anything.
  await expect(page.getByText('デイリーコレクション Vol.2', { exact: true })).toBeVisible();
  await expect(page.getByText('デイリーコレクション Vol.1', { exact: true })).toHaveCount(0);
});

test("a profile's song is fetched when it is played, not before", async ({ page }) => {
  const songs: string[] = [];
  // Listens from before the sign-in, so that no early request is missed.
  page.on('request', (request) => {
    // Only an address that ends in .mp3 counts, and its last part is kept, such as night.mp3. For
    // other requests exec returns null, and the empty array leaves song undefined.
    const [song] = /\w+\.mp3$/.exec(request.url()) ?? [];
    if (song) songs.push(song);
  });
  await signIn(page, 'rich');
  await page.goto('/myProfile');
  await page.getByRole('button', { name: '音声をオンにする' }).click();
  // An early fetch gets time to show up before the list is found empty.
  await page.waitForLoadState('networkidle');
  expect(songs).toEqual([]);
  await page.getByRole('menuitemcheckbox', { name: '背景' }).click();
  await expect.poll(() => songs).toContain('night.mp3');
});

test('nothing is typed into a profile that may still fail to load', async ({ page, platform }) => {
  await signIn(page, 'edge');
  // While the answer is held, the field has to stay disabled; otherwise a fan could type into a
  // form that never gets its data.
  await platform.next({ operation: 'MyProfileEdit', hold: true });
  await page.goto('/myProfile/edit');
  const introduction = page.getByLabel('自己紹介');
  await expect(introduction).toBeDisabled();
  await platform.release();
  await expect(introduction).toBeEnabled();
  await expect(page.getByLabel('ユーザーネーム')).toHaveValue('はると');
});
