/*
 * Plays a guest, a fan and an artist who sign up, log in and log out through the pages themselves,
 * and checks above all at which address they end. `platform` is the other side of the forms: it
 * counts the operations that arrived, hands over the mails with their codes, changes records, and
 * makes the next call of an operation fail. Where a page needs an account, a guest is sent to
 * `/login?redirectUri=…`, and several tests follow that parameter until it is used or refused.
 * Counts are read once, without waiting, so a step that proves the answer has arrived has to come
 * before them.
 */
import type { Page } from '@playwright/test';
import { type Control, endSessions, expect, signIn, test } from './test.ts';

/**
 * Without `exact` a name also matches as part of a longer one, so '登録' would find any button that
 * merely contains it.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('a newcomer signs up with the mailed code', async ({ page, platform }) => {
  await page.goto('/');
  await page.getByRole('link', { name: '新しくはじめる' }).click();
  await page.getByLabel('ニックネーム').fill('Mio');
  await page.getByLabel('メールアドレス').fill('mio@example.com');
  await page.getByLabel('パスワード', { exact: true }).fill('fan-pass-1');
  // The second click of the double click must not send another request; the count of mails below
  // has to stay at 1.
  await button(page, '登録').dblclick();
  // The address is still the same, and screen readers go on with the next step.
  await expect(page.getByRole('heading', { name: 'メールアドレス認証' })).toBeFocused();
  expect(await platform.count('SendVerificationEmail')).toBe(1);
  await expect(page.getByText('mio@example.com')).toBeVisible();

  // A wrong code has to be refused before an account is made, so the count of `signupAsUser` is
  // still 0 after the message.
  await page.getByLabel('認証コード').fill('000000');
  await button(page, '認証').click();
  await expect(page.getByRole('alert')).toContainText('最後に届いたメールのコード');
  expect(await platform.count('signupAsUser')).toBe(0);

  // The account is made, but its answer gets lost: the fan must come in all the same.
  await platform.next({ operation: 'signupAsUser', drop: 'answer' });
  const [mail] = await platform.mail();
  // The space after the code is deliberate: it must be ignored, as it easily comes along when a
  // code is pasted.
  await page.getByLabel('認証コード').fill(`${mail.code} `);
  await button(page, '認証').click();
  await page.waitForURL('**/home');
  // The reload and a page that sends guests to the login show that the session is stored on the
  // device, and not just held in the memory of the first page.
  await page.reload();
  await page.goto('/setting');
  await expect(page.getByRole('heading', { name: '設定' })).toBeVisible();
});

test('a newcomer whose phone discards the page while they read the mail goes on with the same code', async ({
  page,
  platform,
}) => {
  const email = page.getByLabel('メールアドレス');
  async function submit() {
    // The password is typed on each call, since the test expects only the other fields to be kept.
    // Waiting for the button of the next step makes it certain that a mail, if one is due, was
    // requested before the caller counts.
    await page.getByLabel('パスワード', { exact: true }).fill('fan-pass-1');
    await button(page, '登録').click();
    await expect(button(page, '認証')).toBeVisible();
  }
  await page.goto('/signUp');
  await page.getByLabel('ニックネーム').fill('Mio');
  // The ending `.con` is a typing error on purpose, and is corrected to `.com` further down.
  await email.fill('mio@example.con');
  await submit();

  // No mail comes. Who goes back finds the form filled in, and a second try sends another mail.
  await button(page, '戻る').click();
  await page.getByRole('link', { name: '新しくはじめる' }).click();
  await expect(email).toHaveValue('mio@example.con');
  await submit();
  expect(await platform.count('SendVerificationEmail')).toBe(2);

  // A reload stands for the phone discarding the page: what the fan typed has to come from storage
  // now. The corrected address then needs a mail of its own, the third.
  await page.reload();
  await expect(email).toHaveValue('mio@example.con');
  await email.fill('mio@example.com');
  await submit();
  expect(await platform.count('SendVerificationEmail')).toBe(3);

  // This time the address is unchanged after the reload, so the code already mailed stays valid
  // and the count remains 3. Going back by the button, as above, does send a new mail for the same
  // address.
  await page.reload();
  await expect(email).toHaveValue('mio@example.com');
  await submit();
  expect(await platform.count('SendVerificationEmail')).toBe(3);
  // Three mails have been sent by now, and the last one belongs to the corrected address. With no
  // mail the code is empty, and the test fails at the form.
  await page.getByLabel('認証コード').fill((await platform.mail()).at(-1)?.code ?? '');
  await button(page, '認証').click();
  await page.waitForURL('**/home');
  // Once the account exists, the stored form has to be gone, or the next person to sign up on this
  // device could find it filled in.
  expect(await page.evaluate(() => localStorage.getItem('app.inputSignUp'))).toBeNull();
});

test('after a failed login the fan is still a guest, after a successful one where they wanted to go', async ({
  page,
  platform,
}) => {
  await page.goto('/manage');
  await page.waitForURL('**/login?redirectUri=%2Fmanage');
  await page.getByLabel('メールアドレス').fill('rich@example.com');
  const password = page.getByLabel('パスワード', { exact: true });
  await password.fill('wrong-password');
  // Enter sends the form while the focus is still in the field, which is what makes the check of
  // the focus below meaningful.
  await password.press('Enter');
  await expect(page.getByRole('alert')).toHaveText('パスワードが違います。');
  // The phone's keyboard closes, or it would cover the message.
  await expect(password).not.toBeFocused();
  await button(page, '閉じる').click();

  // Ten failed tries, all stamped with the present moment, are enough for the login to ask for a
  // new password instead of reporting a wrong one.
  await platform.records('WrongPasswordTries', 'rich@example.com', { times: Array(10).fill(Date.now()) });
  await button(page, 'ログイン').click();
  await expect(page.getByRole('alert')).toContainText('パスワードを再設定してください。');
  await button(page, '閉じる').click();
  // Clears the tries again, or the right password below would meet the same limit.
  await platform.records('WrongPasswordTries', 'rich@example.com', { times: [] });

  // The identity service accepts the password, but the server refuses: the fan must not stay half signed in.
  await platform.next({ operation: 'Login', error: { userMessage: 'メンテナンス中です' } });
  await page.getByLabel('パスワード', { exact: true }).fill('demo-password-1');
  await button(page, 'ログイン').click();
  await expect(page.getByRole('alert')).toHaveText('メンテナンス中です');
  // Had any part of the refused sign-in been kept, the reload could lead away from the login. That
  // the form can be filled in again shows a guest.
  await page.reload();

  await page.getByLabel('メールアドレス').fill('rich@example.com');
  await page.getByLabel('パスワード', { exact: true }).fill('demo-password-1');
  await button(page, 'ログイン').click();
  // The target given at the start has to survive three failures and a reload.
  await page.waitForURL('**/manage');
});

test('a fan who logs in from the login prompt returns to its page, and Back leads to the page before', async ({ page }) => {
  await page.goto('/gachas');
  await page.getByRole('link', { name: /ポイントガチャ/ }).click();
  await page.getByRole('button', { name: /^1回引く/ }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'ログイン' }).click();
  await page.getByLabel('メールアドレス').fill('rich@example.com');
  await page.getByLabel('パスワード', { exact: true }).fill('demo-password-1');
  await button(page, 'ログイン').click();
  await page.waitForURL('**/gachas/g-point');
  await expect(page.getByText('50,000')).toBeVisible();
  // One step back must reach the list of gachas. If the login had stayed in the history, the fan
  // would see it again instead.
  await page.goBack();
  await expect(page).toHaveURL(/\/gachas$/);
});

/** Signs up on the page that is open. */
async function signUp(page: Page, platform: Control) {
  // Expects the sign-up form to be open already and no earlier mail in the test, because the first
  // mail is taken for the code. It returns right after the last click, so the caller has to wait
  // for the page that follows.
  await page.getByLabel('ニックネーム').fill('Mio');
  await page.getByLabel('メールアドレス').fill('mio@example.com');
  await page.getByLabel('パスワード', { exact: true }).fill('fan-pass-1');
  await button(page, '登録').click();
  await expect(button(page, '認証')).toBeVisible();
  const [mail] = await platform.mail();
  await page.getByLabel('認証コード').fill(mail.code ?? '');
  await button(page, '認証').click();
}

test('a guest who signs up from the login prompt returns to its page, and Back leads to the page before', async ({
  page,
  platform,
}) => {
  await page.goto('/gachas');
  await page.getByRole('link', { name: /ポイントガチャ/ }).click();
  await page.getByRole('button', { name: /^1回引く/ }).click();
  await page.getByRole('dialog').getByRole('button', { name: '新しくはじめる' }).click();
  await signUp(page, platform);
  await page.waitForURL('**/gachas/g-point');
  await page.goBack();
  await expect(page).toHaveURL(/\/gachas$/);
});

for (const start of ['the login', 'the welcome page']) {
  test(`a guest who signs up from ${start} on the way to a page for fans leaves it with one tap`, async ({ page, platform }) => {
    await page.goto('/wallet');
    // Back from the login leads to the welcome page, and the link there must still know that the
    // guest wanted the wallet.
    if (start === 'the welcome page') await button(page, '戻る').click();
    await page.getByRole('link', { name: '新しくはじめる' }).click();
    await signUp(page, platform);
    await expect(page.getByRole('heading', { name: 'ウォレット' })).toBeVisible();
    // The login and the sign-up are behind the fan, so a single Back has to lead home and not into
    // one of them.
    await button(page, '戻る').click();
    await page.waitForURL('**/home');
  });
}

test('a guest with a link to the deletion of an account logs in first', async ({ page }) => {
  await page.goto('/setting/deactivation');
  await page.waitForURL('**/login?redirectUri=%2Fsetting%2Fdeactivation');
});

// A login may lead only to a page of this site other than itself. Browsers read `//host` as
// another site, and drop a tab inside an address, so the second target turns into the first one.
// `/login` would lead in a circle.
for (const target of ['//elsewhere.example', '/\t/elsewhere.example', 'https://elsewhere.example', '/login']) {
  // `JSON.stringify` keeps the tab readable in the title, as `\t`.
  test(`a login that should lead to ${JSON.stringify(target)} leads home`, async ({ page }) => {
    await page.goto(`/login?redirectUri=${encodeURIComponent(target)}`);
    await page.getByLabel('メールアドレス').fill('rich@example.com');
    await page.getByLabel('パスワード', { exact: true }).fill('demo-password-1');
    await button(page, 'ログイン').click();
    await page.waitForURL('**/home');
  });
}

test('an artist finds the console, and the next fan on the same phone does not', async ({ page, context }) => {
  await signIn(page, 'artist');
  await page.waitForURL('**/console/dashboard');
  await page.goto('/setting');
  await button(page, 'ログアウト').click();
  await page.waitForURL('**/top');

  await page.getByRole('link', { name: 'ログイン' }).click();
  // The wait has to begin before the click, or a popup that opens quickly is missed.
  const popup = context.waitForEvent('page');
  await button(page, 'Twitterで続ける').dblclick();
  await (await popup).getByRole('button', { name: 'Demo Twitter twitter' }).click();
  await page.waitForURL('**/home');
  // The console answers a fan like an address that doesn't exist. Anything left of the artist's
  // role on the phone would open it.
  await page.goto('/console/dashboard');
  await expect(page.getByText('お探しのページは見つかりません')).toBeVisible();
});

test('a weak network signs nobody out, the service does', async ({ page }) => {
  // Matches the requests that look up the account and those that renew its token.
  const identity = /accounts:lookup|securetoken/;
  await signIn(page, 'rich');
  // An aborted request is a failure of the network and says nothing about the account, so the
  // session has to stay.
  await page.route(identity, (route) => route.abort());
  await page.goto('/setting');
  await expect(page.getByRole('heading', { name: '設定' })).toBeVisible();

  // Playwright asks the route added last first, so this one takes over from the aborting one
  // without removing it. Now there is an answer, and it rejects the account: that does end the
  // session.
  await page.route(identity, (route) => route.fulfill({ status: 400, json: { error: { code: 400, message: 'USER_DISABLED' } } }));
  await page.reload();
  await page.waitForURL('**/login?redirectUri=%2Fsetting');
});

test('an artist whose token has expired is still an artist without a network', async ({ page }) => {
  await signIn(page, 'artist');
  await page.waitForURL('**/console/dashboard');
  await page.route(/accounts:lookup|securetoken/, (route) => route.abort());
  // Firebase's ID tokens are valid for one hour. Two hours later the stored one has expired, and
  // the route above prevents its renewal, so the role must be known from the device.
  await page.clock.setSystemTime(Date.now() + 2 * 3_600_000);
  await page.goto('/console/items');
  await expect(page.getByRole('heading', { name: 'アイテム一覧' })).toBeVisible();
});

test('a password changed elsewhere leads to the login with the next request', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/wallet');
  await expect(page.getByRole('link', { name: 'チャージ' })).toBeVisible();
  // The open page doesn't notice this by itself; the session is found to be over when the link
  // below makes a request. The address then names the page behind the link, not the wallet.
  await endSessions(page, platform, 'user-rich');
  await page.getByRole('link', { name: 'チャージ' }).click();
  await page.waitForURL('**/login?redirectUri=%2Fwallet%2FprepaidPoint%2Fcharge');
});

test('a second tab follows when the first changes the account', async ({ page, context }) => {
  await signIn(page, 'rich');
  await page.goto('/setting');
  // A page of the same context shares its storage with the first, like a second tab of one
  // browser.
  const other = await context.newPage();
  await other.goto('/setting');
  await expect(button(other, 'ログアウト')).toBeVisible();
  await button(page, 'ログアウト').click();
  await other.waitForURL('**/login?redirectUri=%2Fsetting');
  await signIn(page, 'other');
  // Nobody touches the second tab: it leaves the login by itself and goes back to the page it had
  // shown.
  await other.waitForURL('**/setting');
  await expect(button(other, 'ログアウト')).toBeVisible();
});

test('a fan who comes back goes home without passing the welcome page, unless the signed-in flag is lost', async ({ page }) => {
  await signIn(page, 'rich');
  // Who is signed in becomes known late, as on a slow connection: once the welcome page could be shown, or, without the flag,
  // once it is.
  let isFlagLost = false;
  // Holds the script back until the page has got far enough. The handler reads `isFlagLost` anew
  // for each request, so the assignments further down change what the next visit waits for.
  await page.route(/firebaseApp-\w+\.js/, async (route) => {
    await page.waitForFunction(
      (lost) =>
        lost
          ? sessionStorage.getItem('welcomed')
          : performance.getEntriesByType('resource').some(({ name }) => name.includes('/router-')),
      isFlagLost,
    );
    await route.continue();
  });
  // Runs in each new document before the page's own scripts, so even a welcome page that is shown
  // for a moment is noticed, by its link to the sign-up. `sessionStorage` keeps the finding across
  // the redirect to the home.
  await page.addInitScript(() => {
    const recordWelcome = () => document.querySelector('a[href="/signUp"]') && sessionStorage.setItem('welcomed', 'yes');
    new MutationObserver(recordWelcome).observe(document, { childList: true, subtree: true });
  });
  const welcomed = () => page.evaluate(() => sessionStorage.getItem('welcomed'));

  await page.goto('/top');
  await page.waitForURL('**/home');
  expect(await welcomed()).toBeNull();

  // Only the flag goes; the session itself stays. The fan therefore still gets home, but by way of
  // the welcome page.
  await page.evaluate(() => localStorage.removeItem('signedIn'));
  isFlagLost = true;
  await page.goto('/');
  await page.waitForURL('**/home');
  expect(await welcomed()).toBe('yes');

  // The welcome page stays until the home is rendered, and would be recorded again.
  await expect(page.locator('a[href="/signUp"]')).toHaveCount(0);
  await page.evaluate(() => sessionStorage.clear());
  isFlagLost = false;
  // The flag was removed before the visit above and isn't set here, so this visit passes only if
  // that one has stored it again.
  await page.goto('/');
  await page.waitForURL('**/home');
  expect(await welcomed()).toBeNull();
});
