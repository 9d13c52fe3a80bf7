/*
 * These tests take a trade from its request to its end, and try the choice of single copies. In
 * the long test two signed-in browsers first load the lists that the trade will change, then
 * request and accept it through refusals and lost answers, and finally look at the same lists
 * again. That order matters: lists first opened after the trade would show the new owners anyway.
 * The helpers scroll through lists that grow on the way, and return through the browser's history.
 */
import type { Locator, Page } from '@playwright/test';
import { closeNetworkError, expect, signIn, test } from './test.ts';

test.use({ viewport: { width: 360, height: 740 } });

/**
 * Seen from the requester, who gives the first and gets the second. For the receiver it is the
 * other way round.
 */
const [given, wanted] = ['かみのけ座', 'ずっと探していた星'];
/** Screen readers hear whose each item was. */
const exchanged = new RegExp(`^成立.*みのり ${given}.*れん ${wanted}`);

/**
 * Without `exact`, 選択 #2 would also match a button such as 選択 #20.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const owned = (page: Page) => page.locator('main a[href^="/ownedItems/"]');

/**
 * Lists load more rows as their end comes into view. This scrolls to the current last row every
 * 100 ms until there are at least `atLeast` rows; with 1 it merely waits for the first.
 */
async function scrollThrough(rows: Locator, atLeast: number) {
  await expect(async () => {
    await rows.last().scrollIntoViewIfNeeded();
    expect(await rows.count()).toBeGreaterThanOrEqual(atLeast);
  }).toPass({ intervals: [100] });
}

/**
 * Does nothing if the page is there already, and ignores the query. The path must lie in the
 * history, or the loop goes on until the test times out.
 */
async function goBackTo(page: Page, path: string) {
  while (new URL(page.url()).pathname !== path) await page.goBack();
}

const openOwnedItems = (page: Page) => page.getByRole('link', { name: '所有アイテム' }).click();

test('two fans agree on a trade, and each holds at once what was the other’s', async ({ page: requester, browser, platform }) => {
  // Two browsers go through the whole trade.
  test.slow();
  // Leaves the other fan only one copy.
  for (const number of [1, 3]) await platform.records('ItemSerial', `s-i-want-${number}`, { ownerId: 'fan-01' });
  // A context has its own cookies and storage, so the second fan can be signed in at the same
  // time.
  const receiver = await (await browser.newContext()).newPage();

  /** Caches all lists that the trade will change, as far down as the position where the card will be. */
  async function visitLists(page: Page, account: 'rich' | 'other', items: number) {
    await signIn(page, account);
    await page.goto('/trade');
    await openOwnedItems(page);
    await scrollThrough(owned(page), items);
    await goBackTo(page, '/trade');
  }
  // Both fans are back on `/trade` afterwards, which the next steps and the later `goBackTo` rely
  // on. The numbers of rows are the same as in `findExchanged`, so that the same stretch of each
  // list is compared.
  await Promise.all([visitLists(requester, 'rich', 69), visitLists(receiver, 'other', 1)]);

  await button(requester, 'トレード申請').click();
  await button(requester, 'マイコレクションへ').click();
  await requester.getByRole('link', { name: /はじまりの歌/ }).click();
  await requester.locator('a[href="/collections/col-plain/items/i-want"]').click();
  await button(requester, 'トレードできるユーザーを確認').click();
  await requester.getByRole('link', { name: '選択 れん' }).click();
  // Without a choice of copies the first page is the fan's own items.
  await expect(requester.getByRole('heading', { name: '提供するアイテム' })).toBeVisible();
  const offer = button(requester, given);
  // The wanted button may not be loaded yet. Each round scrolls to the last one and then looks for
  // only 200 ms.
  await expect(async () => {
    await requester.locator('main').getByRole('button').last().scrollIntoViewIfNeeded();
    await expect(offer).toBeVisible({ timeout: 200 });
  }).toPass({ intervals: [100] });
  await offer.click();
  await button(requester, 'このアイテムにする').click();

  const apply = button(requester, 'トレードを申請する');
  const message = requester.getByRole('textbox');
  // Nine characters are too few to apply, while the eleven of the next message are enough.
  await message.fill('123456789');
  await expect(apply).toBeDisabled();
  await message.fill('ずっと探していました！');
  await platform.next({ operation: 'CreateTradeRequest', error: { userMessage: '今は申請できません' } });
  await apply.click();
  await expect(requester.getByText('今は申請できません')).toBeVisible();
  await expect(message).toHaveValue('ずっと探していました！');
  await requester.getByRole('alert').getByRole('button').click();
  // This time it works, but the answer is lost. A step back and forth changes nothing of that.
  await platform.next({ operation: 'CreateTradeRequest', drop: 'answer', hold: true });
  // The hold keeps the request open during both clicks, and after the release its answer is lost.
  await apply.dblclick();
  await platform.release();
  await closeNetworkError(requester);
  await button(requester, '戻る').click();
  await button(requester, 'このアイテムにする').click();
  await apply.click();
  await button(requester, '申請したトレードを確認').click();
  await expect(requester.getByRole('heading', { name: '取引中のトレード' })).toBeVisible();
  // One is the refused request, the other the double click. Applying again after the step back
  // finds the existing trade and adds none.
  expect(await platform.count('CreateTradeRequest')).toBe(2);

  await receiver.getByRole('link', { name: 'トレードBOXへ' }).click();
  await receiver.getByRole('link', { name: new RegExp(`^取引中.*${given}`) }).click();
  await expect(receiver.getByRole('article').first()).toContainText('ずっと探していました！');
  await button(receiver, 'トレードする').click();
  const form = receiver.getByRole('dialog', { name: 'トレードする' });
  await form.getByRole('textbox').fill('大切にしてください');
  await platform.next({ operation: 'AcceptTradeRequest', hold: true, drop: 'answer' });
  // The button that opened the dialog has the same name, and the dialog's own comes last.
  await button(receiver, 'トレードする').last().dblclick();
  await platform.release();
  await closeNetworkError(receiver);
  await button(receiver, 'トレードする').last().click();
  await expect(receiver.getByRole('heading', { name: '成立したトレード' })).toBeVisible();
  await expect(receiver.getByRole('alert')).toHaveCount(0);
  await expect(receiver.getByRole('article').first()).toContainText('大切にしてください');
  // Neither the second click nor the press after the lost answer adds an acceptance.
  expect(await platform.count('AcceptTradeRequest')).toBe(1);
  await receiver.goBack();
  await expect(receiver.getByRole('link', { name: exchanged })).toBeVisible();

  // Returns to the lists from before the trade. The received item must now be the first of the
  // fan's own, and the one given away must be missing even after scrolling as far as before.
  async function findExchanged(page: Page, received: string, gone: string, items: number) {
    await goBackTo(page, '/trade');
    // Among the fan's own and among everybody's.
    await expect(page.getByRole('link', { name: exchanged })).toHaveCount(2);
    await openOwnedItems(page);
    await expect(owned(page).first()).toHaveAccessibleName(new RegExp(received));
    await scrollThrough(owned(page), items);
    await expect(page.getByRole('link', { name: gone })).toHaveCount(0);
  }
  await Promise.all([findExchanged(receiver, given, wanted, 1), findExchanged(requester, wanted, given, 69)]);

  await goBackTo(requester, '/trade');
  await requester.getByRole('link', { name: 'トレードBOXへ' }).click();
  await requester.getByRole('tab', { name: '申請した' }).click();
  await expect(requester.getByRole('link', { name: exchanged })).toBeVisible();
});

test('a fan chooses the copy to get, and then which of their own to give', async ({ page, platform }) => {
  // Protects copy 3 of an item the fan owns, which is why its button is disabled further down.
  await platform.records('ItemSerial', 's-i-owners-3', { isProtected: true });
  await signIn(page, 'rich');
  await page.goto('/users/user-other/items/i-want/requestTrade');
  await expect(page.getByText('シリアルナンバーを選択してください', { exact: true })).toBeVisible();
  // The number chosen first belongs to the copy to get, the one chosen later to the copy to give.
  // The last page has to show both, #2 and #12.
  await button(page, '選択 #2').click();
  await button(page, 'みんなの一等星').click();
  await button(page, 'このアイテムにする').click();
  await expect(page.getByText('提供するシリアルナンバーを選択してください')).toBeVisible();
  await expect(button(page, '選択 #3')).toBeDisabled();
  await button(page, '選択 #12').click();
  await expect(page.getByText('#12', { exact: true })).toBeVisible();
  await expect(page.getByText('#2', { exact: true })).toBeVisible();
});
