import type { Locator, Page } from '@playwright/test';
import { createImage, expect, signIn, test } from './test.ts';

test.use({ viewport: { width: 360, height: 740 } });

const card = (page: Page, name: string) => page.getByRole('group', { name, exact: true });

const fileButton = (page: Page, name: string) => card(page, name).getByRole('button', { name: 'ファイルを選択' }).first();

async function chooseFile(page: Page, button: Locator, file: string | Awaited<ReturnType<typeof createImage>>) {
  const chooser = page.waitForEvent('filechooser');
  await button.click();
  await (await chooser).setFiles(file);
}

test('an artist enters a contest with six photos and a film, once there is a profile photo', async ({ page, platform }) => {
  const requests: string[] = [];
  page.on('request', (request) => {
    if (request.url().includes('/image-service/')) requests.push(Object.keys(request.headers()).join());
  });
  await signIn(page, 'artist');
  await platform.records('Artist', 'artist-1', { avatar: null });
  await page.goto('/console/campaigns');
  await page.getByRole('link', { name: /冬のカードコンテスト/ }).click();
  const enter = page.getByRole('button', { name: '登録してエントリーする' });
  await expect(page.getByRole('heading', { name: 'エントリー条件' })).toBeVisible();
  await expect(enter).toHaveCount(0);
  expect(requests).toEqual([]);
  await page.getByRole('link', { name: 'プロフィール写真を登録する' }).click();
  const photo = await createImage(page);
  await chooseFile(page, page.getByRole('button', { name: '画像を変更する' }), photo);
  await page.getByRole('button', { name: '登録する', exact: true }).click();
  await expect(page.getByText('プロフィールを登録しました')).toBeVisible();

  // Neither the banner nor the three backs can be generated at first.
  await platform.next({ operation: 'generateImage', status: 503, times: 4 });
  await page.getByRole('button', { name: '戻る' }).click();
  await enter.click();
  await expect(page.getByText('サムネイルを追加してください')).toHaveCount(6);
  await expect(card(page, 'スーパーレア_1')).toBeInViewport();
  // This message follows the earlier one only after a moment, and would otherwise cover the next button.
  await expect(page.getByText('エラーが発生しました。')).toBeVisible();
  for (const name of ['スーパーレア_1', 'レア_1', 'ノーマル_1', 'ノーマル_2', 'ノーマル_3', 'ノーマル_4']) {
    await chooseFile(page, fileButton(page, name), photo);
    await expect(card(page, name).getByRole('button', { name: '画像を変更する' })).toBeVisible();
  }
  await chooseFile(page, fileButton(page, 'レア_1'), 'packages/platform/files/media/film.mp4');
  await expect(card(page, 'レア_1').getByText('film.mp4')).toBeVisible();

  await enter.click();
  const dialog = page.getByRole('dialog', { name: 'エントリーします' });
  // The answer is lost; the entry has arrived.
  await platform.next({ operation: 'EntryCampaign', drop: 'answer' });
  await dialog.getByRole('button', { name: 'エントリーする' }).dblclick();
  await expect(page.getByText('キャンペーンに参加しました')).toBeVisible();
  // The address changes before the page does, and the contest's own page has the same heading.
  await expect(page.getByRole('heading', { name: 'コンテスト一覧' })).toBeVisible();
  const row = page.getByRole('heading', { name: '冬のカードコンテスト' }).locator('../..');
  await expect(row).toContainText('エントリー済');
  expect(await platform.count('EntryCampaign')).toBe(1);
  // Six fronts, the banner, and each of the backs twice; no request has an API key.
  expect(requests).toHaveLength(13);
  expect(requests.join()).not.toContain('x-api-key');
});
