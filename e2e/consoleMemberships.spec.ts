/*
 * Plays one membership story through two browsers: the artist opens a plan, a fan joins it, and
 * the artist then finds that fan in the console. Each half builds on records the other has
 * written, so the order of the steps can't be changed. The platform control prepares records and
 * makes chosen requests fail, lose their answer or wait, to show that typed text survives and that
 * a retry creates nothing twice.
 */
import { closeNetworkError, expect, signIn, test } from './test.ts';

test.use({ manifest: 'full', viewport: { width: 360, height: 740 } });

test('an artist opens a membership, a fan joins it, and the artist sees who it is', async ({
  page,
  browser,
  platform,
  baseURL,
}) => {
  await signIn(page, 'artist');
  // Giving these plans to another artist leaves this one without a plan, which the later count of
  // exactly one relies on.
  for (const id of ['plan-light', 'plan-standard', 'plan-premium'])
    await platform.records('MembershipSubscriptionPlan', id, { artistId: 'nobody' });
  // Set before the page loads, so that its first queries already fail. The route stays in force on
  // this page to the end, but doesn't touch the fan's.
  await page.route(/\/queries/, (route) => route.abort());
  await page.goto('/console/dashboard');
  await expect(page.getByRole('alert')).toContainText('ネットワークエラー');
  await page.getByRole('alert').getByRole('button', { name: '閉じる' }).click();
  await page.getByRole('button', { name: 'メニュー' }).click();
  await page.getByRole('link', { name: 'メンバーシップ' }).click();
  await page.getByRole('link', { name: '詳しく見る' }).click();
  await page.getByRole('link', { name: 'メンバーシップを開設する' }).click();

  const open = page.getByRole('button', { name: 'メンバーシップをはじめる' });
  await page.getByRole('textbox', { name: 'メンバーシップ名' }).fill('夜ふかし部');
  // A name alone isn't enough: the description and the fee are still missing.
  await expect(open).toBeDisabled();
  const text = page.getByRole('textbox', { name: '説明' });
  await text.fill('毎月、歌をひとつ。');
  await page.getByRole('combobox', { name: '月額費' }).click();
  await page.getByRole('option', { name: '980', exact: true }).click();
  await platform.next({ operation: 'ArtistRegisterSubscription', status: 500 });
  await open.click();
  await expect(page.getByRole('alert')).toContainText('ネットワークエラー');
  await page.getByRole('alert').getByRole('button', { name: '閉じる' }).click();
  await expect(text).toHaveValue('毎月、歌をひとつ。');
  // The answer is lost, and the next try opens no second plan.
  await platform.next({ operation: 'ArtistRegisterSubscription', drop: 'answer' });
  await open.dblclick();
  await closeNetworkError(page);
  await open.click();
  await expect(page.getByText('メンバーシップを開設しました。')).toBeVisible();
  const plan = page.getByRole('region', { name: '夜ふかし部' });
  await expect(plan).toContainText('980円');
  await expect(page.getByRole('heading', { name: '1つのプラン' })).toBeVisible();

  // Another plan comes first, but members read about their own.
  await platform.records('MembershipSubscriptionPlan', 'plan-light', { artistId: 'artist-1' });
  // A page from the browser gets a context of its own, so the fan's sign-in doesn't replace the
  // artist's.
  const fan = await browser.newPage({ baseURL });
  await signIn(fan, 'edge');
  await fan.goto('/home');
  await fan.getByRole('link', { name: 'メンバー特典を見る' }).click();
  await fan.getByRole('region', { name: '夜ふかし部' }).getByRole('button').click();
  await fan.getByRole('dialog').getByRole('button', { name: 'メンバーになる' }).click();
  await expect(fan.getByText('メンバーシップ登録が完了しました。')).toBeVisible();
  // The home shows it at once, and not only with its next answer.
  await platform.next({ operation: 'ArtistTop', hold: true });
  await fan.getByRole('main').getByRole('button', { name: '閉じる' }).click();
  await expect(fan.getByRole('heading', { name: '新着ポスト' })).toBeVisible();
  await expect(fan.getByText('入会中')).toBeVisible();
  await expect(fan.getByText('毎月、歌をひとつ。')).toBeVisible();
  await platform.release();
  // Whoever leaves is told that a membership can be ended without deleting the account.
  await fan.goto('/setting/deactivation');
  await fan.getByRole('link', { name: 'メンバーシップを確認する' }).click();
  await expect(fan.getByText('夜ふかし部')).toBeVisible();
  await fan.close();

  await plan.getByRole('link', { name: '詳細を確認' }).click();
  // Without the exact match, 11人 would pass as well.
  await expect(page.getByText('1人', { exact: true })).toBeVisible();
  await page.getByRole('link', { name: /はると/ }).click();
  await expect(page.getByRole('heading', { name: 'はると' }).first()).toBeVisible();
  await expect(page.getByRole('link', { name: 'edge@example.com' })).toHaveAttribute('href', 'mailto:edge@example.com');

  await page.goto('/console/membership/member-1');
  // The text content joins labels and values without a space, so this also checks their order.
  await expect(page.getByRole('main')).toContainText('氏名星川 つばさ住所〒100-0010');
});
