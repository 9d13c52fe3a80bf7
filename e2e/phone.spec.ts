/*
 * Runs the application as if inside the native shell and compares what the phone was asked to do
 * with what the server received. `simulatePhone` comes before the first navigation, because its
 * script takes effect only in documents loaded later. After that a test changes answers, emits
 * events and reads the recorded calls. The calls live in the page, so a full load empties the
 * list, and a count covers the current document alone.
 */
import { simulatePhone } from './phone.ts';
import { expect, signIn, test } from './test.ts';

const setVersion = (
  platform: { records: (type: string, id: string, set: object) => Promise<unknown> },
  key: string,
  value: string,
) => platform.records('config', key, { value });

test('a release that the store has replaced can only be updated', async ({ page, platform }) => {
  // The simulated shell reports version 1.4.4 by default: 99.10.0 lies above it, and the 1.0.0 set
  // further down lies below.
  await setVersion(platform, 'latest_version_velmiranoste_ios', '99.10.0');
  const phone = await simulatePhone(page, 'ios');
  await page.goto('/top');
  const update = page.getByRole('dialog', { name: 'アップデートのお知らせ' }).getByRole('button');
  await expect(update).toHaveText('アップデートする');
  // Neither Escape nor a click in the corner may close the dialog. If one did, the button would be
  // gone before the click on it.
  await page.keyboard.press('Escape');
  await page.mouse.click(5, 5);
  await update.click();
  await expect(update).toBeVisible();
  await expect
    .poll(() => phone.calls('AppLauncher.openUrl'))
    .toEqual([{ url: expect.stringMatching(/^itms-apps:\/\/itunes\.apple\.com\/app\/id/) }]);

  // The version was set too high by mistake: an hour later the phone has the corrected one.
  await setVersion(platform, 'latest_version_velmiranoste_ios', '1.0.0');
  // 3,700,000 ms are 61 minutes and 40 seconds, a little more than the hour.
  await page.clock.setFixedTime(Date.now() + 3_700_000);
  // The wait begins together with the reload, since a quick response could otherwise pass before
  // anyone listens for it.
  await Promise.all([page.waitForResponse(/firebase:fetch/), page.reload()]);
  await expect(update).toBeHidden();
});

// Within this loop `platform` is the name of the phone's system, not the fixture that other tests
// take under the same name.
for (const platform of ['ios', 'android'] as const) {
  test(`clock and battery are readable on the dark page (${platform})`, async ({ page }) => {
    const phone = await simulatePhone(page, platform);
    await page.goto('/top');
    await expect.poll(() => phone.calls('StatusBar.setStyle')).toEqual([{ style: 'DARK' }]);
  });
}

test("an artist's avatar stays the PNG that it has to be", async ({ page }) => {
  // The camera would give a JPEG and the file picker a PNG. With both answered, the type of the
  // picture depends on which plug-in the page asks.
  await simulatePhone(page, 'android', {
    'Camera.getPhoto': { dataUrl: 'data:image/jpeg;base64,AQID', format: 'jpeg' },
    'FilePicker.pickImages': { files: [{ name: 'avatar.png', mimeType: 'image/png', webPath: '/assets/icons/favicon-196.png' }] },
  });
  await signIn(page, 'artist');
  await page.goto('/console/items/create/avatar');
  await page.getByRole('button', { name: 'ファイルを選択' }).first().click();
  await expect(page.getByAltText('item_image')).toBeVisible();
});

test("a film from an iPhone's photos counts as being sent while the phone copies it", async ({ page }) => {
  // With `later` the shell checks every 50 ms whether the answer has changed, so the call stays
  // open while the test looks at the busy page.
  const phone = await simulatePhone(page, 'ios', { 'FilePicker.pickVideos': 'later' });
  await signIn(page, 'artist');
  await page.goto('/console/posts/create/video');
  await page.getByLabel('本文').fill('リハーサルの様子です');
  const add = page.getByRole('button', { name: '新規作成' });
  const post = page.getByRole('button', { name: '投稿する', exact: true });
  // Chooses from the menu and checks the state while the phone is busy: a progress bar, and both
  // buttons disabled. The picker's answer has to be `later` at this point, or the progress bar
  // could be gone before it is looked at.
  async function choose() {
    await add.click();
    // The plug-in forgets a call when another one comes.
    await page.getByRole('menuitem').first().dblclick();
    await expect(page.getByRole('progressbar')).toBeVisible();
    await expect(add).toBeDisabled();
    await expect(post).toBeDisabled();
  }
  await choose();
  // A rejected call is what the page gets when the fan closes the picker. The text filled in above
  // is enough for a post, so the button has to come back without a film.
  await phone.answer('FilePicker.pickVideos', { rejects: 'pickFiles canceled.' });
  await expect(post).toBeEnabled();

  // The rejection stays in force until it is replaced, so the second choice would fail at once
  // without this line.
  await phone.answer('FilePicker.pickVideos', 'later');
  await choose();
  const film = { name: 'film.mp4', mimeType: 'video/mp4', size: 1, webPath: '/storage/media/film.mp4' };
  await phone.answer('FilePicker.pickVideos', { files: [film] });
  await expect(page.getByRole('button', { name: '削除' })).toBeVisible();
  await expect(post).toBeEnabled();
  // Two choices with a double-click each make four clicks but only two calls: the second click of
  // a pair must not reach the plug-in.
  expect(await phone.calls('FilePicker.pickVideos')).toHaveLength(2);
});

test('a newer web bundle reloads a page that has just been opened, once, and not one in use', async ({ page, platform }) => {
  await setVersion(platform, 'release_version', '99.0.0');
  await simulatePhone(page, 'android');
  // Moving between pages inside the application fires no load event, so each step of this counter
  // is a full load.
  let loads = 0;
  page.on('load', () => (loads += 1));
  const opened = Date.now();
  await page.clock.setFixedTime(opened);
  // Holding the configuration back lets the test type into the field before the page learns that
  // there is a newer bundle.
  await platform.next({ operation: 'remoteConfig', times: 2, hold: true });
  const request = page.waitForRequest(/firebase:fetch/);
  await page.goto('/login');
  const mail = page.getByLabel('メールアドレス');
  await mail.fill('rich@');
  await request;
  // By the page's clock the answer comes only 1.5 seconds after the opening, but something has
  // been typed by then, and a reload would lose it.
  await page.clock.setFixedTime(opened + 1500);
  await platform.release('remoteConfig');
  await page.waitForLoadState('networkidle');
  await expect(mail).toHaveValue('rich@');
  expect(loads).toBe(1);

  // The reload that was put off comes with the next change of page, where no input is lost: the
  // count goes from 1 to 2.
  await page.getByRole('link', { name: 'パスワード' }).click();
  await expect.poll(() => loads).toBe(2);
  await page.goBack();
  await expect(mail).toHaveValue('');
  await page.waitForLoadState('networkidle');
  // The server still names 99.0.0, yet the count stays at 2. A reload for each check would go on
  // without end.
  expect(loads).toBe(2);
});

test('the back button goes one step back, and on the first page out of the application', async ({ page }) => {
  const phone = await simulatePhone(page, 'android');
  await page.goto('/top');
  await page.getByRole('link', { name: 'ログイン' }).click();
  await expect(page.getByLabel('メールアドレス')).toBeVisible();
  // The shell says with the event whether there is a page to go back to. With true the application
  // steps back in its history, with false it calls `App.exitApp`, which is merely recorded here.
  await phone.emit('App.backButton', { canGoBack: true });
  await page.waitForURL('**/top');
  expect(await phone.calls('App.exitApp')).toHaveLength(0);
  await phone.emit('App.backButton', { canGoBack: false });
  expect(await phone.calls('App.exitApp')).toHaveLength(1);
});

test('whoever allows notifications is reached, and a tap opens its page once', async ({ page, platform }) => {
  // The state stays at `prompt` for the whole test. The registration follows from the default
  // answer of `PushNotifications.requestPermissions`, which is `granted`.
  const phone = await simulatePhone(page, 'ios', { 'PushNotifications.checkPermissions': { receive: 'prompt' } });
  await signIn(page, 'rich');
  const explanation = page.getByRole('dialog', { name: '次の画面で通知を許可すると' });
  await expect(explanation).toBeVisible();
  // The application's own explanation comes first, because iOS shows its question only once and a
  // refusal there is hard to undo.
  expect(await phone.calls('PushNotifications.requestPermissions')).toHaveLength(0);

  await explanation.getByRole('button', { name: '次へ' }).dblclick();
  await expect(explanation).toHaveCount(0);
  await expect.poll(() => phone.calls('PushNotifications.register')).toHaveLength(1);
  await phone.emit('PushNotifications.registration', { value: 'token-1' });
  await expect.poll(() => platform.count('addRegistrationToken')).toBe(1);

  const tap = (data: object) => phone.emit('PushNotifications.pushNotificationActionPerformed', { notification: { data } });
  // `emit` returns the number of listeners. Exactly one means that a single tap can't be handled
  // twice.
  expect(await tap({ link: '/setting' })).toBe(1);
  await page.waitForURL('**/setting');
  // A link to another host doesn't lead out of the application, which shows its page for unknown
  // addresses instead.
  await tap({ link: 'https://elsewhere.example/' });
  await expect(page.getByText('お探しのページは見つかりません')).toBeVisible();
});

test('whoever refused notifications reads it above the switches, and is reached once the phone allows them', async ({ page }) => {
  // Capacitor reports `prompt-with-rationale` on Android after a refusal.
  // `PushNotifications.checkPermissions` still answers `granted` by default, so the notice can
  // only come from the state of the local notifications.
  const phone = await simulatePhone(page, 'android', {
    'LocalNotifications.checkPermissions': { display: 'prompt-with-rationale' },
    'NativeSettings.open': { status: true },
  });
  await signIn(page, 'rich');
  await page.goto('/settings/notifications/push');
  const notice = page.getByRole('alert').filter({ hasText: '通知が許可されていません' });
  await notice.getByRole('button', { name: '設定する' }).click();
  await expect.poll(() => phone.calls('NativeSettings.open')).toHaveLength(1);
  expect(await phone.calls('PushNotifications.register')).toHaveLength(0);

  await phone.answer('LocalNotifications.checkPermissions', { display: 'granted' });
  // The tab was never really hidden, so the return from the settings is announced by hand. The new
  // answer has to be in place before, as the page may ask for it right away.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(notice).toHaveCount(0);
  await expect.poll(() => phone.calls('PushNotifications.register')).toHaveLength(1);
});

test('after a restart a tap still opens its page, and nothing is asked', async ({ page, platform }) => {
  const phone = await simulatePhone(page, 'ios');
  await signIn(page, 'rich');
  await page.goto('/setting');
  // If the page doesn't listen yet, the simulated shell keeps the tap and hands it to the next
  // listener, so the test needn't wait for one.
  await phone.emit('PushNotifications.pushNotificationActionPerformed', { notification: { data: { link: '/manage' } } });
  await page.waitForURL('**/manage');
  expect(await phone.calls('PushNotifications.requestPermissions')).toHaveLength(0);
  // No registration event is emitted in this test, so the page has no token that it could send.
  expect(await platform.count('addRegistrationToken')).toBe(0);
});

test('a tap refreshes a page that is open already, and keeps what was typed there', async ({ page, platform }) => {
  const phone = await simulatePhone(page, 'ios');
  await signIn(page, 'rich');
  await page.goto('/myTrade/trade-received');
  await page.getByRole('button', { name: 'メッセージを送る' }).click();
  const composer = page.getByRole('form', { name: 'コメントを送る' }).getByRole('textbox');
  await composer.fill('まだ途中');
  const messages = page.getByRole('article');
  const count = await messages.count();
  // The record goes straight to the server, so the open page can show it only after fetching
  // again.
  await platform.records('Comment', 'new-message', {
    subject: 'TradeNegotiation:trade-received',
    authorId: 'user-other',
    content: 'いかがでしょうか',
    createdAt: Date.now(),
  });
  const tap = (link: string) =>
    phone.emit('PushNotifications.pushNotificationActionPerformed', { notification: { data: { link } } });

  // Once without a network: the page stays as it is.
  await platform.next({ operation: 'MyTradeDetail', times: 2, status: 500 });
  await tap('/myTrade/trade-received');
  // One fetch came with the page and two failed after the tap, which makes 3. Both prepared
  // failures are used up, and the next tap gets a real answer.
  await expect.poll(() => platform.count('MyTradeDetail')).toBe(3);
  await page.waitForLoadState('networkidle');
  await expect(messages).toHaveCount(count);
  await expect(page.getByRole('alert')).toHaveCount(0);

  await tap('/myTrade/trade-received');
  await expect(messages.filter({ hasText: 'いかがでしょうか' })).toBeVisible();
  await expect(composer).toHaveValue('まだ途中');

  await tap('/setting');
  await page.waitForURL('**/setting');
  await page.waitForLoadState('networkidle');
  // The second tap added one fetch to the 3 before. The tap that led to another page added none,
  // so the count ends at 4.
  expect(await platform.count('MyTradeDetail')).toBe(4);
});

test('a phone that changes hands gives up its token, and reaches the next fan without asking', async ({ page, platform }) => {
  const phone = await simulatePhone(page, 'android');
  const sent: (string | undefined)[] = [];
  page.on('request', (request) => {
    const body = request.postData() ?? '';
    if (body.includes('addRegistrationToken')) sent.push(/token-\d/.exec(body)?.[0]);
  });
  /** Emits the phone's token, twice as phones do, and expects that the server knows whom it reaches. */
  async function expectReached(fans: string[], tokens: string[]) {
    // Both lists grow with each fan: after the second one, two registrations are expected in all.
    // That works only while the page isn't fully loaded anew in between, since the recorded calls
    // would be lost.
    await expect.poll(() => phone.calls('PushNotifications.register')).toHaveLength(fans.length);
    for (const _ of ['new', 'asked for']) await phone.emit('PushNotifications.registration', { value: tokens.at(-1) });
    const getReachedFans = async () =>
      (await platform.operations()).filter(({ operation }) => operation === 'addRegistrationToken').map(({ userId }) => userId);
    await expect.poll(getReachedFans).toEqual(fans);
    // The token was emitted twice for each fan, but one entry per fan is expected: a repeated
    // token isn't sent again.
    expect(sent).toEqual(tokens);
  }

  await signIn(page, 'rich');
  await page.goto('/setting');
  await expectReached(['user-rich'], ['token-1']);
  await page.getByRole('button', { name: 'ログアウト' }).click();
  await page.waitForURL('**/top');
  for (const method of [
    'PushNotifications.unregister',
    'PushNotifications.removeAllDeliveredNotifications',
    'Badge.clear',
    'FirebaseAuthentication.signOut',
  ])
    await expect.poll(() => phone.calls(method), method).toHaveLength(1);

  // The second fan signs in through the form of the same document, so the first registration is
  // still on record.
  await page.getByRole('link', { name: 'ログイン' }).click();
  await page.getByLabel('メールアドレス').fill('empty@example.com');
  await page.getByLabel('パスワード', { exact: true }).fill('demo-password-1');
  await page.getByRole('button', { name: 'ログイン', exact: true }).click();
  await expectReached(['user-rich', 'user-empty'], ['token-1', 'token-2']);
  expect(await phone.calls('PushNotifications.requestPermissions')).toHaveLength(0);
});

// The two cases differ in how the plug-in says no: it either answers that the position is denied
// or fails altogether.
for (const [change, permission] of Object.entries({
  'allows the position': { location: 'denied' },
  'turns location on': { rejects: 'Location services are not enabled.' },
})) {
  test(`a fan who ${change} in the settings is found in the area, however long that takes`, async ({ page }) => {
    const phone = await simulatePhone(page, 'ios', {
      'Geolocation.checkPermissions': permission,
      'Geolocation.requestPermissions': permission,
    });
    await signIn(page, 'rich');
    await page.goto('/missions/mission-checkin');
    await expect(page.getByText('位置情報がオンの時のみ')).toBeVisible();
    await expect(page.getByRole('alert')).toHaveCount(0);
    // Only the check gets a new answer. `Geolocation.requestPermissions` still refuses, so the
    // page has to check again rather than ask.
    await phone.answer('Geolocation.checkPermissions', { location: 'granted' });
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
    await page.getByRole('button', { name: 'MAPで確認する' }).click();
    // Until the phone has found its position, nothing is said about it.
    await expect(page.getByRole('dialog', { name: 'エリア' })).toBeVisible();
    await expect(page.getByText(/特定エリアにいま/).filter({ visible: true })).toHaveCount(0);
    await page.keyboard.press('Escape');
    await expect(page.getByRole('button', { name: '報酬を獲得する' })).toBeDisabled();
    // A watch without a timeout of its own ends after 5 seconds on the simulated iPhone. The
    // position that comes a minute later therefore reaches only a watch with a longer timeout, or
    // one that the page starts anew.
    await page.clock.setFixedTime(Date.now() + 60_000);
    await phone.emit('Geolocation.watchPosition', { coords: { latitude: 35.6586, longitude: 139.7454 } });
    await expect(page.getByText('特定エリアにいます')).toBeVisible();
    await expect(page.getByRole('button', { name: '報酬を獲得する' })).toBeEnabled();
  });
}

test('a link from outside opens its page, an address by which a sign-in comes back opens none', async ({ page, platform }) => {
  const phone = await simulatePhone(page, 'ios');
  await page.goto('/top');
  await phone.emit('FirebaseDynamicLinks.deepLinkOpen', { url: `${platform.url}/login` });
  await page.waitForURL('**/login');
  await phone.emit('App.appUrlOpen', { url: 'com.example.app://auth/callback?code=1' });
  await phone.emit('App.appUrlOpen', { url: `${platform.url}/signUp` });
  await page.waitForURL('**/signUp');
  // Going back from `/signUp` leads straight to `/login`, so the address of the sign-in has left
  // no entry in the history.
  await page.goBack();
  await page.waitForURL('**/login');
});

test('a link that was tapped too early shows its page at the next tap', async ({ page, platform }) => {
  const phone = await simulatePhone(page, 'ios');
  await page.goto('/top');
  const tap = () => phone.emit('App.appUrlOpen', { url: `${platform.url}/posts/post-soon` });
  await tap();
  await expect(page.getByText('お探しのページは見つかりません')).toBeVisible();
  // The server's time moves on by an hour, after which the post is there. The page's clock moves
  // separately, to set the two taps apart.
  await platform.clock({ advanceMs: 3_600_000 });
  // Some shells report one tap twice; a later one counts.
  await page.clock.setFixedTime(Date.now() + 60_000);
  // The link is that of the page already open, so navigating alone would change nothing: the post
  // has to be fetched again.
  await tap();
  await expect(page.getByText('新しいお知らせがあります')).toBeVisible();
});

test('above the keyboard stands the tapped field with its error, and the page keeps its place as the keyboard closes', async ({
  page,
}) => {
  const size = { width: 390, height: 640 };
  await page.setViewportSize(size);
  await simulatePhone(page, 'ios');
  await signIn(page, 'empty');
  await page.goto('/setting/deliveryInfo');
  // Sending the empty form brings up the errors, among them the one that has to stay visible below
  // the field.
  await page.getByRole('button', { name: '登録', exact: true }).click();
  const field = page.getByLabel('番地');
  await field.tap();
  // There is no real keyboard in the browser. The viewport shrinks from 640 to 300 pixels instead,
  // as if a keyboard took the other 340.
  await page.setViewportSize({ ...size, height: 300 });
  await expect(field).toBeInViewport({ ratio: 1 });
  await expect(page.getByText('番地は空白にできません')).toBeInViewport({ ratio: 1 });

  const place = await field.boundingBox();
  // An iPhone tells the page first, and makes it higher afterwards.
  await page.evaluate(() => window.dispatchEvent(new Event('keyboardWillHide')));
  // The viewport is still 300 pixels high here, so the field must not move before the space has
  // really come back.
  expect(await field.boundingBox()).toEqual(place);
});
