/*
 * These tests look after the frame around the pages: where they scroll to, how they fit and turn
 * in a window, how they recover from files that can't be loaded, and what is shown before a script
 * runs. Pages scroll inside `main` and not in the window, so most positions are read from its
 * `scrollTop`. Failures are produced by routes that answer with an error or abort a request, often
 * governed by a flag that the test flips later. Where Playwright's own calls don't suffice, a
 * DevTools session sends touches, drags and screen sizes.
 */
import type { Page, Route } from '@playwright/test';
import { abortFirstRequest, expect, signIn, test } from './test.ts';

test('Back shows a page where it was left, a new visit its start', async ({ page }) => {
  // The window is low so that the settings are taller than it and can scroll by 90 pixels.
  await page.setViewportSize({ width: 390, height: 360 });
  await signIn(page, 'rich');
  await page.goto('/myProfile');
  const settings = page.getByRole('link', { name: '設定', exact: true });
  await settings.click();
  const getScrollTop = () =>
    page
      .locator('main:visible')
      .last()
      .evaluate((area) => area.scrollTop);
  const row = page.getByRole('link', { name: '言語設定' });
  // The wheel acts on what is below the pointer, so the pointer has to be over the page first.
  await row.hover();
  await page.mouse.wheel(0, 90);
  await expect.poll(getScrollTop).toBe(90);

  async function openAndGoBack() {
    await row.click();
    // Goes back only once the other page is there; otherwise nothing would have been left and
    // returned to.
    await page.getByRole('radio').first().waitFor();
    await page.goBack();
    await expect(row).toBeVisible();
  }
  await openAndGoBack();
  await expect.poll(getScrollTop).toBe(90);

  await page.goBack();
  // The same address again, but as a new visit. It begins at 0, and after another page and Back it
  // is still at 0: the 90 belonged to the earlier visit and not to the address.
  await settings.click();
  await expect(row).toBeAttached();
  expect(await getScrollTop()).toBe(0);
  await openAndGoBack();
  expect(await getScrollTop()).toBe(0);
});

test('on a desktop the wheel scrolls the page from beside its column, too', async ({ page }) => {
  await page.setViewportSize({ width: 1440, height: 600 });
  await page.goto('/gachas');
  await page.getByRole('link', { name: /スターライトガチャ/ }).waitFor();
  // In a window 1440 pixels wide, x = 100 is beside the column, so the wheel doesn't turn over
  // `main` itself.
  await page.mouse.move(100, 300);
  await page.mouse.wheel(0, 90);
  await expect.poll(() => page.locator('main').evaluate((area) => area.scrollTop)).toBe(90);
});

test('Back finds a horizontal list where it was scrolled to, a new visit its start', async ({ page }) => {
  await signIn(page, 'rich');
  await page.goto('/trade');
  const card = page.locator('section a[href^="/myTrade/"]').nth(1);
  // The element that scrolls sideways is the `div` directly below the section, not the card.
  const getScrollLeft = () => card.evaluate((each) => each.closest('section > div')?.scrollLeft);
  await card.hover(); // scrolls it into view
  const scrollLeft = await getScrollLeft();
  // Without a clear distance from 0, a list that forgets its position would pass the next check as
  // well.
  expect(scrollLeft).toBeGreaterThan(100);
  await card.click();
  await page.waitForURL('**/myTrade/*');
  await page.goBack();
  await expect.poll(getScrollLeft).toBe(scrollLeft);

  // Leaving the page by Back and returning by Forward counts as a new visit, so the list starts at
  // 0.
  await page.goBack();
  await page.goForward();
  await expect.poll(getScrollLeft).toBe(0);
});

/** Whether the page covers a point of the window. */
const isPageAt = (page: Page, ...point: [x: number, y: number]) =>
  page.evaluate(([x, y]) => Boolean(document.elementFromPoint(x, y)?.closest('main')), point);

test('the page is turned where a phone is held sideways, not where a keyboard makes the window low', async ({ page }) => {
  // WebKit updates a `MediaQueryList` only after `resize`.
  await page.addInitScript(() => {
    // Copies `matches` at the time of the call, so a list that is kept and read again after a
    // resize still gives the old value. The page has to turn correctly even then.
    const { matchMedia } = window;
    window.matchMedia = (query) => {
      const list = matchMedia(query);
      return Object.defineProperty(list, 'matches', { value: list.matches });
    };
  });
  const device = await page.context().newCDPSession(page);
  await page.goto('/login');
  const heading = page.getByRole('heading');
  await heading.waitFor();
  // Each row gives the screen, the window and whether the page is to be turned. The shape of the
  // window alone doesn't decide it: 390 × 160 is wider than high, but on an upright screen of 390
  // × 844, and stays as it is, while 844 × 390 on a screen of the same size is turned.
  for (const [situation, [screenWidth, screenHeight], [width, height], isTurned] of [
    ['a phone', [390, 844], [390, 500], false],
    ['a phone held sideways', [844, 390], [844, 390], true],
    ['an iPhone held sideways, whose screen counts as upright', [390, 844], [750, 331], true],
    ['half the screen of a phone', [390, 844], [390, 160], false],
    ['half the screen of a phone held sideways', [844, 390], [422, 190], false],
    ['an unfolded phone', [720, 800], [720, 440], false],
    ['the nearly square screen outside of a folded phone', [420, 390], [420, 170], false],
    ['half a tablet', [1200, 800], [600, 360], false],
  ] as const) {
    // Screen and window are set separately, as a keyboard or a split screen shrinks the window and
    // leaves the screen as it was.
    const metrics = { width, height, screenWidth, screenHeight, deviceScaleFactor: 1, mobile: true };
    await device.send('Emulation.setDeviceMetricsOverride', metrics);
    await expect
      .poll(async () => {
        const box = await heading.boundingBox();
        // The bounding box follows a rotation, `clientWidth` doesn't. A heading laid out 300 wide
        // and 30 high has a box 30 wide and 300 high once it is turned by a quarter, so the height
        // of the box equals the width of the layout only then.
        return Math.round(box?.height ?? 0) === (await heading.evaluate((text) => text.clientWidth));
      }, situation)
      .toBe(isTurned);
    // The far end of a turned page is the right edge of the window, otherwise the lower one. A
    // point at the full width or height would lie outside, hence the 1 less: for 844 × 390 it is
    // (843, 195).
    const reachesEnd = () => (isTurned ? isPageAt(page, width - 1, height / 2) : isPageAt(page, width / 2, height - 1));
    await expect.poll(reachesEnd, situation).toBe(true);
  }
});

test('whoever writes on an iPhone and leaves sees a whole page', async ({ page }) => {
  await page.goto('/top');
  // In an iPhone's browser it lacks what the keyboard covers, and no `resize` follows.
  await page.evaluate(() => Object.defineProperty(window, 'innerHeight', { value: 400 }));
  await page.getByRole('link', { name: 'ログイン' }).click();
  await page.getByLabel('メールアドレス').waitFor();
  // The point lies far below the 400 pixels that `innerHeight` claims, so a page sized by that
  // value would not reach it.
  expect(await isPageAt(page, 195, 843)).toBe(true);
});

for (const [part, address, role, name] of [
  ['a list', '/gachas', 'link', 'スターライトガチャ'],
  ['pictures side by side', '/posts/post-images', 'button', '拡大 1'],
] as const) {
  test(`on a phone held sideways, a finger on ${part} scrolls the page in the direction in which it is read`, async ({
    page,
  }) => {
    await page.setViewportSize({ width: 844, height: 390 });
    await page.goto(address);
    await page.getByRole(role, { name }).waitFor();
    const device = await page.context().newCDPSession(page);
    // Without points the rest parameter is an empty array, which is what `touchEnd` requires.
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
      device.send('Input.dispatchTouchEvent', { type, touchPoints });
    await touch('touchStart', { x: 500, y: 200 });
    // The finger goes from 500 to 150 in steps of 50 and keeps its height. On the turned page this
    // way along the window is the direction of reading, so `scrollTop` has to grow, even where the
    // finger rests on pictures that scroll sideways themselves.
    for (let x = 450; x > 100; x -= 50) await touch('touchMove', { x, y: 200 });
    await touch('touchEnd');
    await expect.poll(() => page.getByRole('main').evaluate((main) => main.scrollTop)).toBeGreaterThan(100);
  });
}

test('in a low window, the name of the application stays above the buttons', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 400 });
  await page.goto('/top');
  const name = page.getByRole('heading').getByRole('img');
  // Until the picture has loaded, its box may not have its final height.
  await expect(name).toHaveJSProperty('complete', true);
  const { y = 0, height = 0 } = (await name.boundingBox()) ?? {};
  // The lower edge of the name has to be above the upper edge of the first button.
  expect(y + height).toBeLessThan((await page.getByRole('link', { name: '新しくはじめる' }).boundingBox())?.y ?? 0);
});

test('a file that is dropped on a form opens nowhere', async ({ page }) => {
  await page.goto('/login');
  // `defaultPrevented` tells whether a handler that ran before this one has kept the browser from
  // opening the file.
  await page.evaluate(() => window.addEventListener('drop', (event) => console.log(`blocked: ${event.defaultPrevented}`)));
  // Starts to wait before the events are sent, as the message may come at once.
  const drop = page.waitForEvent('console', (message) => message.text() === 'blocked: true');
  const device = await page.context().newCDPSession(page);
  const data = { items: [], files: [`${import.meta.dirname}/test.ts`], dragOperationsMask: 1 };
  // A drop has to be preceded by entering and moving over the page, in this order, as with a real
  // drag.
  for (const type of ['dragEnter', 'dragOver', 'drop'] as const)
    await device.send('Input.dispatchDragEvent', { type, x: 200, y: 700, data });
  await drop;
});

test('a bundle that is gone reloads the page once, then says so, and is tried again', async ({ page }) => {
  let loads = 0;
  // Counts loads of the whole document; moving between pages within the application adds none.
  page.on('load', () => (loads += 1));
  let isGone = true;
  await page.route(/\/assets\/LoginTemplate-/, (route) => (isGone ? route.fulfill({ status: 404 }) : route.continue()));
  await page.goto('/top');
  await page.getByRole('link', { name: 'ログイン' }).click();
  await expect(page.getByText('読み込めませんでした。')).toBeVisible();
  // The first visit and one reload. The file is still missing after that, so the message has to
  // end the attempts instead of a further reload.
  expect(loads).toBe(2);

  isGone = false;
  await page.getByRole('button', { name: 'もう一度読み込む' }).click();
  await expect(page.getByLabel('メールアドレス')).toBeVisible();
});

test('a missing bundle does not reload the page while the page itself cannot be loaded either', async ({ page }) => {
  let loads = 0;
  page.on('load', () => (loads += 1));
  await page.goto('/top');
  await page.getByRole('link', { name: 'ログイン' }).waitFor();
  let isDown = true;
  // The handler reads `isDown` at each request and not when it is made, so one assignment later
  // lifts both errors.
  const respondWith = (status: number) => (route: Route) => (isDown ? route.fulfill({ status }) : route.continue());
  await page.route(/\/assets\/LoginTemplate-/, respondWith(404));
  await page.route(/\/$/, respondWith(503));
  await page.getByRole('link', { name: 'ログイン' }).click();
  await expect(page.getByText('読み込めませんでした。')).toBeVisible();
  // Only the first visit is counted. With the page itself answering 503, a reload would have
  // replaced a working screen with an error.
  expect(loads).toBe(1);
  // The routes stay, for the reason that `abortFirstRequest` gives.
  isDown = false;
  await page.getByRole('button', { name: 'もう一度読み込む' }).click();
  await expect(page.getByLabel('メールアドレス')).toBeVisible();
});

test('a style sheet of an older release reloads the page', async ({ page }) => {
  await signIn(page, 'rich');
  await page.goto('/threads');
  await page.evaluate(() => localStorage.setItem('app.acceptCommunityNote', 'true'));
  let isOld = true;
  await page.route(/\/assets\/.*\.css$/, (route) => (isOld ? route.fulfill({ status: 404 }) : route.continue()));
  page.on('request', (request) => {
    // The style sheets are missing until the browser asks for a document again. The flag therefore
    // turns only through a reload, and that is what the poll waits for.
    if (request.isNavigationRequest()) isOld = false;
  });
  await page.locator('a[href="/threads/create"]').click();
  await expect.poll(() => isOld).toBe(false);
  await expect(page.getByRole('heading', { name: '投稿' })).toBeVisible();
});

test('a style sheet whose request was aborted is requested again without another tap', async ({ page }) => {
  await signIn(page, 'rich');
  await page.goto('/threads');
  await page.evaluate(() => localStorage.setItem('app.acceptCommunityNote', 'true'));
  await abortFirstRequest(page, /\/assets\/.*\.css$/);
  // This is the only tap. The first request is aborted, so the heading can appear only if the
  // application asks for the style sheet again by itself.
  await page.locator('a[href="/threads/create"]').click();
  await expect(page.getByRole('heading', { name: '投稿' })).toBeVisible();
});

for (const file of ['start', 'libraries', 'AppRouter'])
  test(`the page starts though the request for one of its first files was aborted, on each visit: ${file}`, async ({ page }) => {
    // The second visit uses the same page, so whatever the first recovery has left in the browser
    // must not hinder another one.
    for (const _visit of [1, 2]) {
      const isAborted = await abortFirstRequest(page, new RegExp(`/assets/${file}-.*js$`));
      await page.goto('/top');
      await expect(page.getByRole('link', { name: 'ログイン' })).toBeVisible();
      // Makes sure that a request was really aborted; otherwise a normal start would pass for a
      // recovery.
      expect(isAborted()).toBe(true);
    }
  });

test('a browser too old for the code says so after a while, and a page that starts never does', async ({ page }) => {
  const advice = page.getByText('This is taking a while.');
  // Puts every animation at a chosen time and pauses it, which spares the test the real wait.
  // `Object.assign` returns the animation, so `pause` can follow directly.
  const setAnimationTime = (time: number) =>
    page.evaluate((currentTime) => {
      for (const animation of document.getAnimations()) Object.assign(animation, { currentTime }).pause();
    }, time);
  // The text is no valid JavaScript, so no script of the page can run and the advice has to appear
  // without any.
  await page.route(/\.js$/, (route) => route.fulfill({ contentType: 'text/javascript', body: 'a syntax still to come' }));
  await page.goto('/top');
  await setAnimationTime(19_000);
  await expect(advice).toBeHidden();
  // Hidden at 19 seconds and visible at 21, so the delay lies between the two.
  await setAnimationTime(21_000);
  await expect(advice).toBeVisible();

  await page.unrouteAll();
  await page.goto('/top');
  await expect(page.getByRole('link', { name: 'ログイン' })).toBeVisible();
  // Once the application has started, the advice is removed and not just hidden, so it can't turn
  // up later.
  await expect(advice).toHaveCount(0);
});

test("the tenant's name stands until the first screen does, not only its progress bar", async ({ page }) => {
  // The name is drawn by a pseudo-element. Its computed `content` includes the quotation marks,
  // and is `none` when there is no such element.
  const getName = () => page.evaluate(() => getComputedStyle(document.querySelector('#root') as Element, '::before').content);
  let deliver = () => {};
  // Hands the promise's `resolve` to the test, which keeps the file back until it calls `deliver`.
  const isHeld = new Promise<void>((resolve) => (deliver = resolve));
  await page.route(/\/assets\/LoginTemplate-/, (route) => isHeld.then(() => route.continue()));
  // `commit` returns as soon as the document begins to arrive. Waiting for more could mean waiting
  // for the file that is held here.
  await page.goto('/login', { waitUntil: 'commit' });
  await expect(page.locator('#root > [aria-hidden]')).toBeAttached();
  expect(await getName()).toBe('"Lirel Digital Collection"');
  deliver();
  await expect(page.getByRole('button', { name: 'ログイン', exact: true })).toBeVisible();
  expect(await getName()).toBe('none');
});

test('a tap without a network keeps the application, and the page comes once the network is back', async ({ page, context }) => {
  await page.goto('/top');
  await page.getByRole('link', { name: 'ログイン' }).waitFor();
  // Goes offline only after the first page is there, so the application runs and just the files of
  // the next page are out of reach.
  await context.setOffline(true);
  await page.getByRole('link', { name: 'ログイン' }).click();
  await expect(page.getByText('読み込めませんでした。')).toBeVisible();
  await page.getByRole('button', { name: '戻る' }).click();
  await page.getByRole('link', { name: 'ログイン' }).click();
  await expect(page.getByRole('button', { name: 'もう一度読み込む' })).toBeVisible();
  // Nobody taps the button for loading again: the page has to notice by itself that the network
  // has returned.
  await context.setOffline(false);
  await expect(page.getByLabel('メールアドレス')).toBeVisible();
});

test('what could not be loaded is never shown as empty or switched off', async ({ page, platform }) => {
  await signIn(page, 'rich');
  // Opens a page whose query fails, expects no switch, and loads again. A switch drawn without an
  // answer would look like a setting that is off.
  const openFailing = async (path: string, operation: string) => {
    await platform.next({ operation, status: 500, times: 2 });
    await page.goto(path);
    await expect(page.getByRole('switch')).toHaveCount(0);
    await page.getByRole('button', { name: 'もう一度読み込む' }).click();
  };
  await openFailing('/setting/privacySettings', 'PrivacySettings');
  await expect(page.getByRole('switch')).toBeVisible();
  await openFailing('/myProfile', 'MyProfile');
  await expect(page.getByText('demo_rich')).toBeVisible();
  // Without the switch a fan would write to everybody.
  await page.evaluate(() => localStorage.setItem('app.acceptCommunityNote', 'true'));
  await openFailing('/threads/create', 'ThreadCreate');
  await expect(page.getByRole('switch')).toBeVisible();
});

test('a broken escape in an address is a page that does not exist', async ({ page }) => {
  // The two bytes E3 81 are the start of a three-byte UTF-8 character, so `decodeURIComponent`
  // throws on them.
  await page.goto('/posts/%E3%81');
  await expect(page.getByText('お探しのページは見つかりません')).toBeVisible();
});

test('while a message is open, everything below it can be reached', async ({ page, platform }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  const message = page.getByRole('alert').filter({ hasText: 'ネットワークエラーが発生しました。' });
  // `trial` makes all the checks of a click, among them that nothing covers the button, but
  // doesn't click. So the check neither sends the failed request again nor closes the message.
  const expectClickable = (name: string) => page.getByRole('button', { name, exact: true }).click({ trial: true });
  await signIn(page, 'rich');

  await page.goto('/setting/deactivationConfirm');
  await platform.next({ operation: 'DeactivateUser', status: 500 });
  await page.getByRole('button', { name: '退会する' }).click();
  await expect(message).toBeVisible();
  await expectClickable('退会する');

  await page.goto('/threads/thread-unread');
  await platform.next({ operation: 'CreateArtistThreadComment', status: 500 });
  await page.getByPlaceholder('コメントを入力').fill('こんばんは');
  await page.getByRole('button', { name: '送信' }).click();
  await expect(message).toBeVisible();
  await expectClickable('送信');

  await page.getByRole('button', { name: 'その他' }).last().click();
  await platform.next({ operation: 'BlockUser', status: 500 });
  await page.getByRole('button', { name: 'ブロックする' }).click();
  await page.getByRole('dialog', { name: 'ブロックする' }).getByRole('button', { name: 'ブロックする' }).click();
  await expect(message).toBeVisible();
  // The dialog stays open after the failure, and the message must not cover its way out.
  await expectClickable('キャンセル');
});

test('a link shows picture, name and description where no script runs, and each page only its own', async ({ page, request }) => {
  const selectors = ['meta[property="og:title"]', 'meta[property="og:image"]', 'meta[name="description"]'];
  const html = await (await request.get('/login')).text();
  // Takes out the scripts so that the tags are read as they stand in the delivered HTML. The `s`
  // flag lets the pattern span lines, and the lazy quantifier ends each match at its own closing
  // tag.
  await page.setContent(html.replace(/<script.*?<\/script>/gs, ''));
  const [title, image, description] = await Promise.all(
    selectors.map((selector) => page.locator(selector).getAttribute('content')),
  );
  expect(title).toBeTruthy();
  expect(description).toBeTruthy();
  // `new URL` throws on an empty or relative address, so this already demands an absolute one.
  const imageUrl = new URL(image ?? '');
  expect(imageUrl.protocol).toBe('https:');
  // Only the path is requested, which resolves against the server under test, whatever host the
  // address names.
  expect((await request.get(imageUrl.pathname)).headers()['content-type']).toBe('image/png');

  await page.goto('/login');
  await expect(page.locator('meta[property="og:title"]')).toHaveAttribute('content', /ログイン/);
  // With scripts running, the page's own tags have to take the place of the delivered ones; two of
  // a kind would mean that both remain.
  for (const selector of selectors) await expect(page.locator(selector)).toHaveCount(1);
});
