/*
 * Plays through missions on a narrow screen: a quiz whose tickets are spent on a gacha, a check-in
 * by location, and comments by a fan and by a guest. Answers are lost on purpose with
 * platform.next, after which the tests repeat the action and check that it counted once. The steps
 * of a test build on each other, as the ticket count, the browser history and the simulated
 * position carry over from one to the next.
 */
import type { Page } from '@playwright/test';
import { closeNetworkError, expect, signIn, test } from './test.ts';

test.use({ viewport: { width: 360, height: 740 } });

const card = (page: Page) => page.getByRole('link', { name: /いちばん好きな色/ });

test('a fan answers a quiz, draws with the tickets just won, and finds the mission done', async ({ page, platform }) => {
  await signIn(page, 'edge');
  await page.goto('/gachas/g-ticket');
  // The starting number matters: one ticket plus the three of the quiz gives the 4 expected later.
  // A reward paid twice would show 7.
  await expect(page.getByRole('banner').getByText('1', { exact: true })).toBeVisible();
  await page.goto('/missions');
  await card(page).click();
  const field = page.getByPlaceholder('答えを50文字以内で入力');
  await field.fill('red');
  await field.press('Enter');
  await page.getByRole('dialog', { name: '不正解' }).getByRole('button', { name: '閉じる' }).click();

  // The answer gets lost, and another try brings no second reward.
  await platform.next({ operation: 'AnswerQuizMission', hold: true, drop: 'answer' });
  await field.fill('blue');
  // The request is still held when the second click comes, so both clicks fall on an unanswered
  // quiz.
  await page.getByRole('button', { name: '回答' }).dblclick();
  await platform.release();
  await closeNetworkError(page);
  await page.getByRole('button', { name: '回答' }).click();
  await expect(page.getByText('ガチャチケットを獲得しました')).toBeVisible();
  // The wrong answer, the double click and the last click were three submissions, but they led to
  // two requests.
  expect(await platform.count('AnswerQuizMission')).toBe(2);

  await page.getByRole('link', { name: 'ガチャを回す' }).click();
  await platform.next({ operation: 'GachaDetail', hold: true });
  await page.getByRole('link', { name: /チケット限定ガチャ/ }).click();
  // The new number of tickets is there before the gacha's own request is answered.
  await expect(page.getByRole('banner').getByText('4', { exact: true })).toBeVisible();
  await platform.release();
  await page.getByRole('button', { name: /^1回引く/ }).click();
  await page.getByRole('button', { name: '引く', exact: true }).click();
  await page.waitForURL(/\/completed\//);

  // The pages come in the reverse order of the visit. The end of each pattern matters: /completed
  // is the mission's page, while the one after the draw has a further segment and must not come up
  // again.
  for (const path of [/\/gachas\/g-ticket$/, /\/gachas$/, /\/completed$/, /\/missions\/mission-quiz$/]) {
    await page.goBack();
    await expect(page).toHaveURL(path);
  }
  await expect(page.getByText('CLEAR')).toBeVisible();
  await expect(page.getByRole('button', { name: '回答' })).toBeDisabled();
  await page.goBack();
  await expect(page.locator('main').getByText('CLEAR')).toBeVisible();
});

test('a check-in follows the fan, and a comment reaches the one whom it answers', async ({ page, context, platform }) => {
  // 35.6586, 139.7454 is the centre of the area; a thousandth of a degree north is 111 metres.
  const moveTo = (north: number, accuracy = 0) =>
    context.setGeolocation({ latitude: 35.6586 + north, longitude: 139.7454, accuracy });
  await signIn(page, 'rich');
  const acquire = page.getByRole('button', { name: '報酬を獲得する' });
  await page.goto('/missions/mission-checkin');
  await expect(page.getByText('位置情報がオンの時のみ')).toBeVisible();
  await expect(acquire).toBeDisabled();

  // Permission is given only after the page has been seen without it; the reload then lets the
  // page start over with it.
  await context.grantPermissions(['geolocation']);
  // 0.002 degrees are 222 metres, which is outside the area. With an accuracy of 450 metres the
  // fan could be anywhere in it or out of it, so the page asks for a better position.
  await moveTo(0.002, 450);
  await page.reload();
  await expect(page.getByRole('status').filter({ hasText: '正確な位置情報が必要です' })).toBeVisible();
  // Now the area isn't wholly within the circle in which the fan may be.
  await moveTo(0.002, 400);
  await expect(page.getByRole('status').filter({ hasText: '特定エリアにいません' })).toBeVisible();
  await expect(acquire).toBeDisabled();
  // 0.0017 degrees are about 189 metres, now inside the area and without any inaccuracy. There is
  // no reload, so the page has to follow the position by itself.
  await moveTo(0.0017);
  await expect(acquire).toBeEnabled();
  await acquire.click();
  await expect(page.getByText('ミッション達成')).toBeVisible();

  await page.goto('/missions/mission-quiz');
  const comment = page.getByRole('article', { name: 'つむぎ' }).first();
  await comment.getByRole('button', { name: 'コメント' }).first().click();
  const composer = page.getByRole('form', { name: 'コメントを送る' });
  await expect(composer).toContainText('つむぎ');
  // The composer was closed, and has the focus all the same.
  await page.keyboard.type('私もそう思います');
  await platform.next({ operation: 'CreateMissionComment', drop: 'answer' });
  await composer.getByRole('button', { name: '送信' }).click();
  await closeNetworkError(page);
  await composer.getByRole('button', { name: '送信' }).click();
  // The locator must match a single element, so a comment stored twice by the second attempt would
  // fail here.
  await expect(comment.getByText('私もそう思います')).toBeVisible();
  await expect(composer).not.toContainText('つむぎ');
  await expect(composer.getByRole('textbox')).toHaveValue('');
  await expect(page.getByRole('alert')).toHaveCount(0);
});

test('a guest who logs in for a comment gets its words back, and writes the next one in an empty field', async ({ page }) => {
  const composer = page.getByRole('form', { name: 'コメントを送る' });
  await page.goto('/missions/mission-quiz');
  await page.getByRole('button', { name: 'コメントを送る' }).click();
  await composer.getByRole('textbox').fill('答えは星ですか？');
  await composer.getByRole('button', { name: '送信' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'ログイン' }).click();
  await page.getByLabel('メールアドレス').fill('rich@example.com');
  await page.getByLabel('パスワード', { exact: true }).fill('demo-password-1');
  await page.getByRole('button', { name: 'ログイン', exact: true }).click();
  // The words outlast the login but aren't sent by it; the fan has to press the button again.
  await expect(composer.getByRole('textbox')).toHaveValue('答えは星ですか？');
  await composer.getByRole('button', { name: '送信' }).click();
  await expect(page.getByRole('article').filter({ hasText: '答えは星ですか？' })).toBeVisible();
  await expect(composer.getByRole('textbox')).toHaveValue('');
});
