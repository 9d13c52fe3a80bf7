/*
 * These tests follow trades that exist already: listing them, writing messages, declining,
 * cancelling and accepting. They use `platform.next` to refuse a request, hold its answer or lose
 * it, and `platform.clock` to let a trade run out while its page is open. Then they check that the
 * page shows the trade's real state, that typed words survive, and that `platform.count` has not
 * grown by a repeated press. Each instruction must be given before the press it is meant for.
 */
import type { Page } from '@playwright/test';
import { closeNetworkError, expect, signIn, test } from './test.ts';

test.use({ viewport: { width: 360, height: 740 } });

/**
 * 604,800,000 ms. Moving the platform's clock by this much ends the trades used below.
 */
const week = 7 * 24 * 60 * 60 * 1000;
const composer = (page: Page) => page.getByRole('form', { name: 'コメントを送る' });
const messages = (page: Page) => page.getByRole('article');

/**
 * Expects the composer to be closed, since its first button would otherwise close it and leave no
 * textbox to fill. It returns after the press, without waiting for the answer, so callers check
 * the outcome themselves.
 */
async function sendMessage(page: Page, text: string) {
  await page.getByRole('button', { name: 'メッセージを送る' }).click();
  await composer(page).getByRole('textbox').fill(text);
  await composer(page).getByRole('button', { name: '送信' }).click();
}

test('the trade box shows the state that was chosen last, and Back finds the card at its height', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/myTrade');
  const cards = page.getByRole('tabpanel').getByRole('link');
  await expect(cards.first()).toContainText('取引中');
  // Opening the box doesn't send this operation. It is sent once, when the tab 申請された is opened
  // near the end of the test.
  expect(await platform.count('FetchNewMyTrade')).toBe(0);

  await page.getByRole('tab', { name: '申請した' }).click();
  const choose = async (state: string) => {
    await page.getByRole('tabpanel').getByRole('button').click();
    await page.getByRole('menuitem', { name: state, exact: true }).click();
  };
  // The answer for 成立 is to arrive after the one for 不成立. If the page simply showed whatever came
  // last, the release would replace the chosen list with the older choice.
  await platform.next({ operation: 'MyRequests', hold: true });
  await choose('成立');
  await choose('不成立');
  // The list for the second choice has to appear while the first answer is still held.
  await expect(cards.first()).toContainText('キャンセル');
  await platform.release();
  // A locator is looked up anew at each use, so this becomes a later card whenever scrolling has
  // loaded more of them.
  const last = cards.last();
  // Each round scrolls to the current end of the list and gives the text only 500 ms, so that the
  // next round can scroll further.
  await expect(async () => {
    await last.scrollIntoViewIfNeeded();
    await expect(last).toContainText('1ヶ月前', { timeout: 500 });
  }).toPass();
  // The first request has no status, the second is for 成立, and all later ones must carry the pair
  // for 不成立. The number of pages is left open: with four requests, the expected list ends with two
  // such pairs.
  const statuses = (await platform.operations())
    .filter(({ operation }) => operation === 'MyRequests')
    .map(({ variables }) => variables.status);
  expect(statuses).toEqual([undefined, ['agreed'], ...statuses.slice(2).map(() => ['broken_off', 'dropped'])]);

  // Rounded, because positions can be fractions of a pixel: 412.4 counts as 412. A card without a
  // box gives 0.
  const getTop = async () => Math.round((await last.boundingBox())?.y ?? 0);
  const before = await getTop();
  await last.click();
  await expect(page.getByRole('heading', { name: '不成立のトレード' })).toBeVisible();
  await page.goBack();
  await expect(last).toBeInViewport();
  // Polled, since the list may still be moving to its old position when the card first comes into
  // view.
  await expect.poll(getTop).toBe(before);

  await page.getByRole('tab', { name: '申請された' }).click();
  await expect(page.getByRole('button', { name: 'すべて' })).toBeVisible();
  await expect.poll(() => platform.count('FetchNewMyTrade')).toBe(1);

  // However much was chosen, it is one history entry.
  await page.goBack();
  await expect(page).not.toHaveURL(/myTrade/);
});

test('a message is neither lost nor sent twice, and is in view for a fan who has read back', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/myTrade/trade-received');
  // Messages are shown newest first, so this scrolls away from the place where the new one will
  // appear.
  await messages(page).last().scrollIntoViewIfNeeded();
  await platform.next({ operation: 'CreateTradeComment', error: { userMessage: '今は送れません' } });
  await sendMessage(page, 'もう少し考えます');
  const refusal = page.getByRole('alert').filter({ hasText: '今は送れません' });
  await refusal.getByRole('button').click();
  await expect(refusal).toBeHidden();
  await expect(composer(page).getByRole('textbox')).toHaveValue('もう少し考えます');

  // The platform accepts this message, but the page doesn't hear of it. To the fan it looks like a
  // failure, and sending again is the natural thing to do.
  await platform.next({ operation: 'CreateTradeComment', drop: 'answer' });
  await composer(page).getByRole('button', { name: '送信' }).click();
  await closeNetworkError(page);
  await composer(page).getByRole('button', { name: '送信' }).click();
  await expect(composer(page)).toBeHidden();
  await expect(messages(page).first()).toContainText('もう少し考えます');
  // The whole message must be visible, although the page had been scrolled to the oldest one.
  await expect(messages(page).first()).toBeInViewport({ ratio: 1 });
  await expect(messages(page).filter({ hasText: 'もう少し考えます' })).toHaveCount(1);
  // There were three presses of 送信: the refused one, the one whose answer was lost, and the
  // repetition. The last adds nothing to the count.
  expect(await platform.count('CreateTradeComment')).toBe(2);
  await expect(page.getByRole('alert')).toHaveCount(0);

  // The row opens the composer and closes it; what was typed outlives that.
  const row = page.getByRole('button', { name: 'メッセージを送る' });
  await row.click();
  await composer(page).getByRole('textbox').fill('それでは');
  await row.click();
  await expect(composer(page)).toBeHidden();
  await row.click();
  await expect(composer(page).getByRole('textbox')).toHaveValue('それでは');

  // The trade has run out meanwhile.
  await platform.clock({ advanceMs: week });
  // The page was opened before the clock moved and isn't reloaded, so it has to change its heading
  // by itself.
  await composer(page).getByRole('button', { name: '送信' }).click();
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(page.getByRole('heading', { name: '不成立のトレード' })).toBeVisible();
});

test('two quick taps decline once, and the words of a refused answer stay', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/myTrade');
  await page
    .getByRole('link', { name: /うさぎ座/ })
    .first()
    .click();
  await page.getByRole('button', { name: 'トレードを断る' }).click();
  const form = page.getByRole('dialog', { name: 'トレードを断る' });
  // The page's button, the dialog and the dialog's button share one name, so the search has to
  // stay within the dialog.
  const submit = form.getByRole('button', { name: 'トレードを断る' });
  await form.getByRole('textbox').fill('また今度お願いします');
  await platform.next({ operation: 'DeclineTradeRequest', error: { userMessage: '今は断れません' } });
  await submit.click();
  await expect(page.getByText('今は断れません')).toBeVisible();
  // A refusal closes the dialog. Its words must therefore be kept outside it, to be there when it
  // opens again.
  await expect(form).toHaveCount(0);

  await page.getByRole('button', { name: 'トレードを断る' }).click();
  await expect(form.getByRole('textbox')).toHaveValue('また今度お願いします');
  // While the answer is held, both clicks of the double click fall into the time when the first is
  // still under way.
  await platform.next({ operation: 'DeclineTradeRequest', hold: true });
  await submit.dblclick();
  await platform.release();
  await expect(page.getByRole('heading', { name: '不成立のトレード' })).toBeVisible();
  await expect(page.getByRole('button', { name: /トレード|メッセージ/ })).toHaveCount(0);
  await expect(messages(page).first()).toContainText('また今度お願いします');
  // One is the refused attempt, the other the double click. A 3 would mean that its second click
  // was sent as well.
  expect(await platform.count('DeclineTradeRequest')).toBe(2);

  await page.goBack();
  // The list was loaded before the trade was declined, and must show the new state without a
  // reload.
  await expect(page.getByRole('link', { name: /^不成立.*うさぎ座/ }).first()).toBeVisible();
});

test('a trade that ended meanwhile, or whose end was lost on the way, is shown as it is', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/myTrade/trade-applied');
  await page.getByRole('button', { name: '申請をキャンセルする' }).click();
  const cancel = page.getByRole('dialog').getByRole('button', { name: '申請をキャンセルする' });
  // The platform cancels the trade, but the page can't know. Pressing again must lead to the ended
  // trade, without a second cancellation in the count.
  await platform.next({ operation: 'CancelTradeRequest', drop: 'answer' });
  await cancel.dblclick();
  await closeNetworkError(page);
  await cancel.click();
  await expect(page.getByRole('heading', { name: '不成立のトレード' })).toBeVisible();
  expect(await platform.count('CancelTradeRequest')).toBe(1);

  await page.goto('/myTrade/trade-received');
  await page.getByRole('button', { name: 'トレードする' }).click();
  // The dialog is already open when the trade runs out, so the confirmation comes too late.
  await platform.clock({ advanceMs: week });
  await page.getByRole('dialog').getByRole('button', { name: 'トレードする' }).click();
  await expect(page.getByText('このトレードはすでに終了しています。')).toBeVisible();
  await expect(page.getByRole('heading', { name: '不成立のトレード' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'トレードする' })).toHaveCount(0);
});

test('an item of a trade opens over the whole screen', async ({ page }) => {
  await signIn(page, 'rich');
  await page.goto('/trade/trade-others');
  await page.getByRole('button', { name: 'ずっと探していた星' }).click();
  const dialog = page.getByRole('dialog', { name: 'トレードアイテム' });
  await expect(dialog.getByText('#4')).toBeVisible();
  // Width and height are those of the viewport set at the top, and have to change with it.
  expect(await dialog.boundingBox()).toMatchObject({ x: 0, y: 0, width: 360, height: 740 });
  await dialog.getByRole('button', { name: '閉じる' }).click();
  await expect(dialog).toHaveCount(0);
});
