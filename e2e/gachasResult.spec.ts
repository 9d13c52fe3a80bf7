/*
 * Checks the screen that follows a draw: skipping to the cards, drawing again from there, putting
 * on a drawn avatar and learning that the last copy is gone. A helper takes the signed-in fan from
 * a gacha's page to the completed address, where the checks begin. Rewards and stock written to
 * the platform's records beforehand make the outcome predictable.
 */
import type { Page } from '@playwright/test';
import { findAccessibilityIssues } from './accessibility.ts';
import { expect, signIn, test } from './test.ts';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** Cards of an item that lie face up. */
const cards = (page: Page, title: string) => page.locator(`#result-cell div:not([inert]) > button > img[alt="${title}"]`);

async function drawOnce(page: Page, gacha: string, count: 1 | 10) {
  await page.goto(`/gachas/${gacha}`);
  await page.getByRole('button', { name: new RegExp(`^${count}回引く`) }).click();
  await button(page, '引く').click();
  await page.waitForURL(/\/completed\//);
}

test('the cards can be seen at once, and ten more drawn from there', async ({ page, platform }) => {
  // Twenty rewards serve two draws of ten: the first gets one vega and nine moons, hence the nine
  // cards below, and the second gets ten moons.
  await platform.records('Gacha', 'g-either', { nextRewards: ['starlight-vega', ...Array(19).fill('starlight-moon')] });
  await signIn(page, 'rich');
  await drawOnce(page, 'g-either', 10);
  const first = page.url();
  await button(page, 'スキップ').click();
  await expect(page.getByRole('heading', { name: '獲得アイテム' })).toBeFocused();
  await expect(cards(page, '三日月の約束')).toHaveCount(9);
  expect(await findAccessibilityIssues(page, 'meta-viewport')).toEqual([]);

  await button(page, 'もう一度回す').click();
  await button(page, '引く').dblclick();
  // The first result's address fits the completed pattern as well, so only a different address
  // tells that the second draw has arrived.
  await page.waitForURL((url) => url.href !== first);
  await expect(page.getByText('30', { exact: true })).toBeVisible();
  expect(await platform.count('RollGacha')).toBe(2);

  await page.goBack();
  await expect(cards(page, '星詠みのリレル')).toBeVisible();
  await expect(button(page, 'もう一度回す')).toBeEnabled();
});

test('a drawn avatar can be put on at once', async ({ page, platform }) => {
  await platform.records('Gacha', 'g-point', { nextRewards: ['starlight-dawn'] });
  await signIn(page, 'rich');
  await drawOnce(page, 'g-point', 1);
  await button(page, '暁のララバイ').click();
  await page.getByRole('dialog').getByRole('button', { name: 'アバターに設定' }).click();
  await expect(page.getByText('アバターに設定しました')).toBeVisible();
  expect(await platform.count('UpdateCustomProfile')).toBe(1);
});

test('whoever is too late for the last copy is told, and keeps the points', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await drawOnce(page, 'g-few', 1);
  await expect(page.getByText('4 / 100')).toBeVisible();
  await button(page, 'もう一度回す').click();
  await expect(button(page, '引く')).toBeVisible();
  // The stock is emptied while the dialog is open, so the page still lets the fan confirm, and the
  // refusal comes with the server's answer.
  await platform.records('Gacha', 'g-few', { remaining: 0 });
  await button(page, '引く').click();
  await expect(page.getByRole('heading', { name: '購入できませんでした' })).toBeVisible();
  await button(page, '閉じる').last().click();
  await expect(page.getByText('0 / 100')).toBeVisible();
  // 50,000 less 300 for the first draw; the refused one costs nothing.
  await expect(page.getByText('49,700')).toBeVisible();
  await expect(button(page, 'もう一度回す')).toBeDisabled();
  // Thousands come too late for a star's gacha, so each asks for no more than this.
  const operations = (await platform.operations()).map(({ operation }) => operation);
  expect(operations.slice(-2)).toEqual(['RollGacha', 'PurseAndStock']);
});
