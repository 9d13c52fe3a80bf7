/*
 * Lets fans open, read, answer, change and delete threads on a narrow screen, and checks unread
 * marks, scrolling and focus on the way. card() and composer() find the parts of a thread, and
 * sendComment() returns once the field is empty and the comment is in view, so the next step can
 * build on it. The platform control loses, holds or fails answers and adds comments of others
 * directly. Where two fans meet, each has a browser context of their own, and the order of their
 * visits decides what counts as unread.
 */
import type { Locator, Page } from '@playwright/test';
import { closeMessage, closeNetworkError, expect, signIn, test, waitForAnswer } from './test.ts';

test.use({ viewport: { width: 360, height: 740 } });

const card = (page: Page, text: string) => page.getByRole('article').filter({ hasText: text });
const composer = (page: Page) => page.getByRole('form', { name: 'コメントを送る' });

async function sendComment(page: Page, text: string) {
  await composer(page).getByRole('textbox').fill(text);
  await composer(page).getByRole('button', { name: '送信' }).click();
  await expect(composer(page).getByRole('textbox')).toHaveValue('');
  // Takes the first match, as a text may stand in more than one card.
  await expect(card(page, text).first()).toBeInViewport();
}

test('two fans talk in a new thread, and each finds what the other has written', async ({ page, browser, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/threads');
  await page.getByRole('link', { name: '投稿' }).click();
  await page.getByRole('button', { name: 'OK' }).click();
  await page.getByPlaceholder('タイトルを入力').fill('雨の日の一曲');
  await page.locator('textarea[name=description]').fill('窓辺で聴く歌は？');
  // The wait has to begin before the click that opens the file picker, or its event could be
  // missed.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: '画像を添付' }).click();
  await (await chooser).setFiles('packages/platform/files/animations/fireworks.png');
  const editor = page.getByRole('dialog', { name: '画像編集' });
  // Gives the centre of an element in whole pixels, so that fractions don't matter: x 10 with a
  // width of 99 gives 59.5, thus 60. An element without a box gives 0, 0.
  const middleOf = async (part: Locator) => {
    const { x, y, width, height } = (await part.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
    return [x + width / 2, y + height / 2].map(Math.round);
  };
  const image = editor.locator('img');
  // An image that is still loading has no final size yet, and its centre is measured just once
  // below.
  await expect(image).toHaveJSProperty('complete', true);
  // The frame lies on the image.
  await expect.poll(() => middleOf(editor.getByRole('group'))).toEqual(await middleOf(image));
  await editor.getByRole('button', { name: '保存' }).click();
  await expect(editor).toHaveCount(0);
  // The answer gets lost, and another try opens no second thread.
  await platform.next({ operation: 'CreateArtistThreadChannel', drop: 'answer' });
  await page.getByRole('button', { name: '公開' }).click();
  await closeNetworkError(page);
  await page.getByRole('button', { name: '公開' }).click();
  await expect(page).toHaveURL(/\/threads$/);
  await expect(card(page, '雨の日の一曲')).toHaveCount(1);
  expect(await platform.count('CreateArtistThreadChannel')).toBe(1);
  await card(page, '雨の日の一曲').getByRole('link').click();
  await sendComment(page, '最初はこの歌です');

  const guest = await browser.newContext({ baseURL: platform.url, viewport: { width: 360, height: 740 } });
  const friend = await guest.newPage();
  await signIn(friend, 'other');
  await friend.goto('/threads');
  await card(friend, '雨の日の一曲').getByRole('link').click();
  await expect(card(friend, '最初はこの歌です')).toBeVisible();
  // Counts the marks of both fans together. At least three have to arrive before the friend
  // leaves, so that what comes later is new to them.
  await expect.poll(() => platform.count('UpdateThreadUnread')).toBeGreaterThan(2);
  await friend.goBack();

  // The friend has left the thread by now. Failing marks must not keep the writer's comments from
  // being sent: with the first one, three are counted below.
  await platform.next({ operation: 'UpdateThreadUnread', status: 500, times: 2 });
  await sendComment(page, '次はこの歌です');
  await sendComment(page, 'もうひとつあります');
  expect(await platform.count('CreateArtistThreadComment')).toBe(3);

  await card(friend, '雨の日の一曲').getByRole('link').click();
  // The label stands on the first unread comment alone, not on each of them.
  await expect(card(friend, '次はこの歌です')).toContainText('NEW');
  await expect(card(friend, 'もうひとつあります')).not.toContainText('NEW');
  await card(friend, '次はこの歌です').getByRole('button', { name: 'コメント' }).click();
  await sendComment(friend, 'わたしもそれです');
  await expect(friend.getByText('NEW', { exact: true })).toHaveCount(0);

  await page.goBack();
  await page.reload();
  // A locator searches anew each time it is used, so this one also serves after the page changes
  // below. The 1 is the friend's single answer.
  const unread = card(page, '雨の日の一曲').getByText('1', { exact: true });
  await expect(unread).toBeVisible();
  await page.goto('/notifications');
  await page.getByText('れんさんがあなたのコメントに返信しました。').click();
  await expect(card(page, 'わたしもそれです').first()).toBeVisible();
  await page.goto('/threads');
  // Reaching the answer through the notification leaves the thread unread in the list; opening the
  // thread from the list clears it.
  await expect(unread).toBeVisible();
  const mark = waitForAnswer(page, 'UpdateThreadUnread');
  await card(page, '雨の日の一曲').getByRole('link').click();
  await expect(card(page, 'わたしもそれです').first()).toBeVisible();
  // Leaving before this answer would make it a matter of timing whether the list still shows the
  // mark.
  await mark;
  await page.goBack();
  await expect(card(page, '雨の日の一曲')).toBeVisible();
  await expect(unread).toHaveCount(0);

  // It is changed and deleted, and the list agrees each time.
  await card(page, '雨の日の一曲').getByRole('link').click();
  const openMenu = async (heading: string, entry: string) => {
    await page.getByRole('button', { name: heading }).click();
    await page.getByRole('dialog').getByRole('button', { name: 'その他' }).click();
    await page.getByRole('dialog', { name: 'みのり' }).getByText(entry).click();
  };
  await openMenu('雨の日の一曲', '編集');
  await page.getByPlaceholder('タイトルを入力').fill('晴れの日の一曲');
  await page.getByRole('button', { name: '公開' }).click();
  await openMenu('晴れの日の一曲', '削除');
  await expect(page).toHaveURL(/\/threads$/);
  // Shows that the list has loaded, since an empty page would pass the next check, too. The text
  // there is the common ending of the old and the new title, so it finds either.
  await expect(card(page, '公式')).toBeVisible();
  await expect(card(page, 'の日の一曲')).toHaveCount(0);
  await guest.close();
});

test('a comment typed before the thread is there waits for it, also for another try', async ({ page, platform }) => {
  await signIn(page, 'rich');
  // Two failures in a row: the first is held while the comment is typed, the second comes at once.
  // After both, the page offers another try.
  await platform.next({ operation: 'ThreadDetail', hold: true, status: 500 });
  await platform.next({ operation: 'ThreadDetail', status: 500 });
  await page.goto('/threads/thread-long');
  const send = composer(page).getByRole('button', { name: '送信' });
  await composer(page).getByRole('textbox').fill('一番乗り！');
  await expect(composer(page).getByText('5/200')).toBeVisible();
  await expect(send).toBeDisabled();
  await platform.release();
  await page.getByRole('button', { name: 'もう一度読み込む' }).click();
  // Nothing is typed again, so the text must have survived the failed loading.
  await send.click();
  await expect(card(page, '一番乗り！')).toBeInViewport();
  const sent = (await platform.operations()).find(({ operation }) => operation === 'CreateArtistThreadComment');
  expect(sent?.variables).toMatchObject({ inputs: { artistId: 'artist-1' } });

  // A cached list is enough to answer, and the current one doesn't remove the comment again.
  await page.goto('/threads');
  await platform.next({ operation: 'ThreadDetail', hold: true });
  await page.goto('/threads/thread-long');
  await expect(card(page, '一番乗り！')).toBeVisible();
  await composer(page).getByRole('textbox').fill('もう一言');
  await send.click();
  await expect(card(page, 'もう一言')).toBeInViewport();
  await platform.release();
  // The comment was in view before the held answer came, so the check is repeated once that answer
  // has arrived.
  await page.waitForLoadState('networkidle');
  await expect(card(page, 'もう一言')).toBeInViewport();

  await page.getByRole('button', { name: '通知' }).click();
  await closeMessage(page, 'このスレッドの通知をオフにしました');
});

test('older comments come while a fan reads back, and nothing moves but by his hand', async ({ page, platform }) => {
  const started = Date.now() - 86_400_000;
  const thread = {
    artistId: 'artist-1',
    authorId: 'user-other',
    name: '長い夜の話',
    description: '',
    category: null,
    thumbnail: null,
  };
  await platform.records('ArtistThreadChannel', 'long', { ...thread, createdAt: started });
  // The lengths vary, so rows differ in height: number 10 repeats the phrase once (70 % 23 = 1),
  // 65 eighteen times, and 23 not at all. The space after the number keeps "#1 " from matching
  // "#10 ". Times one second apart fix the order.
  const addComment = (number: number) =>
    platform.records('Comment', `long-${number}`, {
      subject: 'ArtistThreadChannel:long',
      authorId: 'user-other',
      content: `#${number} ${'夜に聴いた歌の話。'.repeat((number * 7) % 23)}`,
      createdAt: started + number * 1000,
    });
  for (let number = 1; number <= 65; number += 1) await addComment(number);
  await signIn(page, 'rich');
  await page.goto('/threads/long');
  await expect(card(page, '#65 ')).toBeInViewport();
  await page.waitForLoadState('networkidle');
  // Older comments are not fetched before the fan scrolls. Waiting for a quiet network first would
  // let a needless second request show up here.
  expect(await platform.count('ThreadDetail')).toBe(1);
  // As in browsers without scroll anchoring.
  await page.addStyleTag({ content: '* { overflow-anchor: none !important }' });
  // The wheel scrolls what lies under the pointer, so the pointer has to be over the comments.
  await page.mouse.move(180, 300);
  const newest = card(page, '#65 ');
  const top = async () => (await newest.boundingBox())?.y ?? 0;
  const before = await top();
  await page.mouse.wheel(0, -10);
  // Browsers scroll smoothly, and the rest of it would look like a jump.
  await expect.poll(top).toBe(before + 10);

  const jumps = await newest.evaluate(async (row65) => {
    let area = row65.parentElement as HTMLElement;
    // Climbs to the element that really scrolls, which is the first one not at its top. This works
    // because the list was opened at its newest comment.
    while (area.scrollTop === 0) area = area.parentElement as HTMLElement;
    const view = area.getBoundingClientRect();
    const found: string[] = [];
    // Being at the top is not enough to stop, as older comments may still be on their way. The
    // loop ends when comment 1 is in view there.
    for (let row: Element | undefined; area.scrollTop > 0 || !row?.textContent?.includes('#1 '); ) {
      area.scrollTop -= 300;
      // The newest comment comes first in the document, so the last visible row is the oldest one,
      // at the top of the view.
      row = [...area.querySelectorAll('article')].findLast((each) => {
        const { top, bottom } = each.getBoundingClientRect();
        return top < view.bottom && bottom > view.top;
      });
      // Measured after the scroll step, so that step doesn't count as a jump. Whatever moves the
      // same row during the next four frames does, for instance older comments added above it.
      const before = row?.getBoundingClientRect().top ?? 0;
      for (let frames = 0; frames < 4; frames += 1) await new Promise(requestAnimationFrame);
      const moved = Math.round((row?.getBoundingClientRect().top ?? 0) - before);
      if (moved) found.push(`${row?.textContent?.slice(0, 20)}: ${moved}`);
    }
    return found;
  });
  expect(jumps).toEqual([]);

  // A comment of his own brings those that others have written before it, and stays in view.
  for (const number of [66, 67, 68]) await addComment(number);
  await sendComment(page, 'みんな早い！');
  // Position 0 is his own comment, then come 68, 67 and 66, so 65 is at position 4. A gap or a
  // duplicate would shift it.
  await expect(page.getByRole('article').nth(1)).toContainText('#68 ');
  await expect(page.getByRole('article').nth(4)).toContainText('#65 ');
  await expect(card(page, 'みんな早い！')).toBeInViewport({ ratio: 1 });
});

test('a keyboard reaches the composer before forty comments, and again after sending; a tap opens no on-screen keyboard', async ({
  page,
}) => {
  await signIn(page, 'rich');
  await page.goto('/threads');
  await page.getByRole('link', { name: 'とても長いなまえ' }).first().click();
  await expect(page.getByRole('heading', { level: 1, name: 'とても長いなまえ' })).toBeFocused();
  const field = composer(page).getByRole('textbox');
  // Two steps back from the heading reach the field, so the composer comes before the comments in
  // tab order.
  await page.keyboard.press('Shift+Tab');
  await page.keyboard.press('Shift+Tab');
  await expect(field).toBeFocused();

  await page.keyboard.type('キーボードから');
  // The words wait for the thread, which may still be on its way.
  await expect(composer(page).getByRole('button', { name: '送信' })).toBeEnabled();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(card(page, 'キーボードから')).toBeInViewport();
  await expect(field).toBeFocused();

  // Filling also focuses the field, so the last check shows that the focus was given up after the
  // tap. A focused field would open the on-screen keyboard.
  await field.fill('指で');
  await composer(page).getByRole('button', { name: '送信' }).tap();
  await expect(card(page, '指で')).toBeInViewport();
  await expect(field).toHaveValue('');
  await expect(field).not.toBeFocused();
});
