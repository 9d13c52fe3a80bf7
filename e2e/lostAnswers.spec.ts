/*
 * Browser tests of what a visitor sees when a request or its answer is lost. Each arms the
 * simulated platform for one named operation just before the click that triggers it, then checks
 * the message shown or the result of trying again.
 */
import { closeNetworkError, expect, signIn, test } from './test.ts';

test.use({ viewport: { width: 360, height: 740 } });

test('tickets whose answers got lost are paid once, also after a reload, and confirming again says so', async ({
  page,
  platform,
}) => {
  await signIn(page, 'rich');
  await page.goto('/wallet/gachaTicket/purchase');
  // Both tries in the loop lose their answer. The third, after the reload, gets through and must
  // report the purchase, while the count stays at 1.
  await platform.next({ operation: 'PurchaseGachaTicketByPoint', drop: 'answer', times: 2 });
  const ticket = page.getByRole('main').getByRole('button', { name: /^チケット \d/ });
  await ticket.first().click();
  const buy = page.getByRole('button', { name: '購入する' });
  for (const _ of ['first', 'second']) {
    await buy.click();
    await closeNetworkError(page);
  }
  await page.reload();
  // The ticket is chosen again, since the reload threw away the state of the page.
  await ticket.first().click();
  await buy.click();
  await expect(page.getByText('購入完了')).toBeVisible();
  expect(await platform.count('PurchaseGachaTicketByPoint')).toBe(1);
});

test('a like that fails in a thread says why, to a guest too', async ({ page, platform }) => {
  // A locator is looked up at each use, so this one also serves after the thread is opened a
  // second time.
  const likeButton = page.getByRole('article').getByRole('button', { name: 'いいね' }).last();
  const openThread = async () => {
    await page.goto('/threads');
    await page.getByRole('article').first().getByRole('link').click();
  };
  await openThread();
  await likeButton.click();
  await expect(page.getByRole('alert')).toContainText('ログインしてください');
  await signIn(page, 'rich');
  await openThread();
  await platform.next({ operation: 'LikeThreadComment', drop: 'request' });
  await likeButton.click();
  await expect(page.getByRole('alert')).toContainText('ネットワークエラー');
});

test('a card whose deletion got no answer is gone after confirming again', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/setting/paymentDetail');
  await page.getByRole('button', { name: '削除' }).click();
  // Armed before OK, whose click sends the deletion. Confirming again then has to succeed although
  // the first answer never came.
  await platform.next({ operation: 'DeletePaymentSource', drop: 'answer' });
  await page.getByRole('button', { name: 'OK' }).click();
  await closeNetworkError(page);
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByText('登録情報を削除しました。')).toBeVisible();
  await expect(page.getByText('支払い方法が登録されていません')).toBeVisible();
});
