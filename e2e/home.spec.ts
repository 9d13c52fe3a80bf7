/*
 * Opens the artist's home as a guest and as a signed-in fan, and checks its strips of new entries,
 * the theme remembered from the last visit, the login bonus with its stamp card, and the way back
 * from a list. The tests set up the `platform` fixture, with records, a moved clock or a prepared
 * answer for a named operation, before the step that depends on it, and then act on the page.
 * Several compare the screen with what the platform has counted, because a superfluous call need
 * not show on the page.
 */
import { closeNetworkError, expect, signIn, test, waitForAnswer } from './test.ts';

const day = 24 * 60 * 60 * 1000;

test('a guest looks around on the artist’s home, and is asked to log in to like a post', async ({ page, platform }) => {
  await platform.next({ operation: 'ArtistTopForGuest', times: 2, status: 500 });
  await page.goto('/home');
  await page.getByRole('button', { name: 'もう一度読み込む' }).click();
  // After the reload the focus must be on the artist's name, so a keyboard or screen reader user
  // goes on from the top of the content.
  await expect(page.getByRole('heading', { name: 'Lirel', level: 1 })).toBeFocused();
  // The link 一覧へ appears in several sections, so a strip is found by its exact heading before
  // anything in it is looked up.
  const strip = (title: string) =>
    page.locator('section').filter({ has: page.getByRole('heading', { name: title, exact: true }) });
  for (const [title, path] of [
    ['新着ポスト', '/posts'],
    ['新着コミュニティ', '/threads'],
    ['ストア新着', '/store'],
    ['ミッション', '/missions'],
    ['ガチャ', '/gachas'],
  ] as const)
    await expect(strip(title).getByRole('link', { name: '一覧へ' })).toHaveAttribute('href', path);

  // For a guest the members' thread is a button that opens a dialog leading to the membership.
  // Escape closes it, so that the dialog looked for at the end can only be the login.
  await strip('新着コミュニティ').getByRole('article').filter({ hasText: 'メンバーだけの夜ふかし' }).getByRole('button').click();
  await expect(page.getByRole('dialog').getByRole('link', { name: '詳しく見る' })).toHaveAttribute('href', '/membership');
  await page.keyboard.press('Escape');

  // Its edge is in the viewport already, and browsers wouldn't scroll further for the focus.
  const second = strip('新着ポスト').getByRole('link', { name: '帰り道の月' });
  await second.focus();
  await expect(second).toBeInViewport({ ratio: 0.99 });

  await strip('新着ポスト').getByRole('button', { name: 'いいね' }).first().click();
  await expect(page.getByRole('dialog')).toContainText('ログイン');
  expect(await platform.count('LikePost')).toBe(0);
});

test("a start begins with the last visit's colours and picture, and takes new ones as soon as they arrive", async ({
  page,
  platform,
}) => {
  // The browser reports computed colours in decimal: `#aa0000` comes back as `rgb(170, 0, 0)`,
  // since hexadecimal aa is 170.
  const setPrimaryColor = (main: string) =>
    platform.records('TenantTheme', 'theme', { palette: { dark: { primary: { main } } } });
  const button = page.getByRole('button', { name: 'プロフィールを見る' });
  const background = /artist-1\/background\.jpg/;
  await setPrimaryColor('#aa0000');
  await page.goto('/home');
  await expect(button).toHaveCSS('color', 'rgb(170, 0, 0)');
  await expect(page.locator('main')).toHaveCSS('background-image', background);

  await setPrimaryColor('#00aa00');
  // With both theme files held back, the red after the reload can only come from the last visit.
  // The green must then replace it without another reload.
  for (const operation of ['theme.json', 'artists/artist-1/theme.json']) await platform.next({ operation, hold: true });
  await page.reload();
  await expect(button).toHaveCSS('color', 'rgb(170, 0, 0)');
  await expect(page.locator('main')).toHaveCSS('background-image', background);
  await platform.release();
  await expect(button).toHaveCSS('color', 'rgb(0, 170, 0)');
});

test('the day after, two quick taps give the bonus once, and the stamp card follows', async ({ page, platform }) => {
  await signIn(page, 'empty');
  await expect(page).toHaveURL('/home');
  // A page that is still empty has no dialog either, so the strip has to be there before the
  // dialogs are counted.
  await expect(page.getByRole('heading', { name: '新着ポスト' })).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await platform.clock({ advanceMs: day });
  // The name has to match exactly, because the stamp card's 連続ログインボーナス contains it.
  const bonus = page.getByRole('dialog', { name: 'ログインボーナス', exact: true });
  // A bonus that wasn't taken is offered again, although the server's second answer is the same as its first.
  for (let visit = 1; visit <= 2; visit += 1) {
    await page.reload();
    await expect(bonus).toContainText('x10');
  }
  await platform.next({ operation: 'obtainLoginBonus', drop: 'answer' });
  await bonus.getByRole('button', { name: 'GETする' }).dblclick();
  await closeNetworkError(page);
  await expect(bonus).toHaveCount(0);
  await page.reload();

  const card = page.getByRole('dialog', { name: '連続ログインボーナス' });
  await card.getByRole('button', { name: '次へ' }).click();
  const next = page.getByRole('dialog', { name: 'NEXTボーナス' });
  await expect(next).toContainText('あと2日連続ログインして');
  await next.getByRole('button', { name: '閉じる' }).click();
  // The count covers the whole test, so a further claim caused by the double tap or the reload
  // would show here.
  expect(await platform.count('obtainLoginBonus')).toBe(2);

  await page.goto('/wallet/prepaidPoint/orders');
  await expect(page.getByRole('main').getByText('ログインボーナス')).toHaveCount(1);
  await page.goto('/home');
  await expect(page.getByRole('heading', { name: '新着ポスト' })).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a stamp card for a month shows its current day', async ({ page, platform }) => {
  // Day 26 of 31 lies far down the card. The check asks for the viewport, as a stamp below the
  // fold would also count as visible.
  await platform.records('LoginBonus', 'login-bonus-stamps', { gifts: Array(31).fill({ type: 'point', count: 10 }) });
  await platform.records('LoginBonusUser', 'user-empty:login-bonus-stamps', { day: 26 });
  await signIn(page, 'empty');
  await expect(page.getByText('26日目')).toBeInViewport();
});

test('a login bonus without an answer gives way after ten seconds', async ({ page, platform }) => {
  await platform.clock({ advanceMs: day });
  // Two clocks are at work: the platform's decides which day it is, the page's drives the timers
  // in the browser.
  await page.clock.install();
  await signIn(page, 'empty');
  const bonus = page.getByRole('dialog', { name: 'ログインボーナス', exact: true });
  await platform.next({ operation: 'obtainLoginBonus', hold: true });
  await bonus.getByRole('button', { name: 'GETする' }).click();
  // The request has to be on its way before the clock jumps. Otherwise the ten seconds could pass
  // before the page begins to wait for an answer.
  await expect.poll(() => platform.count('obtainLoginBonus')).toBe(1);
  await page.clock.fastForward(10_000);
  await closeNetworkError(page);
  await expect(bonus).toHaveCount(0);
});

test('the way back from a list that was read to its end asks for the home once', async ({ page, context, platform }) => {
  await signIn(page, 'rich');
  const strip = page.locator('section').filter({ has: page.getByRole('heading', { name: '新着コミュニティ' }) });
  await strip.getByRole('link', { name: '一覧へ' }).click();
  const oldest = page.getByRole('article').filter({ hasText: '次に歌ってほしい曲 その5' });
  // Reaching the last article can load more of them, so scrolling is repeated until the oldest one
  // is in view.
  await expect(async () => {
    await page.getByRole('article').last().scrollIntoViewIfNeeded();
    await expect(oldest).toBeInViewport({ timeout: 300 });
  }).toPass();
  // A request of the list that is still running would otherwise be counted as one of the way back.
  await page.waitForLoadState('networkidle');

  const operations = await platform.operations();
  // On a slow phone the list is still there when the home's answer comes.
  await (await context.newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: 4 });
  // Listening starts before going back, or a quick answer would be missed.
  const answer = waitForAnswer(page, 'ArtistTop');
  await page.goBack();
  await strip.waitFor();
  await answer;
  expect((await platform.operations()).slice(operations.length).map(({ operation }) => operation)).toEqual(['ArtistTop']);
});
