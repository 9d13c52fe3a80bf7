/*
 * Draws from gachas in a browser and checks both what the fan sees and how many RollGacha requests
 * the platform counted. The drawing tests open a gacha, press a draw button and then the dialog's
 * own button, while the platform or a route handler may delay or lose the answer. Where a balance
 * is read afterwards, it shows that the draw was paid once. The swipe test only moves between
 * gachas and needs no sign-in.
 */
import type { Page } from '@playwright/test';
import { expect, signIn, test } from './test.ts';

const draw = (page: Page, count: number) => page.getByRole('button', { name: new RegExp(`^${count}回引く`) });
/**
 * Names match as substrings by default, so without exact this would also find the buttons for one
 * and ten draws.
 */
const confirm = (page: Page) => page.getByRole('button', { name: '引く', exact: true });

test('ten draws cost ten tickets, however often the fan taps, and lead through the film to ten cards', async ({
  page,
  platform,
}) => {
  await signIn(page, 'rich');
  await page.goto('/gachas/latest');
  await draw(page, 10).click();
  await expect(page.getByText('ガチャチケットを10枚消費し')).toBeVisible();
  // The delay keeps the request open while the second tap and Escape arrive; neither may send
  // another draw or keep the result away.
  await platform.next({ operation: 'RollGacha', delayMs: 500 });
  await confirm(page).dblclick();
  await page.keyboard.press('Escape');
  await page.waitForURL(/\/gachas\/g-either\/completed\//);
  await expect(page.getByText('獲得アイテム')).toBeVisible();
  expect(await platform.count('RollGacha')).toBe(1);

  await page.goBack();
  await expect(page.getByText('スターライトガチャ', { exact: true }).first()).toBeVisible();
  await expect(page.getByText('40', { exact: true })).toBeVisible();
});

test('a draw whose answer is lost is not sent again, and the balance tells what it took', async ({ page, context, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/gachas/g-point');
  await page.route('**/*', async (route) => {
    if (!route.request().postData()?.includes('"RollGacha"')) return route.fallback();
    // The request reaches the server first, so the draw is really paid. The browser goes offline
    // before the abort, so the page can't ask for the new balance until the network returns.
    await route.fetch();
    await context.setOffline(true);
    await route.abort('connectionreset');
  });
  await draw(page, 10).click();
  await confirm(page).click();
  await expect(page.getByRole('alert').first()).toBeVisible();
  await expect(confirm(page)).toBeHidden();
  await expect(draw(page, 1)).toBeDisabled();
  await context.setOffline(false);
  // Ten draws at 300 points turn 50,000 into 47,000.
  await expect(page.getByText('47,000', { exact: true })).toBeVisible();
  await expect(draw(page, 1)).toBeEnabled();
  await expect(page).toHaveURL(/\/gachas\/g-point$/);
  expect(await platform.count('RollGacha')).toBe(1);
});

test('an endless picture and a missing one both end in the result', async ({ page }) => {
  await signIn(page, 'rich');
  for (const gacha of ['g-loop', 'g-broken']) {
    await page.goto(`/gachas/${gacha}`);
    await draw(page, 1).click();
    await confirm(page).click();
    await page.waitForURL(/\/completed\//);
  }
});

test('a swipe brings the next gacha without another step back', async ({ page }) => {
  await page.goto('/gachas');
  await page.getByRole('link', { name: /スターライトガチャ/ }).click();
  await expect(draw(page, 1)).toBeVisible();
  await page.mouse.move(300, 200);
  await page.mouse.down();
  await page.mouse.move(60, 200, { steps: 6 });
  await page.mouse.up();
  await expect(page).toHaveURL(/\/gachas\/g-ticket$/);
  await expect(page.getByRole('heading', { name: 'チケット限定ガチャ' })).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(/\/gachas$/);
});
