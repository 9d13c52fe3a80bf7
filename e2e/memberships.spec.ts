/*
 * Drives the membership pages in a browser against a local platform whose clock, records and next
 * answers the tests control. A test usually signs in as a prepared user, opens a page, presses the
 * button on a card and answers the dialog, then checks the messages, the cards and the number of
 * requests sent. An answer to be held, dropped or failed has to be ordered with platform.next
 * before the click that sends its request; platform.release lets held ones through. The tests on a
 * phone call simulatePhone before they open a page, and some of them read the recorded store
 * purchases from it.
 */
import type { Page } from '@playwright/test';
import { simulatePhone } from './phone.ts';
import { expect, signIn, test, waitForAnswer } from './test.ts';

/**
 * On the pages under /manage the same helper takes an artist's name, since the regions there are
 * named after artists instead of plans.
 */
const card = (page: Page, plan: string) => page.getByRole('region', { name: plan });
/**
 * The locator is looked up anew at each use, so it means whichever dialog is open at that moment.
 * Two open dialogs would make an action on it fail.
 */
const dialog = (page: Page) => page.getByRole('dialog');

/** Expects the status and the button of each plan, from the cheapest to the dearest. */
async function expectPlans(page: Page, ...states: [chip: string, button: string | null][]) {
  // States are matched to plans by position: index 1 takes the second pair for スタンダードプラン. Callers
  // have to give three pairs, because a missing one throws when it is taken apart, and a fourth
  // would go unnoticed.
  for (const [index, plan] of ['ライトプラン', 'スタンダードプラン', 'プレミアムプラン'].entries()) {
    const [chip, button] = states[index];
    // An exact match keeps a longer text that merely contains the chip's words from passing for
    // the chip.
    await expect(card(page, plan).getByText(chip, { exact: true })).toBeVisible();
    // With null the card must have no button at all. Otherwise it must have a single one whose
    // whole text is the given one.
    if (button) await expect(card(page, plan).getByRole('button')).toHaveText(button);
    else await expect(card(page, plan).getByRole('button')).toHaveCount(0);
  }
}

/**
 * Works only while the card shows a single button. It returns right after the second click, so
 * callers have to wait for the outcome themselves.
 */
async function confirm(page: Page, plan: string, answer: string) {
  await card(page, plan).getByRole('button').click();
  await dialog(page).getByRole('button', { name: answer }).click();
}

test('a fan joins, moves up at the price shown, plans to move down, thinks better of it, and stops', async ({
  page,
  platform,
}) => {
  await signIn(page, 'edge');
  await page.goto('/membership');
  await expectPlans(
    page,
    ['未入会', 'このプランに加入する'],
    ['未入会', 'このプランに加入する'],
    ['未入会', 'このプランに加入する'],
  );

  await card(page, 'ライトプラン').getByRole('button').click();
  await expect(dialog(page)).toContainText('月額料金¥500でメンバーに加入します。');
  await expect(dialog(page)).toContainText('毎月自動的に更新されます。');
  // The answer is held back so that the second click of the double click arrives while the first
  // request is still open. The count of 1 below then shows that it sent nothing.
  await platform.next({ operation: 'startSubscription', hold: true });
  await dialog(page).getByRole('button', { name: 'メンバーになる' }).dblclick();
  await platform.release();
  await expect(page.getByText('メンバーシップ登録が完了しました。')).toBeVisible();
  expect(await platform.count('startSubscription')).toBe(1);
  await expectPlans(page, ['入会中', '更新を停止する'], ['未入会', 'アップグレードする'], ['未入会', 'アップグレードする']);

  // Ten days of the paid month pass, so the upgrade below is priced for a month that has partly
  // been used.
  await platform.clock({ advanceMs: 10 * 86_400_000 });
  // The price comes late, and the fan has asked for something else by then.
  await platform.next({ operation: 'PreviewSubscriptionUpdate', hold: true });
  await card(page, 'プレミアムプラン').getByRole('button').click();
  // A click returns before its request has reached the platform. Without this wait the next click
  // could come before the price has even been asked for.
  await expect.poll(() => platform.count('PreviewSubscriptionUpdate')).toBe(1);
  await card(page, 'ライトプラン').getByRole('button').click();
  // Listening starts before the release and is awaited after it. The other way round, the answer
  // could pass before anyone listens.
  const price = waitForAnswer(page, 'PreviewSubscriptionUpdate');
  await platform.release();
  // Only once the late price has reached the page does the next check mean something; before that,
  // the dialog couldn't have been replaced anyway.
  await price;
  await expect(dialog(page)).toContainText('プランの更新を停止します。');
  // Closing the dialog stops nothing: ライトプラン stays joined, and the dearer plans can still be
  // chosen as upgrades.
  await dialog(page).getByRole('button', { name: '閉じる' }).click();
  await expect(dialog(page)).toHaveCount(0);

  // If two dearer plans are tapped, the dialog is about the last one.
  await platform.next({ operation: 'PreviewSubscriptionUpdate', hold: true });
  await card(page, 'スタンダードプラン').getByRole('button').click();
  await card(page, 'プレミアムプラン').getByRole('button').click();
  await platform.release();
  // The pattern takes any amount from ¥2800 to ¥3099, so the test doesn't hang on one exact sum;
  // ¥2799 or ¥3100 would fail.
  await expect(dialog(page)).toContainText(/差額の¥(2[89]|30)\d\dを支払い/);
  await dialog(page).getByRole('button', { name: 'アップグレードする' }).click();
  await expect(page.getByText('プランをアップグレードしました。')).toBeVisible();
  // An upgrade takes effect at once: the old plan is no longer joined, and both cheaper plans now
  // offer a downgrade.
  await expectPlans(page, ['未入会', 'ダウングレードする'], ['未入会', 'ダウングレードする'], ['入会中', '更新を停止する']);

  await confirm(page, 'スタンダードプラン', 'ダウングレードする');
  await expect(page.getByText('プランをダウングレードしました。')).toBeVisible();
  // A downgrade is only planned, so the dearer plan stays joined. Meanwhile the planned plan alone
  // has a button, and the sole choice is to cancel the change.
  await expectPlans(page, ['未入会', null], ['入会予定', 'ダウングレードのキャンセル'], ['入会中', null]);
  await confirm(page, 'スタンダードプラン', 'キャンセルする');
  await expect(page.getByText('プラン変更をキャンセルしました。')).toBeVisible();
  // These are the same states as right after the upgrade, so the cancelled plan has left no trace.
  await expectPlans(page, ['未入会', 'ダウングレードする'], ['未入会', 'ダウングレードする'], ['入会中', '更新を停止する']);

  await confirm(page, 'プレミアムプラン', '更新を停止する');
  await expect(page.getByText('メンバーシップの更新をキャンセルしました。')).toBeVisible();
  // Stopping ends the renewal, not the membership: the plan is still shown as joined, but no card
  // offers a change any more.
  await expectPlans(page, ['未入会', null], ['未入会', null], ['入会中', null]);
  await expect(card(page, 'プレミアムプラン')).toContainText('まで利用できます。');

  // Without the module only members see this entry.
  await page.goto('/manage');
  await page.getByRole('link', { name: 'メンバーシップ管理' }).click();
  await expect(card(page, 'Lirel')).toContainText('プレミアムプラン');
  await expect(card(page, 'Lirel')).toContainText('まで利用できます。');
});

test('a fan stops one of several memberships from their list', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/manage/membership');
  await expect(card(page, 'Minamo')).toContainText(/2ヶ月継続中.+まで利用できます。/);
  await expect(card(page, 'Lirel')).toContainText(/5ヶ月継続中.+に自動更新/);
  // A click needs exactly one match. Minamo's membership no longer renews, so the button left is
  // the one for Lirel, as the dialog confirms.
  const stop = page.getByRole('button', { name: '更新をキャンセルする' });

  // After this failure the dialog stays open, which is why the same button can be pressed again
  // below without opening it anew.
  await platform.next({ operation: 'stopSubscription', status: 500 });
  await stop.click();
  await expect(dialog(page)).toContainText('Lirel');
  await dialog(page).getByRole('button', { name: '解約する' }).click();
  await expect(page.getByText('エラーが発生しました。')).toBeVisible();
  // It is done, though the list can't be refetched.
  await platform.next({ operation: 'memberships', status: 500, times: 2 });
  await dialog(page).getByRole('button', { name: '解約する' }).click();
  await expect(page.getByText('サブスクリプションを解約しました。')).toBeVisible();
  // As the refetch fails, the card can't owe its new text to a fresh list; it has to change on the
  // strength of the successful stop alone.
  await expect(card(page, 'Lirel')).toContainText('まで利用できます。');
  await expect(stop).toBeHidden();
});

test('whoever can’t pay yet is led to where they can', async ({ page, platform }) => {
  await page.goto('/membership');
  await card(page, 'ライトプラン').getByRole('button').click();
  // A guest gets as far as the dialog, which offers the login in place of the payment.
  await expect(dialog(page).getByRole('button', { name: 'ログイン' })).toBeVisible();

  await signIn(page, 'empty');
  await page.goto('/manage/membership');
  await expect(page.getByText('加入しているメンバーシップはありません')).toBeVisible();
  await page.goto('/membership');
  await card(page, 'ライトプラン').getByRole('button').click();
  await dialog(page).getByRole('link', { name: '支払い方法の登録へ' }).click();
  await page.waitForURL('**/setting/paymentDetail');
  // Neither the guest's attempt nor the one without a payment method may have sent a request to
  // join.
  expect(await platform.count('startSubscription')).toBe(0);
});

test('an artist can’t join her own plans, and opens a thread for her members all the same', async ({
  page,
  browser,
  baseURL,
}) => {
  await signIn(page, 'artist');
  const memberships = waitForAnswer(page, 'Management');
  await page.goto('/manage');
  // The link's absence is checked next, and that would also hold on a page still loading. So the
  // answer has to be in first.
  await memberships;
  await expect(page.getByRole('link', { name: 'メンバーシップ管理' })).toHaveCount(0);
  await page.goto('/membership');
  await expect(card(page, 'ライトプラン').getByRole('button')).toBeDisabled();
  await page.goto('/threads/create');
  await page.getByRole('button', { name: 'OK' }).click();
  await page.getByPlaceholder('タイトルを入力').fill('メンバーのみなさんへ');
  await page.locator('textarea[name=description]').fill('いつもありがとう');
  await page.getByRole('switch').click();
  await page.getByRole('button', { name: '公開' }).click();
  await expect(page.getByRole('article').filter({ hasText: 'メンバーのみなさんへ' })).toContainText('公式');

  // This page gets a browser context of its own and therefore doesn't share the artist's login.
  const guest = await browser.newPage({ baseURL });
  await guest.goto('/threads');
  await guest.getByRole('button', { name: 'メンバーのみなさんへ' }).click();
  await expect(dialog(guest)).toContainText('メンバー');
  await guest.close();
});

test('a refused or unanswered payment says so, is never made twice, and leaves the true state on the screen', async ({
  page,
  platform,
}) => {
  await signIn(page, 'edge');
  await page.goto('/membership');
  await platform.records('CreditCard', 'user-edge', { isDeclined: true });
  await confirm(page, 'ライトプラン', 'メンバーになる');
  await expect(page.getByText('カードでの決済ができませんでした。')).toBeVisible();
  // A refused card closes the dialog, whereas the lost answer further down leaves it open for
  // another press.
  await expect(dialog(page)).toHaveCount(0);
  await expectPlans(
    page,
    ['未入会', 'このプランに加入する'],
    ['未入会', 'このプランに加入する'],
    ['未入会', 'このプランに加入する'],
  );

  await platform.records('CreditCard', 'user-edge', { isDeclined: false });
  // The platform carries the request out and only its answer gets lost, so the fan is a member by
  // now without the page knowing it.
  await platform.next({ operation: 'startSubscription', drop: 'answer' });
  await confirm(page, 'ライトプラン', 'メンバーになる');
  await expect(page.getByText('ネットワークエラーが発生しました。')).toBeVisible();
  await dialog(page).getByRole('button', { name: 'メンバーになる' }).click();
  await expect(dialog(page)).toHaveCount(0);
  await expect(page.getByText('メンバーシップ登録が完了しました。')).toBeVisible();
  await expectPlans(page, ['入会中', '更新を停止する'], ['未入会', 'アップグレードする'], ['未入会', 'アップグレードする']);
  // メンバーになる was pressed three times in this test: for the refused card, for the lost answer and
  // once more after it. Two requests mean that one press was settled without another attempt to
  // pay.
  expect(await platform.count('startSubscription')).toBe(2);

  // The platform's own message is shown word for word, and no dialog opens, as there is no price
  // to agree to.
  await platform.next({ operation: 'PreviewSubscriptionUpdate', error: { userMessage: '差額を計算できません。' } });
  await card(page, 'プレミアムプラン').getByRole('button').click();
  await expect(page.getByText('差額を計算できません。')).toBeVisible();
  await expect(dialog(page)).toHaveCount(0);
});

test('memberships are shown once they have been fetched, not from cached data', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/manage/membership');
  await expect(card(page, 'Lirel')).toBeVisible();
  // Ordered after the first load, so that it is the reload whose request is held.
  await platform.next({ operation: 'memberships', hold: true });
  await page.reload();
  // The heading proves that the page has been drawn. Without it, the check for the hidden card
  // would pass on a blank page.
  await expect(page.getByRole('heading', { name: 'メンバーシップ管理' })).toBeVisible();
  await expect(card(page, 'Lirel')).toBeHidden();
  await platform.release();
  await expect(card(page, 'Lirel')).toBeVisible();
});

test('a failed first load is shown neither as a missing artist nor as an empty list', async ({ page, platform }) => {
  await signIn(page, 'rich');
  // Two failures are ordered, so a single automatic retry wouldn't be enough to hide the error
  // from the fan.
  await platform.next({ operation: 'memberships', status: 500, times: 2 });
  await page.goto('/manage/membership');
  await page.getByRole('button', { name: 'もう一度読み込む' }).click();
  await expect(card(page, 'Lirel')).toBeVisible();
});

test('a phone sells its own store’s plan', async ({ page, platform }) => {
  const phone = await simulatePhone(page, 'ios');
  await signIn(page, 'empty');
  await page.goto('/membership');
  await expect(card(page, 'ライトプラン')).toBeVisible();
  await expect(card(page, 'プレミアムプラン')).toBeHidden();
  await confirm(page, 'スタンダードプラン', 'メンバーになる');
  await expect(page.getByText('メンバーシップ登録が完了しました。')).toBeVisible();
  await expect(card(page, 'スタンダードプラン').getByText('入会中')).toBeVisible();
  await expect(card(page, 'スタンダードプラン')).toContainText('プランのキャンセルは、iOSの「設定」アプリから行えます。');
  // Further fields in the call are ignored, but the length of the list counts: a second purchase
  // would fail here.
  expect(await phone.calls('Purchases.purchaseStoreProduct')).toMatchObject([
    { product: { identifier: 'ios.membership.standard' } },
  ]);

  const attempts = (await platform.operations()).filter(({ operation }) =>
    ['tryPaymentLock', 'createIapSubscription'].includes(operation),
  );
  expect(attempts.map(({ operation }) => operation)).toEqual(['tryPaymentLock', 'tryPaymentLock', 'createIapSubscription']);
  // Both locks and the final record have to carry the same uuid. If the second lock came with a
  // new one, the set would hold two values.
  expect(new Set(attempts.map(({ variables }) => variables.uuid)).size).toBe(1);
});

test('who has joined in a browser meanwhile pays nothing in the phone’s store', async ({ page, browser, baseURL }) => {
  const phone = await simulatePhone(page, 'ios');
  await signIn(page, 'edge');
  await page.goto('/membership');
  await expect(card(page, 'スタンダードプラン')).toBeVisible();
  // A second context lets the same fan be signed in twice. The first page isn't reloaded, so it
  // still offers the plans as they were before the other one joined.
  const other = await browser.newPage({ baseURL });
  await signIn(other, 'edge');
  await other.goto('/membership');
  await confirm(other, 'ライトプラン', 'メンバーになる');
  await expect(card(other, 'ライトプラン').getByText('入会中')).toBeVisible();
  await other.close();

  await confirm(page, 'スタンダードプラン', 'メンバーになる');
  await expect(card(page, 'ライトプラン').getByText('入会中')).toBeVisible();
  // The confirmed purchase ended before the store was asked, and the page shows the plan joined in
  // the browser instead.
  expect(await phone.calls('Purchases.purchaseStoreProduct')).toEqual([]);
});

test('a fan is told that the store still waits for the payment of a membership', async ({ page }) => {
  // The third argument sets what a plugin call answers. With this answer in place of a purchase,
  // the app reports a payment that is still open.
  await simulatePhone(page, 'android', { 'Purchases.purchaseStoreProduct': { code: '20' } });
  await signIn(page, 'empty');
  await page.goto('/membership');
  await confirm(page, 'ライトプラン', 'メンバーになる');
  await expect(page.getByText('ストアでのお支払いがまだ確認できていません。')).toBeVisible();
  await expect(dialog(page)).toHaveCount(0);
});

test('whoever has paid in a phone’s store is a member, even if the phone can’t record it', async ({ page, platform }) => {
  await simulatePhone(page, 'android');
  await signIn(page, 'empty');
  await page.goto('/membership');
  await platform.next({ operation: 'createIapSubscription', status: 500 });
  await confirm(page, 'ライトプラン', 'メンバーになる');
  await expect(page.getByText('メンバーシップ登録が完了しました。')).toBeVisible();
  await expect(card(page, 'ライトプラン').getByText('入会中')).toBeVisible();

  await page.goto('/membership?artistId=artist-2');
  await expect(page.getByText('アプリからはメンバーシップに加入できません')).toBeVisible();
  // The button is labelled with the platform's host, which includes the port if the address has an
  // unusual one.
  await expect(page.getByRole('button', { name: new URL(platform.url).host })).toBeDisabled();
});
