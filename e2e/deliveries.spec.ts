/*
 * These tests drive the page on which fans ask for their goods to be delivered, together with the
 * form for the address. The helpers at the top find a product's card and the two buttons that lead
 * from it to a request. Behind the page's back, `platform` holds, fails or loses answers, moves
 * its clock and changes records, and afterwards counts how many requests were made.
 */
import type { Page } from '@playwright/test';
import { closeNetworkError, expect, signIn, test } from './test.ts';

const minute = 60_000;

const card = (page: Page, title: string) => page.locator('.MuiCard-root', { hasText: title });
/**
 * The same button stands on several cards, so it is looked up within the card of its title.
 */
const applyButton = (page: Page, title: string) => card(page, title).getByRole('button', { name: '商品を申請する' });
const confirmButton = (page: Page) => page.getByRole('button', { name: '確認の上同意し、申請する' });

test('a fan registers an address, asks for the goods once, and sees them on their way there', async ({ page, platform }) => {
  await signIn(page, 'edge');
  await page.goto('/manage/deliveries');
  await applyButton(page, 'マフラータオル').click();
  await page.getByRole('link', { name: '住所を登録する' }).click();
  await page.getByText('登録済みの配送先住所がありません。').waitFor();

  const address = {
    電話番号: '09012345678',
    氏名: '風間はると',
    郵便番号: '1234567',
    都道府県: '東京都',
    市区町村: '星見市',
    番地: '7-8',
  };
  for (const [field, text] of Object.entries(address)) await page.getByLabel(field, { exact: true }).fill(text);
  // The last part of `path` names the field at fault, and the message has to turn up as the
  // description of that very field.
  const details = [{ path: ['address', 'city'], type: 'any.invalid', message: 'この町にはお届けできません。' }];
  await platform.next({ operation: 'updateUserDeliveryInfo', error: { details } });
  const save = page.getByRole('button', { name: '登録', exact: true });
  await save.click();
  await expect(page.getByLabel('市区町村')).toHaveAccessibleDescription('この町にはお届けできません。');
  // The planted error was for one request only, so the same values are accepted the second time.
  await save.click();
  await expect(page.getByText('配送先を登録しました。')).toBeVisible();
  await expect(page.getByText('〒123-4567\n東京都 星見市7-8')).toBeVisible();

  await page.goBack();
  await applyButton(page, 'マフラータオル').click();
  await platform.next({ operation: 'ApplyMerchItemDelivery', hold: true });
  // While the answer is held, neither the second click may send another request nor Escape close
  // the dialog. The count of 1 further down depends on this double click.
  await confirmButton(page).dblclick();
  await page.keyboard.press('Escape');
  await expect(confirmButton(page)).toBeVisible();
  await platform.release();
  await expect(page.getByText('商品を申請しました。')).toBeVisible();
  await expect(page.getByText('アイテムはありません')).toBeVisible();
  expect(await platform.count('ApplyMerchItemDelivery')).toBe(1);

  await page.getByRole('link', { name: '変更する' }).click();
  await expect(page.getByLabel('電話番号')).toHaveValue('09012345678');
  // Another device has changed the name meanwhile.
  await platform.records('DeliveryContact', 'user-edge', { fullName: '星川はると' });
  await page.getByLabel('番地').fill('100');
  await save.click();
  // Only the house number was typed. The name from the other device survives the save, so an
  // untouched field doesn't return to the value that the form had loaded.
  await expect(page.getByLabel('氏名')).toHaveValue('星川はると');
  await expect(page.getByText('東京都 星見市100')).toBeVisible();
  await platform.records('DeliveryItem', 'd-edge', { status: 'shipped' });
  await page.goBack();
  await expect(page.getByText('東京都 星見市100')).toBeVisible();
  await page.getByRole('tab', { name: '申請済み' }).click();
  // The request keeps the address it was made with: 7-8, although the contact says 100 by now.
  await expect(card(page, 'マフラータオル')).toContainText('東京都 星見市7-8');
  await expect(card(page, 'マフラータオル').locator('[aria-current=step]')).toHaveText('発送済み');
});

test('nobody can ask for goods after their deadline, whichever clock knows of it first', async ({ page, platform }) => {
  await signIn(page, 'other');
  await page.goto('/manage/deliveries');
  await expect(applyButton(page, 'トートバッグ')).toBeDisabled();

  // Only the platform's clock moves. The browser still believes that there is time, so the button
  // is enabled and the refusal has to come from the platform.
  await platform.clock({ advanceMs: 4 * minute });
  await applyButton(page, 'ペンライト').click();
  await confirmButton(page).click();
  await expect(page.getByText('この商品の申請期限は過ぎています。')).toBeVisible();
  await expect(confirmButton(page)).toBeHidden();
  await expect(card(page, 'ペンライト')).toBeVisible();

  // Now the browser's clock follows. Going to the other tab and back shows the list anew, with the
  // button disabled for the goods whose deadline lies within those 4 minutes and enabled for the
  // towel.
  await page.clock.setFixedTime(Date.now() + 4 * minute);
  await page.getByRole('tab', { name: '申請済み' }).click();
  await page.getByRole('tab', { name: '未申請' }).click();
  await expect(applyButton(page, 'ペンライト')).toBeDisabled();
  await expect(applyButton(page, 'マフラータオル')).toBeEnabled();
});

test('a request for goods whose answer got lost is made once, and confirming again says so', async ({ page, platform }) => {
  await signIn(page, 'other');
  await page.goto('/manage/deliveries');
  await platform.next({ operation: 'ApplyMerchItemDelivery', drop: 'answer' });
  await applyButton(page, 'マフラータオル').click();
  await confirmButton(page).click();
  await closeNetworkError(page);
  // The first request did arrive. Confirming again has to end in the message of success, and the
  // count stays at 1.
  await confirmButton(page).click();
  await expect(page.getByText('商品を申請しました。')).toBeVisible();
  await expect(card(page, 'マフラータオル')).toBeHidden();
  expect(await platform.count('ApplyMerchItemDelivery')).toBe(1);
});

test('a list that could not be loaded says so, and one of many pages grows', async ({ page, platform }) => {
  // Makes the serial numbers 101 to 145, where `obtainedAt` grows with the number. The list starts
  // with the newest, so #145 is there at once and #101 only at its far end.
  for (let index = 1; index <= 45; index += 1) {
    const copy = { itemId: 'm-stand', serialNumber: 100 + index, ownerId: 'user-empty', obtainedAt: index };
    await platform.records('ItemSerial', `many-${index}`, copy);
  }
  await signIn(page, 'empty');
  await platform.next({ operation: 'DeliveryManagement', times: 2, status: 500 });
  await page.goto('/manage/deliveries');
  await page.getByRole('button', { name: 'もう一度読み込む' }).click();
  await expect(page.getByText('#145')).toBeVisible();
  // Scrolling once may only bring the next part of the list. The short timeout of 200 ms makes
  // `toPass` scroll again soon instead of waiting for a row that isn't loaded yet.
  await expect(async () => {
    await page.mouse.wheel(0, 5000);
    await expect(page.getByText('#101')).toBeVisible({ timeout: 200 });
  }).toPass();

  // The other tab has a list of its own.
  await page.getByRole('tab', { name: '申請済み' }).click();
  await expect(page.getByText('アイテムはありません')).toBeVisible();
});

test('what was typed before the registered address came stays', async ({ page, platform }) => {
  await signIn(page, 'other');
  await platform.next({ operation: 'userDeliveryInfo', hold: true });
  await page.goto('/setting/deliveryInfo');
  await page.getByLabel('番地').fill('99-9');
  await platform.release();
  // The city shows that the held answer has arrived; only then does the check of the typed house
  // number mean anything.
  await expect(page.getByLabel('市区町村')).toHaveValue('月見市かがやき台');
  await expect(page.getByLabel('番地')).toHaveValue('99-9');
});
