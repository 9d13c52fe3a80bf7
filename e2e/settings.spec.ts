/*
 * Checks that switches in the settings are really stored, and where the contact button and an
 * artist's invitation lead. Pages that open in a new tab are caught through the browser context,
 * with the wait set up before the click.
 */
import { expect, signIn, test } from './test.ts';

// Only this build has automatic following.
test.use({ manifest: 'organization' });

test('a switch that is turned on is on after a reload', async ({ page, platform }) => {
  // Both records start without stored settings. On a switch that is already on, check() would do
  // nothing, and the wait for a mutation below would never end well.
  for (const type of ['User', 'Artist']) await platform.records(type, 'artist-1', { settings: {} });
  await signIn(page, 'artist');
  await page.waitForURL('**/console/dashboard');
  for (const [path, name] of [
    ['/setting/privacySettings', '所有アイテムを非公開'],
    ['/settings/autoFollowSettings', '自動フォローを許可'],
    ['/settings/notifications/email', '新着ポスト'],
    ['/settings/notifications/push', 'トレードの成立'],
    // On the artist's own record.
    ['/settings/notifications/push', 'メンバーの入会'],
  ] as const) {
    await page.goto(path);
    const control = page.getByLabel(name);
    // The reload has to wait for the answer, as it could otherwise cut the request off. Queries
    // are passed over, and so are requests without a body.
    const answer = page.waitForResponse((response) => !!response.request().postData()?.includes('mutation'));
    await control.check();
    await answer;
    await page.reload();
    // The name is added to the failure message, since five switches share this line.
    await expect(control, name).toBeChecked();
  }
});

test('without a support chat, users find the contact page in its place', async ({ page, context }) => {
  await signIn(page, 'artist');
  await page.waitForURL('**/console/dashboard');
  for (const path of ['/setting', '/console/setting/account']) {
    await page.goto(path);
    const opened = context.waitForEvent('page');
    await page.getByRole('button', { name: 'お問い合わせ' }).click();
    await expect(await opened).toHaveURL(/\/pages\/contact$/);
  }
});

test("an artist's invitation leads fans to the contact page, and artists to the console", async ({ page, context }) => {
  await signIn(page, 'rich');
  await page.goto('/artist/signUp?code=123456');
  await page.getByRole('button', { name: '登録する' }).click();
  const opened = context.waitForEvent('page');
  await page.getByRole('dialog').getByRole('button', { name: '登録する' }).click();
  await expect(await opened).toHaveURL(/\/pages\/contact$/);

  await page.goto('/setting');
  // The invitation treats the two kinds of user differently, so the fan has to log out before the
  // artist opens the same address.
  await page.getByRole('button', { name: 'ログアウト' }).click();
  await page.waitForURL('**/top');
  await signIn(page, 'artist');
  await page.waitForURL('**/console/dashboard');
  await page.goto('/artist/signUp?code=123456');
  await page.waitForURL('**/console/dashboard');
});
