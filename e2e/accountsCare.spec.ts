/*
 * Covers the care of an account that exists or has just been made: a new password, another e-mail
 * address, a linked Twitter account, logout and deletion. Links and codes come from
 * `platform.mail()`, and `platform.clock` makes a sign-in too old without waiting. Twitter's
 * consent takes one of two ways: in a popup, which `consentInPopup` catches, or in the same tab,
 * when a test sets the user agent of an iPhone. The last tests plant entries in `localStorage` and
 * check what is left of them when the account leaves the device.
 */
import type { BrowserContext, Page } from '@playwright/test';
import { type Control, endSessions, expect, signIn, test } from './test.ts';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
/**
 * Several alerts can be open at once, and `toBeVisible` fails if it finds more than one element,
 * so the text picks the one that is meant.
 */
const expectMessage = (page: Page, text: string) => expect(page.getByRole('alert').filter({ hasText: text })).toBeVisible();

/** Chooses an account in the popup in which Twitter or Apple asks for consent. */
async function consentInPopup(context: BrowserContext, account: RegExp, open: () => Promise<unknown>) {
  // `open` is a callback so that the wait for the popup can begin before the click that opens it.
  // The other way round, the event could be missed and the wait would run into its timeout.
  const popup = context.waitForEvent('page');
  await open();
  await (await popup).getByRole('button', { name: account }).click();
}

/**
 * Looks from the end of the list for a mail with a code, and so passes over those that carry only
 * a link. After two requests it gives the second code. Without any it gives an empty text, which
 * the form has to refuse.
 */
const lastCode = async (platform: Control) => (await platform.mail()).findLast(({ code }) => code)?.code ?? '';

test('a forgotten password is replaced through the mailed link, whose code is removed from the address', async ({
  page,
  platform,
}) => {
  await page.goto('/login');
  await page.getByRole('link', { name: 'パスワードを忘れた方' }).click();
  await expect(page.getByRole('heading', { name: 'パスワード再発行' })).toBeVisible();
  await page.getByLabel('メールアドレス').fill('rich@example.com');
  // Asks for two links, as both are needed: one is opened by a signed-in fan, the other by a
  // guest. The address isn't typed again for the second, so it has to stay in the form.
  for (const _ of ['a mail', 'another one']) {
    await button(page, '送信').click();
    await expect(page.getByText('確認メールを送信しました')).toBeVisible();
    await button(page, 'OK').click();
  }

  // On the phone the application opens the link, and there the fan is still signed in.
  await signIn(page, 'rich');
  // The defaults let a missing mail fail at the comparison of the subject, with a clear message,
  // and not while the list is taken apart.
  const [{ link = '', subject } = {}, { link: otherLink = '' } = {}] = await platform.mail();
  expect(subject).toBe('パスワードの再設定');
  await page.goto(link);
  await expect(page.getByText('rich@example.com')).toBeVisible();
  expect(page.url()).not.toContain('oobCode');
  // The code is no longer in the address, yet the page must still work after a reload, so it has
  // to be kept elsewhere.
  await page.reload();
  await expect(page.getByText('rich@example.com')).toBeVisible();
  // A password manager stores the new password under this name.
  await expect(page.locator('form [autocomplete=username]')).toHaveValue('rich@example.com');
  await page.getByLabel('パスワード', { exact: true }).fill('a-new-password');
  await button(page, '変更').click();
  // The login leads the signed-in fan home.
  await button(page, 'OK').click();
  await page.waitForURL('**/home');

  await page.goto('/setting');
  // Logs out because the rest of the test is about a guest who opens the links.
  await button(page, 'ログアウト').click();
  await page.waitForURL('**/top');
  // The mailed code works only once.
  await page.goto(link);
  await expect(page.getByRole('alert')).toBeVisible();

  // The second link has to work although the first was used and the password has changed since.
  await page.goto(otherLink);
  await expect(page.getByText('rich@example.com')).toBeVisible();
  await page.getByLabel('パスワード', { exact: true }).fill('another-password');
  await button(page, '変更').click();
  await button(page, 'OK').click();
  // A guest stays at the login, unlike the signed-in fan above, who was led on to the home. Only
  // the password set last is tried there.
  await page.waitForURL('**/login');
  await page.getByLabel('メールアドレス').fill('rich@example.com');
  await page.getByLabel('パスワード', { exact: true }).fill('another-password');
  await button(page, 'ログイン').click();
  await page.waitForURL('**/home');
});

test('a new e-mail address counts once its code is entered, in time', async ({ page, platform }) => {
  async function requestChange(password: string) {
    await page.getByLabel('新しいメールアドレス').fill('new@example.com');
    await page.getByLabel('パスワード', { exact: true }).fill(password);
    await button(page, '登録').click();
  }
  // This fan could sign in with Twitter, too.
  await signIn(page, 'other');
  await page.goto('/setting/account');
  await page.getByText('メールアドレス設定').click();
  // The password is checked before anything is mailed, so the count has to be 0 after this try.
  await requestChange('wrong-password');
  await expectMessage(page, 'パスワードが違います。');
  expect(await platform.count('SendVerificationEmail')).toBe(0);

  await requestChange('demo-password-1');
  await page.waitForURL('**/mailAuth');
  await expect(page.getByText('new@example.com')).toBeVisible();
  // By now the password was asked for too long ago.
  await platform.clock({ advanceMs: 6 * 60_000 });
  // The code is the right one, but the clock is 6 × 60,000 ms, or six minutes, ahead, and the
  // address can no longer be changed with the password given before. The fan returns to the form
  // with the old address still in force.
  await page.getByPlaceholder('認証コード').fill(await lastCode(platform));
  await button(page, '認証').click();
  await page.waitForURL('**/setting/email');
  await expectMessage(page, '認証のセッションがタイムアウトしました。');
  await expect(page.getByText('other@example.com')).toBeVisible();

  // The whole request is repeated, password included. It brings a second mail, and `lastCode`
  // takes the code from that one.
  await requestChange('demo-password-1');
  await page.waitForURL('**/mailAuth');
  await page.getByPlaceholder('認証コード').fill(await lastCode(platform));
  await button(page, '認証').click();
  await expectMessage(page, 'メールアドレスを変更しました。');
  await expect(page.getByText('new@example.com')).toBeVisible();
  // Back has to lead to the settings of the account and not to the form for a code that is used
  // up.
  await button(page, '戻る').click();
  await page.waitForURL('**/setting/account');
});

test('Twitter gives no e-mail address: the fan registers one, late, and is never asked again', async ({
  page,
  context,
  platform,
}) => {
  // Wherever the fan wanted to go, the e-mail address comes first.
  await page.goto('/manage');
  await consentInPopup(context, /without e-mail/, () => button(page, 'Twitterで続ける').click());
  await page.waitForURL('**/mailRegister');
  await expectMessage(page, '新しいアカウントを作成しました。');
  // Opening another page by its address doesn't get round the step either.
  await page.goto('/home');
  await page.waitForURL('**/mailRegister');
  await page.getByLabel('メールアドレス').fill('late@example.com');
  await button(page, '登録').click();
  await page.waitForURL('**/mailAuth');

  // The mail took its time, and the identity service wants a new sign-in before it changes the address.
  await platform.clock({ advanceMs: 10 * 60_000 });
  await page.getByPlaceholder('認証コード').fill(await lastCode(platform));
  // Ten minutes after the sign-in, the button for the code itself opens Twitter's popup again.
  // That is why this click is passed to `consentInPopup`.
  await consentInPopup(context, /without e-mail/, () => button(page, '認証').click());
  await page.waitForURL('**/home');

  await page.goto('/setting');
  await button(page, 'ログアウト').click();
  await page.waitForURL('**/top');
  // The same Twitter account signs in a second time. Now the fan goes straight to the page they
  // wanted, with neither the request for an address nor the message about a new account.
  await page.goto('/manage');
  await consentInPopup(context, /without e-mail/, () => button(page, 'Twitterで続ける').click());
  await page.waitForURL('**/manage');
  await expect(page.getByRole('alert')).toHaveCount(0);
});

test('a fan who signs up by Twitter without an e-mail address is asked for one, also on the way to another page', async ({
  page,
  context,
}) => {
  await page.goto('/signUp?redirectUri=%2Fmanage');
  await consentInPopup(context, /without e-mail/, () => button(page, 'Twitterで続ける').click());
  await page.waitForURL('**/mailRegister');
  // After the login a message says that an account was made. Who came by the sign-up page knows
  // that already, so there must be none.
  await expect(page.getByRole('alert')).toHaveCount(0);
});

test("a changed e-mail address outlives the next sign-in by Twitter, whatever Twitter's own is", async ({
  page,
  context,
  platform,
}) => {
  // Opened by a guest, the page leads to the login first; after the consent the fan arrives at the
  // settings with the address.
  async function openEmailSettings() {
    await page.goto('/setting/email');
    await consentInPopup(context, /^Demo Twitter twitter/, () => button(page, 'Twitterで続ける').click());
  }
  await openEmailSettings();
  await expect(page.getByText('twitter@example.com')).toBeVisible();
  // The token may be saved only after the page is shown, hence the poll. The operation is needed
  // below, because it names the user whose account has just been made.
  await expect.poll(() => platform.count('saveOauthToken')).toBe(1);
  const [{ userId } = { userId: null }] = (await platform.operations()).filter(({ operation }) => operation === 'saveOauthToken');
  await platform.records('Account', userId ?? '', { email: 'changed@example.com' });
  await page.goto('/setting');
  await button(page, 'ログアウト').click();
  await page.waitForURL('**/top');

  await openEmailSettings();
  await expect(page.getByText('changed@example.com')).toBeVisible();
});

/**
 * The beginning that both user agents below share. With `Version/… Safari/…` after it, it is
 * Safari; without, and with the name of an application instead, it is the browser built into a
 * messenger.
 */
const iPhone = 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko)';

test.describe('in a messenger', () => {
  test.use({ userAgent: `${iPhone} Mobile/15E148 Chat/14.9.0` });

  test('Twitter opens in the same tab, and its error or sign-in arrives after the way back', async ({ page, platform }) => {
    // Gives another fan the address of the Twitter account used first, so that this sign-in is
    // refused as already registered.
    await platform.records('Account', 'user-other', { email: 'twitter@example.com' });
    await page.goto('/manage');
    await button(page, '戻る').click();
    await page.getByRole('link', { name: 'ログイン' }).click();
    await button(page, 'Twitterで続ける').click();
    // The button is looked for in `page` itself, not in a popup. The application is therefore
    // loaded anew on the way back, and has to recall both the sign-in under way and its target.
    await page.getByRole('button', { name: /^Demo Twitter twitter/ }).click();
    await page.waitForURL('**/login?redirectUri=%2Fmanage');
    await expectMessage(page, 'このメールアドレスは登録済みです');
    await button(page, '閉じる').click();

    await button(page, 'Twitterで続ける').click();
    await page.getByRole('button', { name: /without e-mail/ }).click();
    await page.waitForURL('**/mailRegister');
    await expectMessage(page, '新しいアカウントを作成しました。');
    await page.getByLabel('メールアドレス').fill('late@example.com');
    await button(page, '登録').click();
    await page.waitForURL('**/mailAuth');
    await page.getByPlaceholder('認証コード').fill(await lastCode(platform));
    // The token from Twitter is held back until the address is confirmed, across the pages in
    // between. The count goes from 0 here to 1 at the home, where it is read without a poll.
    expect(await platform.count('saveOauthToken')).toBe(0);
    await button(page, '認証').click();
    await page.waitForURL('**/home');
    expect(await platform.count('saveOauthToken')).toBe(1);
  });
});

test.describe('on an iPhone', () => {
  test.use({ userAgent: `${iPhone} Version/17.5 Mobile/15E148 Safari/604.1` });

  test('Twitter is linked and unlinked; somebody else’s is refused', async ({ page, platform }) => {
    await signIn(page, 'rich');
    await page.goto('/setting/integrations');
    const row = button(page, 'twitter');
    await row.click();
    // This Twitter account belongs to somebody else. The refusal must leave nothing behind: after
    // the successful second try, `saveOauthToken` has been counted once, not twice.
    await page.getByRole('button', { name: /another fan/ }).click();
    await page.waitForURL('**/setting/integrations');
    await expect(page.getByRole('alert')).toBeVisible();
    await button(page, '閉じる').click();

    await row.click();
    await page.getByRole('button', { name: 'Demo Twitter twitter' }).click();
    await page.waitForURL('**/setting/integrations');
    await expectMessage(page, 'Twitter');
    await expect(page.getByText('つばめ')).toBeVisible();
    expect(await platform.count('saveOauthToken')).toBe(1);

    // The row that linked the account now unlinks it, after a confirmation.
    await row.click();
    await button(page, 'OK').click();
    await expect(page.getByText('つばめ')).toBeHidden();
    expect(await platform.count('removeOauthToken')).toBe(1);
  });
});

/** Simulates the widget of the support chat in each page, and records its commands. */
async function installChat(page: Page) {
  // An init script runs before the scripts of the page, so the page finds this function in place
  // of the real widget. It runs again for each document: the list starts empty after a load, and
  // `commands()` tells only what happened since.
  await page.addInitScript(() => {
    const commands: string[] = [];
    Object.assign(window, { commands, Intercom: (command: string) => commands.push(command) });
  });
  return { commands: () => page.evaluate(() => (window as unknown as { commands: string[] }).commands) };
}

test('the next artist finds nothing of the one before, whether that one signed out or the session was closed elsewhere', async ({
  page,
  platform,
}) => {
  const chat = await installChat(page);
  // `exact` excludes labels that merely contain this character.
  const lastName = page.getByLabel('姓', { exact: true });
  const stored = () => page.evaluate(() => JSON.stringify(localStorage));

  async function leaveTraces() {
    await signIn(page, 'artist');
    await page.waitForURL('**/console/dashboard');
    await page.goto('/console/setting/business');
    // The field has to be empty on each call, so the second and the third call also check that the
    // draft of the artist before is gone.
    await expect(lastName).toHaveValue('');
    await lastName.fill('秘密');
    // The draft must survive a reload. This proves that it really is in the storage, without which
    // looking for it later would mean nothing.
    await page.reload();
    await expect(lastName).toHaveValue('秘密');
    await page.evaluate(() => {
      localStorage.setItem('auth_store:session_id', '0x12');
      localStorage.setItem('app.lang', 'ja-JP');
    });
  }
  async function expectNothingLeft() {
    // The storage may be emptied shortly after the change of page, so it is polled.
    await expect.poll(stored).not.toMatch(/秘密|auth_store/);
    expect(await chat.commands()).toContain('shutdown');
    // The language stays, or the login page would be in one that not everybody reads.
    expect(await stored()).toContain('ja-JP');
  }

  await leaveTraces();
  await endSessions(page, platform, 'artist-1');
  // The session ended on the server only. The page learns of it with this tap, and has to clean up
  // just as after a logout.
  await page.getByRole('button', { name: '戻る' }).click();
  await page.waitForURL('**/login?*');
  await expectNothingLeft();

  await leaveTraces();
  await page.goto('/setting');
  await button(page, 'ログアウト').click();
  await page.waitForURL('**/top');
  await expectNothingLeft();

  // Signs in once more for the check at its start: the form must be empty after the logout, too.
  await leaveTraces();
});

test('an account is deleted, and leaves nothing on the device', async ({ page }) => {
  const visited: string[] = [];
  // Changes of the address within the application are reported here as well as full loads, so a
  // page that is passed through leaves a trace.
  page.on('framenavigated', (frame) => visited.push(new URL(frame.url()).pathname));
  // Has to come before the first page is opened, so that the timers of the page run on this clock
  // and can be moved forward at the end.
  await page.clock.install();
  const chat = await installChat(page);
  await signIn(page, 'rich');
  await page.evaluate(() => {
    localStorage.setItem('auth_store:session_id', '0x12');
    localStorage.setItem('app.lang', 'ja-JP');
  });
  await page.goto('/setting/deactivation');
  await expect(page.getByText('rich@example.com')).toBeVisible();
  await page.getByRole('link', { name: '退会手続きに進む' }).click();
  await page.getByLabel('その他').check();
  // The reason "その他" needs a text; until there is one, the account can't be deleted.
  await expect(button(page, '退会する')).toBeDisabled();
  await page.getByPlaceholder('その他の内容').fill('x');
  // Enter in the text must not delete the account: the button is still there to be clicked below.
  await page.keyboard.press('Enter');
  // The analytics library loads late, and must leave nothing on the device either.
  await page.waitForFunction(() => 'dataLayer' in window);
  // Forgets the pages up to here, so that the list holds only what follows the click. Exactly one
  // entry may come: neither the login nor the welcome page may appear in between, although the fan
  // is signed out.
  visited.length = 0;
  await button(page, '退会する').click();
  await page.waitForURL('**/setting/deactivationCompletion');
  expect(visited).toEqual(['/setting/deactivationCompletion']);

  // The cache is stored a moment after each change, also after it was emptied.
  await page.clock.runFor(10_000);
  // Unlike after a logout, the language goes as well, so both entries planted above have to be
  // missing.
  expect(await page.evaluate(() => Object.keys(localStorage))).toEqual([]);
  expect(await chat.commands()).toContain('shutdown');
});
