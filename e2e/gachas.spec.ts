/*
 * Takes draws through to their results under bad conditions: lost answers, a failing database,
 * outdated prices, slow films and a rival for the last copy. The tests prepare records through the
 * platform, queue how its next answers behave, act in the browser and compare the page with the
 * operations counted. Order matters: a queued delay or loss, or a route, must be in place before
 * the click whose request it should meet. After a lost answer the count of RollGacha has to stay
 * the same, since confirming again must find the paid draw instead of buying another.
 */
import type { Page } from '@playwright/test';
import { closeMessage, expect, signIn, test, waitForAnswer } from './test.ts';

/**
 * The pattern is open at its end, because the button holds more text after the count, such as the
 * price.
 */
const drawButton = (page: Page, count: number) => page.getByRole('button', { name: new RegExp(`^${count}回引く`) });
const confirmButton = (page: Page) => page.getByRole('button', { name: '引く', exact: true });
/** On the current gacha's image, not on its neighbours'. */
const soldOutLabel = (page: Page) => page.locator('[aria-hidden="false"]').getByText('SOLD OUT');

test('ten draws cost ten tickets, however often the fan taps, and lead through the film to ten cards', async ({
  page,
  platform,
}) => {
  await signIn(page, 'rich');
  await page.goto('/gachas/latest');
  await drawButton(page, 10).click();
  await expect(page.getByText('ガチャチケットを10枚消費し')).toBeVisible();
  // The answer is held until both taps and Escape are done, so the test doesn't depend on how fast
  // they are.
  await platform.next({ operation: 'RollGacha', hold: true });
  await confirmButton(page).dblclick();
  await page.keyboard.press('Escape');
  await platform.release();
  await page.waitForURL(/\/gachas\/g-either\/completed\//);
  await expect(page.getByText('獲得アイテム')).toBeVisible();
  expect(await platform.count('RollGacha')).toBe(1);

  await page.goBack();
  await expect(page.getByText('スターライトガチャ', { exact: true }).first()).toBeVisible();
  // Ten of 50 tickets are gone; a second draw from the double click would have left 30.
  await expect(page.getByText('40', { exact: true })).toBeVisible();
});

test('nobody is asked to pay a price that the device remembers', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/gachas/g-point');
  await expect(drawButton(page, 1)).toBeEnabled();
  await page.getByRole('link', { name: '所有アイテム' }).click();
  await expect(page).toHaveURL(/ownedItems/i);
  // The price changes while the fan is on another page, so on the way back the device still
  // remembers 300 where the record says 900.
  await platform.records('Gacha', 'g-point', { price: 900 });
  // The first answer fails: the server is asked again.
  await platform.next({ operation: 'GachaDetail', status: 500, times: 2 });
  // The first visit made one query; two failures and this held one make four, so a count above 3
  // below means that the held query is under way. Until its release the button shows 300 but can't
  // be pressed.
  await platform.next({ operation: 'GachaDetail', hold: true });
  await page.goBack();
  await expect(drawButton(page, 1)).toContainText('300');
  await expect.poll(() => platform.count('GachaDetail')).toBeGreaterThan(3);
  await expect(drawButton(page, 1)).toBeDisabled();
  await platform.release();
  await drawButton(page, 1).click();
  await expect(page.getByRole('dialog')).toContainText('900');
});

test('a fan who is told of too few points can draw once some were bought on another device', async ({ page, platform }) => {
  // 50 points are too few for a draw at 300, while the 3,050 recorded later are enough.
  await platform.records('Purse', 'user-rich', { points: 50, tickets: 0 });
  await signIn(page, 'rich');
  await page.goto('/gachas/g-point');
  await expect(page.getByText('50', { exact: true })).toBeVisible();
  await platform.records('Purse', 'user-rich', { points: 3050 });
  // Holding this answer lets the message about too few points be seen before the new balance
  // arrives and the dialog closes.
  await platform.next({ operation: 'PurseAndStock', hold: true });
  await drawButton(page, 1).click();
  await expect(page.getByText('ポイントが不足しています。')).toBeVisible();
  await platform.release();
  await expect(page.getByText('3,050', { exact: true })).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // Only balance and stock were asked again; the gacha's details still come from the first visit.
  expect(await platform.count('GachaDetail')).toBe(1);
  await drawButton(page, 1).click();
  await expect(confirmButton(page)).toBeVisible();
});

test('no points are sold for a gacha that has ended or was sold out meanwhile', async ({ page, platform }) => {
  const day = 24 * 60 * 60_000;
  await platform.records('Gacha', 'g-few', { endAt: Date.now() + day });
  await signIn(page, 'empty');
  await page.goto('/gachas/g-few');
  await expect(drawButton(page, 1)).toBeEnabled();
  // This sets the clock of the page alone, and Date.now() in the test goes on as before. The
  // gacha's record ends in one day, so for a browser two days ahead it is over.
  await page.clock.setFixedTime(Date.now() + 2 * day);
  await drawButton(page, 1).click();
  await expect(page.getByText('このガチャは現在ご利用いただけません')).toBeVisible();

  // Back in the present the gacha is running again, which leaves the empty stock as the only
  // reason to refuse. The page learns of it through the click, and must then show the sold-out
  // button and no dialog.
  await page.clock.setFixedTime(Date.now());
  await platform.records('Gacha', 'g-few', { remaining: 0 });
  await drawButton(page, 1).click();
  await expect(page.getByRole('button', { name: '売り切れました' })).toBeDisabled();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a draw whose answer is lost is paid once, and confirming again shows its result, also after the dialog was closed', async ({
  page,
  context,
  platform,
}) => {
  // Ten draws cost 3,000 and leave 50, too few for another ten. A page that only compared balance
  // and price would therefore turn the fan away instead of showing the paid result.
  await platform.records('Purse', 'user-rich', { points: 3050, tickets: 0 });
  await signIn(page, 'rich');
  await page.goto('/gachas/g-point');
  let isLost = false;
  await page.route('**/*', async (route) => {
    // After the first loss this handler stands aside, so a second RollGacha would reach the
    // platform and be counted.
    if (isLost || !route.request().postData()?.includes('"RollGacha"')) return route.fallback();
    isLost = true;
    await route.fetch();
    await context.setOffline(true);
    await route.abort('connectionreset');
  });
  await drawButton(page, 10).click();
  await confirmButton(page).click();
  await expect(page.getByRole('alert').first()).toBeVisible();
  await expect(confirmButton(page)).toBeEnabled();
  await context.setOffline(false);
  await expect(page.getByText('50', { exact: true })).toBeVisible();
  // Closing the dialog must not forget the unfinished draw: with a balance of 50 the fan can still
  // choose ten draws and confirm them.
  await page.keyboard.press('Escape');
  await drawButton(page, 10).click();
  await confirmButton(page).click();
  await page.waitForURL(/\/completed\//);
  expect(await platform.count('RollGacha')).toBe(1);
});

test('a draw after which the database broke down is paid once, and confirming again shows it', async ({ page, platform }) => {
  await signIn(page, 'rich');
  // Undefined until the first draw, true while every GraphQL request is answered with the error,
  // and false once the database is back. The draw is only caught while this is undefined, so a
  // later one would pass through and be counted.
  let isDown: boolean | undefined;
  const internalError = { errors: [{ message: 'Internal server error' }] };
  await page.route('**/graphql', async (route) => {
    if (route.request().postData()?.includes('"RollGacha"') && isDown === undefined) {
      // The server carries out the draw before the error takes the place of its answer, so it is
      // already paid when the message appears.
      await route.fetch();
      isDown = true;
    }
    return isDown ? route.fulfill({ json: internalError }) : route.fallback();
  });
  await page.goto('/gachas/g-point');
  await drawButton(page, 10).click();
  await confirmButton(page).click();
  await closeMessage(page, 'Internal server error');
  isDown = false;
  await confirmButton(page).click();
  await page.waitForURL(/\/completed\//);
  expect(await platform.count('RollGacha')).toBe(1);
  await page.goto('/gachas/g-point');
  await expect(page.getByText('47,000', { exact: true })).toBeVisible();
});

test('a draw that comes without its order closes its dialog, or confirming again would pay again', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/gachas/g-point');
  await page.route('**/graphql', async (route) => {
    if (route.request().postDataJSON()?.operationName !== 'RollGacha') return route.fallback();
    const response = await route.fetch();
    const { data } = await response.json();
    // Status, headers and the other fields of the draw stay as the server sent them; only the
    // order becomes null.
    await route.fulfill({ response, json: { data: { rollGacha: { ...data.rollGacha, gachaOrder: null } } } });
  });
  await drawButton(page, 1).click();
  await confirmButton(page).click();
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(confirmButton(page)).toBeHidden();
  expect(await platform.count('RollGacha')).toBe(1);
});

test('a draw for the last ticket whose answer got lost is not paid for again in points', async ({ page, platform }) => {
  // The single ticket goes with the lost draw. A page that forgot that draw would have only the
  // points left to offer for the next one.
  await platform.records('Purse', 'user-rich', { points: 600, tickets: 1 });
  await signIn(page, 'rich');
  await page.goto('/gachas/g-either');
  await platform.next({ operation: 'RollGacha', drop: 'answer' });
  await drawButton(page, 1).click();
  await confirmButton(page).click();
  await expect(page.getByRole('alert')).toBeVisible();
  // Reloading clears what the page held in memory, so the unfinished draw has to be known from
  // somewhere that outlasts it. The dialog still names the ticket, although that is already spent.
  await page.reload();
  await drawButton(page, 1).click();
  await expect(page.getByText('ガチャチケットを1枚消費し')).toBeVisible();
  await confirmButton(page).click();
  await page.waitForURL(/\/completed\//);
  expect(await platform.count('RollGacha')).toBe(1);
});

test('of two fans who want the last copy, one gets it in spite of a lost answer, and the other asks once what is left', async ({
  page,
  browser,
  platform,
  baseURL,
}) => {
  await platform.records('Gacha', 'g-few', { remaining: 1 });
  await platform.records('Purse', 'user-other', { points: 1000 });
  // A page made directly from the browser gets a context of its own, so the two fans don't share
  // cookies or storage.
  const others = await browser.newPage({ baseURL });
  for (const [fan, screen] of [
    ['rich', page],
    ['other', others],
  ] as const) {
    await signIn(screen, fan);
    await screen.goto('/gachas/g-few');
    // Both dialogs are open before either fan confirms, so both screens still offer the last copy.
    await drawButton(screen, 1).click();
  }
  await platform.next({ operation: 'RollGacha', drop: 'answer' });
  await confirmButton(page).click();
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(page.locator('#gacha-draw-area')).toContainText('0 / 100');
  // The stock is 0, but this fan's paid draw still waits for its result, so the picture must not
  // say that it is sold out.
  await expect(soldOutLabel(page)).toHaveCount(0);

  await confirmButton(others).click();
  await expect(others.getByText('売り切れのため、ガチャをまわせませんでした。')).toBeVisible();
  await expect(others.getByRole('button', { name: '売り切れました' })).toBeDisabled();
  await expect(soldOutLabel(others)).toBeVisible();
  await expect(others.locator('#gacha-draw-area')).toContainText('0 / 100');
  await expect(others.getByText('1,000', { exact: true })).toBeVisible();
  const operations = (await platform.operations()).filter(({ userId }) => userId === 'user-other');
  // The refused draw is followed by a single query for balance and stock, not by another one for
  // the whole gacha.
  expect(operations.slice(-2).map(({ operation }) => operation)).toEqual(['RollGacha', 'PurseAndStock']);
  await others.close();

  await page.reload();
  await drawButton(page, 1).click();
  await confirmButton(page).click();
  await page.waitForURL(/\/completed\//);
  await expect(page.getByText('0 / 100')).toBeVisible();
  // One draw from each fan; the first fan's second confirmation added none.
  expect(await platform.count('RollGacha')).toBe(2);
});

test('a draw shows its result also if its animation never ends or is missing', async ({ page }) => {
  await signIn(page, 'rich');
  for (const gacha of ['g-loop', 'g-broken']) {
    await page.goto(`/gachas/${gacha}`);
    await drawButton(page, 1).click();
    await confirmButton(page).click();
    await page.waitForURL(/\/completed\//);
  }
});

test('a swipe and quick clicks bring the next gachas without another step back', async ({ page }) => {
  await page.goto('/gachas');
  await page.getByRole('link', { name: /スターライトガチャ/ }).click();
  await expect(drawButton(page, 1)).toBeVisible();
  const next = page.getByRole('button', { name: '次へ' });
  // The swipe starts on the button itself. Letting go must move on by one gacha, to g-ticket, and
  // not count as a click on top of that.
  await next.hover();
  await page.mouse.down();
  await page.mouse.move(60, 200, { steps: 6 });
  await page.mouse.up();
  await expect(page).toHaveURL(/\/gachas\/g-ticket$/);
  await expect(page.getByRole('heading', { name: 'チケット限定ガチャ' })).toBeVisible();
  await next.dblclick();
  await expect(page).toHaveURL(/\/gachas\/g-few$/);
  // A single step back reaches the list, so the gachas passed on the way share one entry in the
  // history.
  await page.goBack();
  await expect(page).toHaveURL(/\/gachas$/);
});

test('a draw without a film stays busy until its result is there, however slow the line', async ({ page, platform }) => {
  await signIn(page, 'rich');
  let release = () => {};
  // The promise hands its resolver to release, so whatever the route below catches stays on its
  // way until the test calls it.
  const released = new Promise<void>((resolve) => (release = resolve));
  await page.route(/GachaResultTemplate/, async (route) => {
    await released;
    await route.continue();
  });
  await page.goto('/gachas/g-point');
  await drawButton(page, 1).click();
  await confirmButton(page).click();
  await expect.poll(() => platform.count('RollGacha')).toBe(1);
  await page.waitForURL(/\/completed\//);
  // The old screen is still up, and must not look as if nothing had been drawn.
  await page.keyboard.press('Escape');
  await expect(confirmButton(page)).toBeDisabled();
  release();
  await expect(page.getByText('獲得アイテム')).toBeVisible();
  expect(await platform.count('RollGacha')).toBe(1);
});

test('who reloads the page during a film or goes back can draw anew, and is not thrown to the result', async ({
  page,
  platform,
}) => {
  await signIn(page, 'rich');
  await page.goto('/gachas');
  const gacha = page.getByRole('link', { name: /映像ガチャ/ });
  // Playwright runs this inside the page, so it can't use any variables of the test.
  const isPlaying = () => [...document.querySelectorAll('video')].some((video) => !video.paused);
  async function drawWithVideo() {
    await drawButton(page, 1).click();
    await confirmButton(page).click();
    // Returns while the film is still playing, so that the reload or the step back that follows
    // interrupts it.
    await page.waitForFunction(isPlaying);
  }
  await gacha.click();
  await drawWithVideo();
  await page.reload();
  await drawWithVideo();
  expect(await platform.count('RollGacha')).toBe(2);

  await page.goBack();
  // An empty list passes too, so it doesn't matter whether the videos were paused or removed with
  // their screen.
  await page.waitForFunction(() => [...document.querySelectorAll('video')].every((video) => video.paused));
  await expect(gacha).toBeVisible();
  await expect(page).toHaveURL(/\/gachas$/);
  await gacha.click();
  await drawWithVideo();
  expect(await platform.count('RollGacha')).toBe(3);
});

test('the films of a gacha that was only looked at load no further once it is left', async ({ page }) => {
  // A film's address enters this set when the page asks for it and leaves when the request is
  // cancelled, which the browser reports as failed. Leaving the gacha must therefore bring the
  // size from 4 down to 0.
  const loading = new Set<string>();
  // They never end, as on a slow line.
  await page.route(/\.mp4$/, (route) => void loading.add(route.request().url()));
  page.on('requestfailed', (request) => loading.delete(request.url()));
  await signIn(page, 'rich');
  await page.goto('/gachas');
  await page.getByRole('link', { name: /映像ガチャ/ }).click();
  await expect.poll(() => loading.size).toBe(4);
  await page.goBack();
  await expect.poll(() => loading.size).toBe(0);
});

test('a sold-out gacha is shown as such after the list has loaded more gachas than its own page queries', async ({
  page,
  platform,
}) => {
  await signIn(page, 'rich');
  // Number 12 has the earliest start, and the loop below scrolls until it shows up. The shared
  // fields are declared further down, but they are set by the time the test runs.
  for (let age = 1; age <= 12; age += 1)
    await platform.records('Gacha', `g-more-${age}`, { ...gachaFields, name: `追加ガチャ ${age}`, startAt: -age });
  await page.goto('/gachas');
  await expect(async () => {
    // The end of the list moves as more gachas load, so each attempt scrolls again, and the short
    // timeout soon leads to the next attempt.
    await page.locator('main').evaluate((area) => area.scrollTo(0, area.scrollHeight));
    await expect(page.getByRole('link', { name: /追加ガチャ 12/ })).toBeVisible({ timeout: 500 });
  }).toPass();

  // Listening starts before the click, or a quick answer could be missed. The button is checked
  // only once the detail query has been answered.
  const answer = waitForAnswer(page, 'GachaDetail');
  await page.getByRole('link', { name: /完売御礼ガチャ/ }).click();
  await answer;
  await expect(page.getByRole('button', { name: '売り切れました' })).toBeDisabled();
  await expect(drawButton(page, 1)).toBeHidden();
});

/** The fields that a gacha needs besides its name. */
const gachaFields = {
  artistId: 'artist-1',
  description: '',
  thumbnail: '/storage/gachas/g-point.webp',
  rollType: 'prepaid_point',
  price: 300,
  algorithm: 'limitless',
  total: 0,
  remaining: 0,
  endAt: Date.now() + 1e9,
  area: null,
  contents: [],
  films: null,
  pictures: null,
  nextRewards: [],
};

test('a fan without a record of points can draw with tickets', async ({ page }) => {
  await signIn(page, 'rich');
  await page.route('**/graphql', async (route) => {
    const response = await route.fetch();
    const answer = await response.json();
    // Only this field is emptied, and only in answers that have it; the rest of the data goes to
    // the page unchanged.
    if (answer.data?.prepaidPointBalance) answer.data.prepaidPointBalance = null;
    await route.fulfill({ response, json: answer });
  });
  await page.goto('/gachas/g-ticket');
  await drawButton(page, 1).click();
  await confirmButton(page).click();
  await page.waitForURL(/\/completed\//);
});
