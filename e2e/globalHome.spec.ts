/*
 * Walks through the pages around the home feed as a fan or a guest: finding, following and
 * blocking an artist, leaving a campaign, the avatar in the tab bar and the way back to a
 * notification. Where the order of answers matters, a test holds one on the platform, acts
 * meanwhile and then releases it. The steps of the long first test build on each other: the artist
 * has to be followed before the feed shows the post that leads to blocking.
 */
import type { Page } from '@playwright/test';
import { expect, signIn, test, waitForAnswer } from './test.ts';

test.use({ manifest: 'organization', viewport: { width: 360, height: 740 } });

const section = (page: Page, name: string) =>
  page.locator('section').filter({ has: page.getByRole('heading', { name, exact: true }) });

test('a fan finds an artist by name, follows, reads the feed, blocks, and meets the artist no more', async ({
  page,
  platform,
}) => {
  const feed = section(page, 'フィード');
  const artists = section(page, 'アーティスト').getByRole('link');
  await signIn(page, 'empty');
  await expect(page).toHaveURL('/home');
  await expect(feed).toContainText('アーティストをフォローすると');
  await expect(artists.filter({ hasText: 'Sorato' })).toBeAttached();

  await page.getByRole('link', { name: 'アーティスト検索' }).click();
  await page.getByRole('link', { name: '検索', exact: true }).click();
  // The cancel link is left out, so that what remains are the artists found.
  const found = page.getByRole('main').getByRole('link').filter({ hasNotText: 'キャンセル' });
  await expect(found.first()).toHaveText('Lirel');
  // The answer to the first letter comes after the one to the whole name.
  await platform.next({ operation: 'search', hold: true });
  // The listener has to exist before the typing starts. It knows the answer to the first letter by
  // its request, whose whole query is "s".
  const late = page.waitForResponse((response) => response.request().postData()?.includes('"query":"s"') ?? false);
  // Typing key by key sends a search for the first letter, which meets the hold, while the later
  // ones are answered normally.
  await page.getByPlaceholder('アーティスト名で検索').pressSequentially('sorato');
  await expect(found).toHaveText(['Sorato']);
  await platform.release();
  await late;
  // A click needs exactly one match, so it would fail if the late answer had brought more artists
  // into the list.
  await found.click();
  // If the fan could unfollow at once, the follow might arrive last, and stay.
  await platform.next({ operation: 'follow', hold: true });
  await page.getByRole('button', { name: 'フォロー', exact: true }).click();
  await page.getByRole('button', { name: 'フォロー中' }).click();
  await platform.release();
  await expect(page.getByRole('button', { name: 'フォロー中' })).toBeVisible();
  expect(await platform.count('unfollow')).toBe(0);

  const menu = page.getByRole('button', { name: 'メニュー' });
  await menu.click();
  const drawer = page.getByRole('presentation').getByRole('navigation');
  await expect(drawer).toContainText('Sorato');
  await drawer.getByRole('link', { name: 'ホーム' }).click();
  const post = feed.getByRole('article').filter({ hasText: 'Thank you for coming' });
  await post.getByRole('link', { name: /Thank you/ }).click();
  const confirmation = page.getByRole('dialog', { name: 'ブロックする' });
  // The first round cancels and the second confirms. The count before each answer shows that
  // merely opening the question blocks nobody.
  for (const answer of ['キャンセル', 'ブロックする']) {
    await page.getByRole('button', { name: 'その他の操作' }).first().click();
    await page.getByRole('dialog', { name: 'Sorato' }).getByRole('button', { name: 'ブロックする' }).click();
    expect(await platform.count('BlockUser')).toBe(0);
    await confirmation.getByRole('button', { name: answer }).click();
    await expect(confirmation).toHaveCount(0);
  }
  await page.getByRole('button', { name: 'ブロック中' }).click();
  await page.getByRole('menuitem').click();
  await expect(page.getByRole('button', { name: 'ブロック中' })).toBeVisible();

  // The blocked artist is gone at once, before the server has answered.
  await platform.next({ operation: 'GlobalHome', hold: true });
  await menu.click();
  await expect(drawer).not.toContainText('Sorato');
  await drawer.getByRole('link', { name: 'ホーム' }).click();
  // Seeing another artist first proves that the list is there; on an empty page the check for no
  // Sorato would pass at once.
  await expect(artists.first()).toBeVisible();
  await expect(artists.filter({ hasText: 'Sorato' })).toHaveCount(0);
  await platform.release();
  await expect(feed.getByRole('article')).toHaveCount(0);
  await expect(feed).toContainText('アーティストをフォローすると');
});

test('a guest with a link to a campaign gets home by the arrow', async ({ page }) => {
  await page.goto('/campaigns/campaign-both');
  await page.getByRole('banner').getByRole('button', { name: '戻る' }).click();
  await page.waitForURL('**/home');
});

test('the first tab shows the artist whose page is open, whoever’s home was seen last', async ({ page }) => {
  const avatar = page.getByRole('navigation').getByRole('link', { name: 'ホーム' }).locator('img');
  await signIn(page, 'rich');
  await page.goto('/artists/artist-1/home');
  await expect(avatar).toHaveAttribute('src', /artist-1/);
  await page.evaluate(() => {
    // pushState changes the address without firing an event, so popstate is sent by hand. Unlike
    // page.goto this keeps the page loaded, along with whatever it remembers of the first artist.
    history.pushState({ index: 1 }, '', '/artists/artist-2/store');
    dispatchEvent(new PopStateEvent('popstate'));
  });
  await expect(avatar).toHaveAttribute('src', /artist-2/);
});

test('after a live stream a fan finds the notification again that led to it', async ({ page, platform }) => {
  const stream = { artistId: 'artist-1', status: 'live', createdAt: 0, startedAt: Date.now(), isPremium: false };
  await platform.records('LiveStream', 'evening', stream);
  const notification = { userId: 'user-rich', body: '', link: '/live/evening' };
  // Each date is about a millisecond older than the one before, so number 25 lies far down a list
  // sorted by date, whatever order the records are written in.
  await Promise.all(
    Array.from({ length: 30 }, (_, index) =>
      platform.records('Notification', `live-${index}`, { ...notification, title: `${index}回目`, date: Date.now() - index }),
    ),
  );
  await signIn(page, 'rich');
  await page.goto('/notifications');
  const rows = page.getByRole('main').getByRole('link');
  const row = rows.filter({ hasText: '25回目' });
  await expect(async () => {
    // Each attempt scrolls to the last row loaded so far, until the row in question has appeared.
    await rows.last().scrollIntoViewIfNeeded();
    await expect(row).toBeVisible({ timeout: 300 });
  }).toPass();
  await row.click();
  await expect(page.getByPlaceholder('コメントを入力')).toBeVisible();
  // Going back queries the notifications again. The row is checked only after that answer has
  // fully arrived, because the fresh list must not lose the fan's place.
  const answer = waitForAnswer(page, 'Notifications');
  await page.goBack();
  await (await answer).finished();
  await expect(row).toBeInViewport();
});
