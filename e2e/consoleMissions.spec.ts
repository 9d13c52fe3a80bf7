/*
 * Checks how an artist makes, corrects and deletes missions in the console, and what a fan sees of
 * them. The first test follows a single quiz through its whole life, with answers lost on creation
 * and deletion; the second corrects the place and radius of an existing check-in. Both read the
 * inputs that were really sent from the platform's record of operations, because the page alone
 * can't show that untouched fields were sent along.
 */
import type { Page } from '@playwright/test';
import { type Control, closeNetworkError, createImage, expect, signIn, test } from './test.ts';

test.use({ viewport: { width: 360, height: 740 } });

/**
 * Takes the latest update, since a test may save more than once. Without any update the result is
 * undefined, and the match against it fails.
 */
const getLastInputs = async (platform: Control) =>
  (await platform.operations()).findLast(({ operation }) => operation === 'UpdateMission')?.variables.inputs;

const cards = (page: Page) => page.locator('main .MuiCard-root');

/**
 * Expects an open mission form and leaves it with the reward chosen. The closing check looks for
 * the title on the page, so it proves that the choice outlived a search with no results.
 */
async function chooseReward(page: Page, title: string) {
  await page.getByRole('button', { name: '追加する', exact: true }).click();
  const picker = page.getByRole('dialog', { name: 'アイテムを選択' });
  await picker.getByRole('button', { name: title }).click();
  // The next search doesn't find the chosen item, which stays chosen.
  const search = picker.getByRole('searchbox').or(picker.getByPlaceholder('アイテム名を入力して検索'));
  await search.fill('ＡＢＣ no such item');
  await search.press('Enter');
  await expect(picker.getByText('該当のアイテムはありません')).toBeVisible();
  await picker.getByRole('button', { name: '選択したアイテムを追加' }).click();
  await expect(page.getByRole('heading', { name: title })).toBeVisible();
}

test('a quiz is made, solved by a fan, corrected without losing anything, and deleted', async ({
  page,
  browser,
  platform,
  baseURL,
}) => {
  await signIn(page, 'artist');
  await page.goto('/console/missions');
  await page.getByRole('button', { name: '新規作成' }).click();
  await page.getByRole('link', { name: 'クイズ' }).click();
  await page.getByLabel('タイトル').fill('雨の日の色は？');
  await page.getByLabel('ミッション説明').fill('傘の色を思い出してください。');
  await page.getByRole('textbox', { name: '回答' }).fill('violet');
  // The wait has to begin before the click, or the event could pass unheard. It is awaited only
  // afterwards, because the click is what brings it about.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'ファイルを選択' }).click();
  await (await chooser).setFiles(await createImage(page));
  await expect(page.getByAltText('item_image')).toBeVisible();
  await chooseReward(page, 'はじめましての星');

  // The answer is lost, and the next try makes no second mission.
  await platform.next({ operation: 'CreateMission', drop: 'answer' });
  const create = page.getByRole('button', { name: '作成する' });
  // The second click of the pair must send nothing: the count below is taken before the deliberate
  // retry and is still one.
  await create.dblclick();
  await closeNetworkError(page);
  expect(await platform.count('CreateMission')).toBe(1);
  await create.click();
  await expect(page.getByText('ミッションを作成しました')).toBeVisible();
  await expect(page).toHaveURL(/\/console\/missions$/);
  // The locator is resolved anew at each use, so it means whichever card is first at that moment:
  // the new quiz now, and the one behind it once the quiz is deleted.
  const card = cards(page).first();
  await expect(card).toContainText('雨の日の色は？');
  await expect(card).toContainText('開催中');
  await expect(cards(page).filter({ hasText: '雨の日の色は？' })).toHaveCount(1);
  // The link ends in the id and one more segment: /console/missions/abc/edit splits into parts of
  // which the second from the end is abc.
  const id = (await card.getByRole('link').getAttribute('href'))?.split('/').at(-2);

  const fan = await browser.newPage({ baseURL });
  await signIn(fan, 'empty');
  await fan.goto(`/missions/${id}`);
  await fan.getByPlaceholder('答えを50文字以内で入力').fill('violet');
  await fan.getByRole('button', { name: '回答' }).click();
  await expect(fan.getByText('ミッション達成')).toBeVisible();

  await card.getByRole('link').click();
  const title = page.getByLabel('タイトル');
  await expect(title).toHaveValue('雨の日の色は？');
  // Saving an unchanged form just returns to the list, and the count of zero shows that no update
  // was sent.
  await page.getByRole('button', { name: '更新する' }).click();
  await expect(page).toHaveURL(/\/console\/missions$/);
  expect(await platform.count('UpdateMission')).toBe(0);
  await card.getByRole('link').click();
  await title.fill('晴れの日の色は？');
  await page.getByRole('button', { name: '更新する' }).click();
  await expect(card).toContainText('晴れの日の色は？');
  // The next message waits until this one has been closed by a tap.
  await expect(page.getByText('ミッションの変更を保存しました')).toBeVisible();
  // Only the title was changed, yet the answer and the reward must be part of the update too. The
  // match ignores further fields.
  expect(await getLastInputs(platform)).toMatchObject({ content: { answer: 'violet' }, reward: { item: { id: 's-free' } } });

  // The answer is lost, so the dialog stays open.
  await platform.next({ operation: 'deleteMission', drop: 'answer' });
  await card.getByRole('button', { name: '削除' }).click();
  const remove = page.getByRole('dialog').getByRole('button', { name: '削除する' });
  await remove.dblclick();
  await closeNetworkError(page);
  await remove.click();
  await expect(page.getByText('ミッションを削除しました')).toBeVisible();
  // The first card is now a different mission, which shows that the quiz has left the list.
  await expect(card).toContainText('いちばん好きな色');
  // Having solved the mission doesn't keep it open to the fan.
  await fan.goto(`/missions/${id}`);
  await expect(fan.getByText('404')).toBeVisible();
  await fan.close();
});

test('a check-in is pinned by search and by a tap on the map, and counts there only', async ({ page, context, platform }) => {
  // Permission and position belong to the context and are set before the page can ask for them.
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: 35.66, longitude: 139.7 });
  await signIn(page, 'artist');

  // 200 metres are shown exactly, and stay unchanged while nobody types.
  await page.goto('/console/missions/mission-checkin-quiz/edit');
  const radius = page.getByRole('textbox', { name: '半径' });
  await expect(radius).toHaveValue('0.2km');
  await page.getByRole('button', { name: 'MAPで指定する' }).click();
  const picker = page.getByRole('dialog', { name: 'ピンを立てる位置' });
  await expect(picker.getByRole('status')).toContainText('Minato / Shiba');
  // The search needs the script that the map loads.
  await expect(picker.locator('.map-marker')).toBeVisible();
  await picker.getByRole('button', { name: '検索' }).click();
  const search = picker.getByPlaceholder('検索');
  await search.fill('みなと');
  await search.press('Enter');
  await picker.getByRole('button', { name: /旧みなと駅/ }).click();
  // The map service has no details of this place, so the old pin stays.
  await expect(picker.getByRole('button', { name: '指定する' })).toBeDisabled();
  await picker.getByRole('button', { name: '検索' }).click();
  await search.fill('渋谷');
  await search.press('Enter');
  await picker.getByRole('button', { name: /渋谷駅/ }).click();
  await picker.getByRole('button', { name: '指定する' }).click();
  await expect(page.getByText('東京都渋谷区道玄坂1丁目')).toBeVisible();
  await page.getByRole('button', { name: '更新する' }).click();
  await expect(page).toHaveURL(/\/console\/missions$/);
  // The radius was shown as 0.2km and never typed, so it has to come back as exactly 200 metres,
  // although the pin has moved.
  expect(await getLastInputs(platform)).toMatchObject({ gpsData: { latitude: 35.658034, longitude: 139.701636, radius: 200 } });

  // Somebody else has corrected the mission; what was changed here meanwhile stays.
  await platform.records('Mission', 'mission-checkin-quiz', { description: 'ポスターは入口の左です。' });
  // The hold must be in place before the form is opened, so that the image is removed while the
  // newer answer is still on its way. The index counts from zero: this is the fifth edit link.
  await platform.next({ operation: 'ConsoleMissionEdit', hold: true });
  await page.getByRole('link', { name: '編集' }).nth(4).click();
  await page.locator('form').getByRole('button', { name: '削除' }).click();
  await platform.release();
  await expect(page.getByLabel('ミッション説明')).toHaveValue('ポスターは入口の左です。');
  await expect(page.getByRole('button', { name: 'ファイルを選択' })).toBeVisible();
  // The first key replaces the old value. The number is padded to three characters with wide
  // spaces: 3 gets two of them, 30 gets one, and 0.2 needs none.
  await radius.pressSequentially('3');
  await expect(radius).toHaveValue('3\u2000\u2000km');
  await radius.pressSequentially('0');
  await expect(radius).toHaveValue('30\u2000km');
  await page.getByRole('button', { name: 'MAPで指定する' }).click();
  // The box is measured in the viewport's coordinates, the same that the mouse takes, so the
  // offsets can be added directly.
  const pin = await picker.locator('.map-marker').boundingBox();
  // The tip of the pin stands on the station.
  await page.mouse.click((pin?.x ?? 0) + 14, (pin?.y ?? 0) + 28);
  await expect(picker.getByRole('status')).toContainText('渋谷駅');
});
