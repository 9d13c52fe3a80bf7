/*
 * Reads the analytics commands that the pages issue, and compares their names, their order and
 * their parameters with what a visit should report. On the web they are taken from
 * `window.dataLayer`, on phones from the calls to a simulated native SDK. The list belongs to the
 * document: `goto` starts a new one, while links and Back within the application add to it, so
 * expected numbers count from the last load. Events can arrive late, which is why a test polls for
 * one first and reads the others directly after it.
 */
import type { Page } from '@playwright/test';
import { simulatePhone } from './phone.ts';
import { expect, signIn, test } from './test.ts';

/** The page's analytics commands of one kind. In `dataLayer` each is an entry such as `["event", name, parameters]`. */
const getCommands = (page: Page, kind: 'event' | 'config') =>
  page.evaluate(
    (kind) =>
      ((window as unknown as { dataLayer?: ArrayLike<unknown>[] }).dataLayer ?? [])
        .map((entry) => Array.from(entry))
        .filter(([each]) => each === kind)
        .map(([, name, parameters]): Record<string, unknown> => ({ name, ...(parameters as object) })),
    kind,
  );
const getEvents = async (page: Page, name: string) => (await getCommands(page, 'event')).filter((event) => event.name === name);

test('one event for each page and one for each sign-in, also before the analytics library has loaded', async ({ page }) => {
  await signIn(page, 'rich');
  await page.waitForLoadState('networkidle');
  await expect.poll(() => getEvents(page, 'login')).toHaveLength(1);
  expect(await getEvents(page, 'login')).toMatchObject([{ loginMethod: 'email' }]);
  expect(await getEvents(page, 'click_login')).toHaveLength(1);

  // A restored session counts as well.
  await page.goto('/setting');
  // Shortens each view to the title before " | " and the path, such as "設定 /setting".
  const getViews = async () =>
    (await getEvents(page, 'screen_view')).map(
      ({ firebase_screen: title, firebase_screen_class: address }) =>
        `${String(title).split(' | ')[0]} ${new URL(String(address)).pathname}`,
    );
  await expect.poll(getViews).toEqual(['設定 /setting']);
  await page.getByRole('link', { name: '言語設定' }).click();
  // Coming back to a page counts as another view, so the list has three entries, of which two are
  // expected before `goBack`.
  const shown = ['設定 /setting', '言語設定 /setting/languageSetting', '設定 /setting'];
  await expect.poll(getViews).toEqual(shown.slice(0, 2));
  await page.goBack();
  await expect.poll(getViews).toEqual(shown);
  // A page that is left at once counts, too.
  await page.evaluate(() => {
    // `forward` takes effect later, so the listener added after it is still in time to turn back
    // at once. The page is left before it has a title, and its path is expected in place of one.
    // `once` keeps the listener from reacting to its own step back.
    history.forward();
    addEventListener('popstate', () => history.back(), { once: true });
  });
  await expect.poll(getViews).toEqual([...shown, '/setting/languageSetting /setting/languageSetting', '設定 /setting']);
  // The restored session was counted with the load; the changes of page since must add nothing.
  expect(await getEvents(page, 'login')).toHaveLength(1);

  // A tab is no page of its own. Tapped before the event of its page was sent, it doesn't suppress that event either.
  await page.goto('/myTrade');
  // Runs in the page and tries again until the second tab exists, to tap it as early as possible.
  // No tab gives `undefined`, which keeps the wait going.
  await page.waitForFunction(() => {
    const [, tab] = document.querySelectorAll<HTMLElement>('[role=tab]');
    tab?.click();
    return tab;
  });
  await expect(page).toHaveURL(/\?/);
  await expect.poll(getViews).toHaveLength(1);
  // A second change of tab adds no view either: after the link, the list has two entries, the box
  // and the trade.
  await page.getByRole('tab').first().click();
  await page.locator('a[href^="/myTrade/"]').first().click();
  await expect.poll(getViews).toEqual(['トレードBox /myTrade', expect.stringMatching('マイトレード詳細')]);
});

test("the first page view has the URL that was opened, with an ad's query and without secrets", async ({ page }) => {
  // Pairs the address that is opened with the one that may be reported. `oobCode` and the part
  // after `#` are removed, while the parameters of a campaign stay.
  for (const [opened, sent] of [
    ['/?utm_source=line&gclid=click-1', '/?utm_source=line&gclid=click-1'],
    ['/resetPassword?oobCode=secret&utm_source=mail', '/resetPassword?utm_source=mail'],
    ['/top#b64Params=secret', '/top'],
  ]) {
    await page.goto(opened);
    await expect.poll(() => getEvents(page, 'screen_view')).toHaveLength(1);
    // `page_view` has to be the very first event, and the only one of its name.
    const [first, ...others] = await getCommands(page, 'event');
    expect(first).toMatchObject({ name: 'page_view', page_location: new URL(sent, page.url()).href });
    expect(others.filter(({ name }) => name === 'page_view')).toEqual([]);
    // Otherwise Google's script sends one more.
    expect((await getCommands(page, 'config'))[0]).toMatchObject({ send_page_view: false });
  }
});

test('on phones each page has a name that the native SDK accepts', async ({ page }) => {
  const phone = await simulatePhone(page, 'android', { 'FirebaseAnalytics.logEvent': null });
  // The query alone has more than 100 characters, which is the length at which the address is
  // expected to be cut.
  await page.goto(`/login?utm_source=${'x'.repeat(100)}`);
  await expect
    .poll(() => phone.calls('FirebaseAnalytics.logEvent'))
    .toMatchObject([
      {
        name: 'screen_view',
        params: { screen_name: expect.stringMatching(/^ログイン/), screen_class: page.url().slice(0, 100) },
      },
    ]);
});

test('a store reports each page of its list once, and the last one again when an item is chosen', async ({ page }) => {
  await page.goto('/store');
  const cards = page.locator('main a[href*="/store/items/"]');
  // The tenth card is the last of the first page; scrolling to it loads ten more, 20 in all.
  await cards.nth(9).scrollIntoViewIfNeeded();
  await expect(cards).toHaveCount(20);
  await cards.nth(2).click();
  await expect.poll(() => getEvents(page, 'select_item')).toHaveLength(1);
  // Sums up an event as its list, the number of its items and the page of the first one, such as
  // `['artist_store_list', 10, 2]`.
  const pagesOf = async (name: string) =>
    (await getEvents(page, name)).map(({ item_list_id: list, items }) => {
      const entries = items as { item_category4: number }[];
      return [list, entries.length, entries[0]?.item_category4];
    });
  await expect
    .poll(() => pagesOf('view_item_list'))
    .toEqual([
      ['artist_store_list', 10, 1],
      ['artist_store_list', 10, 2],
      ['artist_store_list_related_artist-1', 10, 1],
    ]);
  // The chosen card is the third and so on the first page, but the event carries the ten items of
  // the page loaded last.
  expect(await pagesOf('select_item')).toEqual([['artist_store_list_artist-1', 10, 2]]);
});

test('an item counts as seen once, and as bought at what was paid', async ({ page }) => {
  await signIn(page, 'rich');
  await page.goto('/store/items/s-multi');
  // Chooses a quantity of 2. At 300 each, the purchase is worth 600, while `price` remains that of
  // a single item.
  await page.getByRole('combobox').click();
  await page.getByRole('option', { name: '2' }).click();
  await page.getByRole('button', { name: '購入内容を確認する' }).click();
  await page.getByRole('button', { name: '購入する' }).click();
  await page.waitForURL(/\/complete$/);
  await expect.poll(() => getEvents(page, 'purchase')).toHaveLength(1);
  const item = { item_id: 's-multi', item_category: 'store_item', item_category3: 'web', price: 300 };
  expect(await getEvents(page, 'purchase')).toMatchObject([
    { currency: 'JPY', value: 600, items: [{ ...item, item_category4: '1', quantity: 2 }] },
  ]);
  // The steps up to the purchase show the same item again, yet it may count as seen only once, at
  // the price of one.
  expect(await getEvents(page, 'view_item')).toMatchObject([{ currency: 'JPY', value: 300, items: [item] }]);
});
