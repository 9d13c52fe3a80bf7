import { simulatePhone } from './phone.ts';
import { expect, signIn, test } from './test.ts';

test.use({ viewport: { width: 360, height: 740 } });

test("Back closes an artist's picker and leaves the form below it as it was", async ({ page }) => {
  await signIn(page, 'artist');
  await page.goto('/console/missions');
  await page.getByRole('button', { name: '新規作成' }).click();
  await page.getByRole('link', { name: 'クイズ' }).click();
  const title = page.getByLabel('タイトル');
  await title.fill('雨の日の色は？');
  const add = page.getByRole('button', { name: '追加する', exact: true });
  const picker = page.getByRole('dialog', { name: 'アイテムを選択' });
  await add.click();
  await expect(picker).toBeVisible();
  await page.goBack();
  await expect(picker).toBeHidden();
  await expect(title).toHaveValue('雨の日の色は？');

  await add.click();
  await picker.getByRole('button', { name: 'はじめましての星' }).click();
  await picker.getByRole('button', { name: '選択したアイテムを追加' }).click();
  await expect(picker).toBeHidden();
  await page.goForward();
  await expect(title).toHaveValue('雨の日の色は？');
  await expect(picker).toBeHidden();

  // Opened when the page is loaded anew, a dialog is gone, and so is its step in the history.
  await page.getByRole('heading', { name: 'はじめましての星' }).waitFor();
  await page.goBack();
  await expect(page).toHaveURL(/\/console\/missions$/);
  await page.goForward();
  await add.click();
  await expect(picker).toBeVisible();
  await page.reload();
  await expect(title).toHaveValue('');
  await page.goBack();
  await expect(page).toHaveURL(/\/console\/missions$/);
});

test("a phone's back button closes the preview of a fan's thread, and leads from its form to the threads", async ({ page }) => {
  const phone = await simulatePhone(page, 'android');
  await signIn(page, 'rich');
  await page.goto('/threads');
  await page.getByRole('link', { name: '投稿' }).click();
  await page.getByRole('button', { name: 'OK' }).click();
  const title = page.getByPlaceholder('タイトルを入力');
  await title.fill('雨の日の一曲');
  await page.locator('textarea[name=description]').fill('窓辺で聴く歌は？');
  await page.getByRole('button', { name: 'プレビュー' }).click();
  const preview = page.getByRole('dialog', { name: 'プレビュー' });
  await expect(preview).toContainText('雨の日の一曲');
  await phone.emit('App.backButton', { canGoBack: true });
  await expect(preview).toBeHidden();
  await expect(title).toHaveValue('雨の日の一曲');
  await phone.emit('App.backButton', { canGoBack: true });
  await expect(page).toHaveURL(/\/threads$/);
});
