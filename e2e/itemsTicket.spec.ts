/*
 * Uses tickets the way it happens at the door: open the sheet, swipe the slider to its end, and
 * read what the sheet says. `openTickets` and `dragSlider` do the first two steps, and the tests
 * differ in what goes wrong between swipe and answer. The rule behind them is that a repeated
 * swipe on the same phone continues the same try and succeeds, while a ticket used on another
 * phone is refused. Therefore faults are prepared before the swipe, and the screen is checked
 * after it.
 */
import type { Page } from '@playwright/test';
import { closeNetworkError, expect, signIn, test, waitForAnswer } from './test.ts';

/** Opens the sheet that is shown at the door. */
async function openTickets(page: Page, itemId: string) {
  await page.goto(`/ownedItems/${itemId}`);
  await page.getByRole('button', { name: 'チケット', exact: true }).click();
  return page.getByRole('dialog', { name: 'チケット情報' });
}

/**
 * Drags the knob by `share` of the track's length. With 0.6 it stops short of the end; with 1 the
 * pointer goes the full length from the middle of the knob.
 */
async function dragSlider(page: Page, share: number) {
  const track = page.getByRole('slider', { name: '担当者操作ボタン' }).locator('..');
  const knob = track.locator('> div');
  // Waits until sheet and knob stand still.
  await knob.click({ trial: true });
  const [box, start] = [await track.boundingBox(), await knob.boundingBox()];
  if (!box || !start) throw new Error('There is no slider.');
  const [x, y] = [start.x + start.width / 2, start.y + start.height / 2];
  // A wide track is swiped to the right, a tall one upwards, where y gets smaller. On a track 300
  // pixels wide a share of 0.6 moves the pointer 180 pixels. The 30 pixels across make the swipe
  // slanted, so the slider can't count on a straight line.
  const end = box.width > box.height ? [x + share * box.width, y + 30] : [x + 30, y - share * box.height];
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(end[0], end[1], { steps: 5 });
  await page.mouse.up();
}

test('a ticket is used once, when the slider reaches its end', async ({ page, platform }) => {
  // The artist has lifted the time limit of new tickets. This one still has its own.
  await platform.records('Item', 'i-ticket', { ticket: { description: null, note: null, expirationTerm: null } });
  await signIn(page, 'rich');
  const sheet = await openTickets(page, 'i-ticket');
  // The sheet still shows a date, so the ticket's own limit has survived the change to the item.
  await expect(sheet.getByText(/^20\d\d\//)).toBeVisible();
  await dragSlider(page, 0.6);
  // Released too early, the knob goes back to the start and nothing is used.
  await expect(sheet.getByRole('slider')).toHaveValue('0');
  expect(await platform.count('UseTicket')).toBe(0);

  await dragSlider(page, 1);
  await expect(sheet.getByText('使用日時')).toBeVisible();
  await expect(sheet.getByText('使用済み', { exact: true })).toBeVisible();
  await expect(sheet.getByRole('slider')).toBeDisabled();
  expect(await platform.count('UseTicket')).toBe(1);
});

test('tickets are chosen and used on a phone that lies on its side', async ({ page, platform }) => {
  await page.setViewportSize({ width: 844, height: 390 });
  await signIn(page, 'rich');
  const sheet = await openTickets(page, 'i-ticket-five');
  await expect(sheet.getByText('ドリンク引換券')).toBeInViewport();
  await sheet.getByRole('combobox').click();
  await page.getByRole('option', { name: '3' }).click();
  await dragSlider(page, 1);
  await expect(sheet.getByText('2枚中')).toBeVisible();
  // Each call uses one ticket, so choosing 3 of them gives a count of 3.
  expect(await platform.count('UseTicket')).toBe(3);
});

test('after a half failure only what is missing is used', async ({ page, platform }) => {
  await signIn(page, 'rich');
  const sheet = await openTickets(page, 'i-ticket-five');
  const choice = sheet.getByRole('combobox');
  await choice.click();
  await page.getByRole('option', { name: '3' }).click();

  // One is refused; of another the answer is lost, though it was used.
  await platform.next({ operation: 'UseTicket', times: 1, error: { userMessage: 'ただいま混み合っています。' } });
  await platform.next({ operation: 'UseTicket', times: 1, drop: 'answer' });
  await dragSlider(page, 1);
  await expect(page.getByText('ただいま混み合っています。')).toBeVisible();
  await expect(sheet.getByText('4枚中')).toBeVisible();
  // Of five tickets three were chosen and one was confirmed, so the sheet counts four and still
  // has two to use.
  await expect(choice).toHaveText('2');
  // The message lies over the slider until the next tap.
  await sheet.getByRole('heading', { name: 'チケット情報' }).click();

  await dragSlider(page, 1);
  // Five minus three leaves two. Had the ticket with the lost answer been used again as a new one,
  // only one would be left.
  await expect(sheet.getByText('2枚中')).toBeVisible();
  await expect(sheet.getByText('使用済み', { exact: true })).toBeVisible();
  // After the reload the number comes from the platform, not from what the page has counted
  // itself.
  await page.reload();
  await page.getByRole('button', { name: 'チケット', exact: true }).click();
  await expect(sheet.getByText('2枚中')).toBeVisible();
});

test('a ticket that was used on another phone is refused, whatever time it is on this one', async ({
  page,
  browser,
  platform,
}) => {
  await signIn(page, 'rich');
  const sheet = await openTickets(page, 'i-ticket');
  // A context of its own stands for the other phone: the same fan, but nothing shared in the
  // browser's storage.
  const phone = await (await browser.newContext({ baseURL: platform.url })).newPage();
  await signIn(phone, 'rich');
  await openTickets(phone, 'i-ticket');
  await dragSlider(phone, 1);
  await expect(phone.getByText('使用済み', { exact: true })).toBeVisible();

  // A request that got lost on its way isn't taken for the one that has used the ticket either.
  await platform.next({ operation: 'UseTicket', drop: 'request' });
  await dragSlider(page, 1);
  await closeNetworkError(page);
  await dragSlider(page, 1);
  await expect(page.getByText('このチケットは使用済みです。')).toBeVisible();
  await expect(sheet.getByRole('slider')).toBeDisabled();
  await phone.context().close();
});

test('a request that gets lost at the door holds a fan for ten seconds, and the next swipe is the same try', async ({
  page,
  platform,
}) => {
  await page.clock.install();
  await signIn(page, 'rich');
  const sheet = await openTickets(page, 'i-ticket');
  await platform.next({ operation: 'UseTicket', times: 1, hold: true });
  await dragSlider(page, 1);
  // The clock may jump only after the request has gone out, or the time limit would not have
  // started yet.
  await expect.poll(() => platform.count('UseTicket')).toBe(1);
  await page.clock.fastForward(10_000);
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(sheet.getByRole('slider')).toBeEnabled();
  // The late answer changes nothing.
  const late = waitForAnswer(page, 'UseTicket');
  await platform.release();
  await late;

  await platform.next({ operation: 'UseTicket', times: 1, hold: true });
  await dragSlider(page, 1);
  await expect(page.getByRole('alert')).toBeHidden();
  await platform.release();
  // The first request was let through after the time limit. The second swipe is still accepted,
  // because it counts as the same try.
  await expect(sheet.getByText('使用済み', { exact: true })).toBeVisible();
  await expect(page.getByRole('alert')).toHaveCount(0);
});

test('a fan who swipes, reloads the page and swipes again is let in', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await openTickets(page, 'i-ticket');
  await platform.next({ operation: 'UseTicket', hold: true });
  await dragSlider(page, 1);
  await expect.poll(() => platform.count('UseTicket')).toBe(1);
  // The reload discards the page that waited for the answer. For the next swipe to be the same
  // try, the page has to remember that try beyond the reload.
  await page.reload();
  const sheet = await openTickets(page, 'i-ticket');
  await expect(sheet.getByRole('slider')).toBeEnabled();
  await platform.release();
  await dragSlider(page, 1);
  await expect(sheet.getByText('使用済み', { exact: true })).toBeVisible();
  await expect(page.getByRole('alert')).toHaveCount(0);
});
