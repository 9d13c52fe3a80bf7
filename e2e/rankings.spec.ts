/*
 * Follows fans through the rankings of artists and campaigns, in lists that load page by page. The
 * tests check that a change of period or tab shows no stale figures, and that Back restores both
 * the choice and the scroll position. Held answers make the moment between two periods observable,
 * and scrollTo brings up rows that are not loaded at first.
 */
import type { Locator } from '@playwright/test';
import { expect, signIn, test } from './test.ts';

test.use({ manifest: 'organization' });

/** Scrolls a list on until a row of a further page is there. */
async function scrollTo(row: Locator, rows: Locator) {
  await expect(async () => {
    // The locator is resolved anew on each try, so once a further page has loaded, "last" means a
    // later row and the scrolling goes on from there.
    await rows.last().scrollIntoViewIfNeeded();
    await expect(row).toBeInViewport({ timeout: 500 });
  }).toPass();
}

test('a fan sees the figures of the chosen period only, and Back brings the same rankings again', async ({ page, platform }) => {
  // No ranking of the first page is active, so the list has to load the next page by itself.
  for (const artist of ['artist-43', 'artist-44']) await platform.records('Ranking', `ranking-${artist}`, { status: 'inactive' });
  await signIn(page, 'rich');
  await page.goto('/myRanking');
  const cards = page.locator('main').getByRole('link');
  await expect(cards.first()).toBeVisible();
  // Two calls without any scrolling show that the list went on to the second page by itself. The
  // count is read only after a card is visible, when both have been made.
  expect(await platform.count('MyRanking')).toBe(2);

  await platform.next({ operation: 'MyRanking', hold: true });
  await page.getByRole('button', { name: '総合' }).click();
  // With the new answer held back, the old cards must be gone rather than stand under the newly
  // chosen period.
  await expect(cards).toHaveCount(0);
  await platform.release();
  const lirel = cards.filter({ hasText: 'Lirel' });
  await scrollTo(lirel, cards);
  await expect(lirel).toContainText('96750');
  await lirel.click();

  const title = page.getByRole('heading', { name: 'Lirelランキング' });
  const own = page.getByText('12900', { exact: true });
  await expect(own).toHaveCount(2);
  await platform.next({ operation: 'ArtistRanking', hold: true });
  await page.getByRole('button', { name: '総合' }).click();
  // The same rule on the artist's page: the old figures vanish while the new ones are awaited, but
  // the heading stays.
  await expect(own).toHaveCount(0);
  await expect(title).toBeVisible();
  await platform.release();
  // The pattern finds figures of exactly five digits, such as 12900, and scrolling to the last of
  // them leads down towards the row with 100.
  await scrollTo(page.getByText('100', { exact: true }), page.getByText(/^\d{5}$/));

  // The choice of the period has no history entry of its own.
  await page.goBack();
  await expect(page.getByRole('button', { name: '総合' })).toHaveAttribute('aria-pressed', 'true');
  await expect(lirel).toBeInViewport();
});

test('a fan finds a campaign among many, and their own place in another one', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/events');
  const campaigns = page.getByRole('tabpanel').getByRole('link');
  // The pattern needs 第 right before the 1 and 回 right after it, so 第11回 or 第21回 doesn't match.
  const first = campaigns.filter({ hasText: /第1回/ });
  await scrollTo(first, campaigns);
  await first.click();
  await expect(page.getByText('ランキングはまだありません')).toBeVisible();
  await page.goBack();
  await expect(first).toBeInViewport();

  await page.getByRole('button', { name: '参加中' }).click();
  // Two calls fail, and then a single press of the button for another try has to bring the
  // ranking.
  await platform.next({ operation: 'CampaignUserRanking', times: 2, status: 500 });
  await campaigns.filter({ hasText: '3位' }).click();
  await page.getByRole('button', { name: 'もう一度読み込む' }).click();
  const ranked = page.getByRole('link', { name: /みのり/ });
  // An array asks for exactly as many links, in this order. Place, name and points run together in
  // the text, so 3みのり4320pt means third place with 4320 points.
  await expect(ranked).toHaveText([/^3みのり4320pt/, /^3みのり4320pt/]);
  await page.goBack();
  await expect(campaigns).toHaveCount(2);
});

test('who comes back to a contest sees the latest standing, and when that ranking was counted', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/campaigns/campaign-both');
  await expect(page.getByRole('link', { name: /Lirel/ })).toBeVisible();
  // Changed while the page is open, so the other ranking has to bring its own, newer time.
  // Midnight at +09:00 is 15:00 UTC on the day before, and the page has to show it as midnight.
  await platform.records('Campaign', 'campaign-both', { countedAt: Date.parse('2030-01-01T00:00+09:00') });
  await page.getByRole('button', { name: 'ユーザー' }).click();
  await expect(page.getByText('集計時間 : 2030/01/01 00:00')).toBeVisible();

  await platform.records('CampaignEntry', 'campaign-both:user:user-rich', { point: 9000 });
  // Stands in for a return to the tab, with no reload. The points are changed first, since the
  // event is what makes the page ask again.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(page.getByRole('link', { name: /みのり/ }).first()).toHaveText(/^1みのり9000pt/);
});
