/*
 * Follows fans through lists of posts, comments and replies, and checks that cards keep their
 * place, their likes and their text while answers are late, lost or refused. The tests store
 * records on the platform or hold its answers back, act in the page, and compare what it shows
 * with the number of operations that were counted. What is held has to be released before its
 * effect can be checked. Cards are found by their text, and their place is the top of their
 * bounding box.
 */
import type { Page } from '@playwright/test';
import { closeNetworkError, expect, signIn, test } from './test.ts';

test.use({ viewport: { width: 360, height: 740 } });

const hour = 3_600_000;
/**
 * Matches an article that has the text anywhere inside, so an outer article also matches by the
 * text of an answer nested in it. Where that can happen, the tests take the first match.
 */
const card = (page: Page, text: string) => page.getByRole('article').filter({ hasText: text });
const like = { name: 'いいね' };
const composer = (page: Page) => page.getByRole('form', { name: 'コメントを送る' });

/** Scrolls down a long list until the card is there. */
async function findCard(page: Page, text: string) {
  // A pass scrolls to the card if it is there, or else to the last article, which makes the list
  // load more. Of the two, `first()` takes the one that stands earlier in the document, which is
  // the card.
  await expect(async () => {
    // The list may have grown past the card meanwhile.
    await card(page, text).or(page.getByRole('article').last()).first().scrollIntoViewIfNeeded();
    // The short timeout ends a vain pass quickly, so that the next one can scroll on.
    await expect(card(page, text)).toBeInViewport({ timeout: 300 });
  }).toPass({ intervals: [50] });
  return card(page, text);
}

/**
 * Returns right after the click without waiting for the answer. Tests that hold or drop the answer
 * depend on this.
 */
async function sendComment(page: Page, text: string) {
  await composer(page).getByRole('textbox').fill(text);
  await composer(page).getByRole('button', { name: '送信' }).click();
}

test('a fan finds a post far down, likes and answers it, and comes back to the same card', async ({ page, platform }) => {
  await page.goto('/posts');
  await card(page, 'リハーサル！').getByRole('button', like).click();
  await expect(page.getByRole('dialog').getByRole('button', { name: 'ログイン' })).toBeVisible();
  expect(await platform.count('LikePost')).toBe(0);

  await signIn(page, 'rich');
  await page.goto('/posts');
  const post = await findCard(page, '（4）');
  // While the answer is held, both clicks of the double-click fall into the time of waiting. The
  // heart has to be filled already, and the second click must not take the like back.
  await platform.next({ operation: 'LikePost', hold: true });
  await post.getByRole('button', like).dblclick();
  await expect(post.getByRole('button', like)).toHaveAttribute('aria-pressed', 'true');
  await platform.release();
  expect(await platform.count('UnlikePost')).toBe(0);
  const getTop = async () => Math.round((await post.boundingBox())?.y ?? 0);
  const before = await getTop();

  await post.getByRole('link', { name: /（4）/ }).click();
  await expect(page).toHaveURL(/\/posts\/post-04$/);
  await expect(page.getByRole('button', like).first()).toHaveAttribute('aria-pressed', 'true');
  // The answer gets lost, and another try sends no second reply.
  await platform.next({ operation: 'ReplyPost', drop: 'answer' });
  await sendComment(page, 'わたしも聴きたいです');
  await closeNetworkError(page);
  // The text isn't filled in again: it has to have stayed in the field after the failure.
  await composer(page).getByRole('button', { name: '送信' }).click();
  await expect(card(page, 'わたしも聴きたいです')).toHaveCount(1);
  await expect(composer(page).getByRole('textbox')).toHaveValue('');
  expect(await platform.count('ReplyPost')).toBe(1);

  await page.goBack();
  await expect.poll(getTop).toBe(before);
  await expect(post).toContainText(/51$/);

  await page.getByText('すべて').scrollIntoViewIfNeeded();
  await platform.next({ operation: 'artistPosts', hold: true });
  const late = page.waitForRequest((request) => !!request.postData()?.includes('artistPosts'));
  // The count tells when the server has the held request for films. Only then is the filter
  // changed again, so that the answer for sounds overtakes the older one.
  const countBefore = await platform.count('artistPosts');
  await page.getByRole('button', { name: '動画' }).click();
  await expect.poll(() => platform.count('artistPosts')).toBeGreaterThan(countBefore);
  await page.getByRole('button', { name: '音声' }).click();
  await expect(card(page, 'デモ音源')).toBeVisible();
  await platform.release();
  // The late answer has to arrive completely first. Without this wait the check below would pass
  // before the films could show up wrongly.
  await (await (await late).response())?.finished();
  await expect(card(page, 'ミュージックビデオ')).toHaveCount(0);
});

test('posts that were opened in a tunnel stay in place as a new one comes above them', async ({ page, platform }) => {
  await signIn(page, 'rich');
  const posts = page.locator('a[href="/posts"]:visible').first();
  await posts.click();
  // The list is read once with a network, since the visit without one can show only what the page
  // already has.
  const post = await findCard(page, '（4）');
  await page.goBack();
  await page.context().setOffline(true);
  await posts.click();
  await findCard(page, '（4）');
  const getTop = async () => Math.round((await post.boundingBox())?.y ?? 0);
  const before = await getTop();
  const moment = { createdAt: Date.now(), publishedAt: Date.now() };
  await platform.records('Post', 'new', {
    artistId: 'artist-1',
    content: 'トンネルの間に',
    resourceType: 'text',
    resources: [],
    ...moment,
  });

  await page.context().setOffline(false);
  // The new card stands above the visible part of the list, so it is expected in the document and
  // not in view.
  await expect(card(page, 'トンネルの間に')).toBeAttached();
  expect(await getTop()).toBe(before);
});

test('a heart is filled while the next posts load, and stays so if they never come', async ({ page, platform }) => {
  await signIn(page, 'rich');
  await page.goto('/posts');
  const post = page.getByRole('article').last();
  await post.waitFor();
  // Held answers keep the list loading while the heart is clicked. As they fail once released,
  // nine of them leave room for repeated tries.
  await platform.next({ operation: 'artistPosts', hold: true, times: 9, status: 500 });
  await post.scrollIntoViewIfNeeded();
  await expect.poll(() => platform.count('artistPosts')).toBeGreaterThan(1);
  const likeButton = post.getByRole('button', like);
  await likeButton.click();
  await expect(likeButton).toHaveAttribute('aria-pressed', 'true');
  await platform.release();
  await expect(page.getByRole('button', { name: 'もう一度読み込む' })).toBeVisible();
  await expect(likeButton).toHaveAttribute('aria-pressed', 'true');
});

test('a post without a date of publication leaves the others their dates, and the list its further pages', async ({ page }) => {
  await page.route('**/graphql', async (route) => {
    const response = await route.fetch();
    const answer = await response.json();
    // Answers of other operations have no such list and pass through unchanged. In a list of posts
    // the second one loses its date, while the others keep theirs.
    const second = answer.data?.artist?.posts?.edges[1];
    if (second) second.node.publishedAt = null;
    await route.fulfill({ response, json: answer });
  });
  await page.goto('/posts');
  await expect(await findCard(page, '（4）')).toContainText('日前');
  // The next page may be on its way.
  await page.unrouteAll({ behavior: 'wait' });
});

test('a tap on a locked post unlocks it for whoever has joined elsewhere meanwhile', async ({ page, platform }) => {
  const dialog = page.getByRole('dialog', { name: '閲覧できません' });
  await page.goto('/posts');
  // A locator looks for its element anew at each use, so this one still works after the sign-in
  // and the second visit.
  const locked = (await findCard(page, 'セットリスト')).getByRole('button').first();
  await locked.click();
  await expect(dialog.getByRole('heading')).toBeVisible();
  // Guests can't have joined, so nothing is fetched.
  expect(await platform.count('PostDetail')).toBe(0);

  await signIn(page, 'edge');
  await page.goto('/posts');
  await findCard(page, 'セットリスト');
  // The dialog doesn't wait for an answer that takes long.
  await platform.next({ operation: 'PostDetail', hold: true });
  await locked.click();
  await expect(dialog.getByRole('heading')).toBeVisible();
  await platform.release();
  await dialog.getByRole('button', { name: '閉じる' }).click();
  await expect(dialog).toHaveCount(0);

  const now = Date.now();
  // The period ends 30 hours from now, so the membership is running when the post is tapped.
  const period = { createdAt: now, periodStart: now, expiredAt: now + 30 * hour };
  const plan = { userId: 'user-edge', artistId: 'artist-1', planId: 'plan-premium', downgradePlanId: null };
  // The record is written behind the page's back, so the page can learn of it only by asking when
  // the post is tapped.
  await platform.records('Patron', 'user-edge:artist-1', { ...plan, ...period, cancelAtPeriodEnd: false, store: null });
  await locked.click();
  await expect(dialog).toHaveCount(0);
  await card(page, 'セットリスト').getByRole('link', { name: 'セットリスト' }).click();
  await expect(page).toHaveURL(/\/posts\/post-standard$/);
  await expect(card(page, 'セットリスト').getByRole('img').first()).toBeVisible();
});

test('a comment keeps its words while the fan chooses whom to answer, and stands among the replies', async ({
  page,
  platform,
}) => {
  await signIn(page, 'rich');
  await page.goto('/plain-05/comments');
  // The next comment is begun before this one has arrived.
  await platform.next({ operation: 'CreateItemComment', hold: true });
  await sendComment(page, 'だれか交換しませんか');
  const comment = card(page, 'だれか交換しませんか');
  // The first comment is still under way. Its arrival must not empty the field, which holds the
  // next one by now.
  await composer(page).getByRole('textbox').fill('まだ探しています');
  await platform.release();
  await comment.getByRole('button', { name: 'コメント' }).click();
  await expect(composer(page)).toContainText('返信先：みのり');
  await expect(composer(page).getByRole('textbox')).toHaveValue('まだ探しています');
  await composer(page).getByRole('button', { name: '送信' }).click();
  await expect(composer(page)).not.toContainText('返信先');

  await comment.first().getByRole('link', { name: 'コメント 1' }).click();
  await expect(page.getByRole('heading', { name: '返信' })).toBeVisible();
  await sendComment(page, '見つかりました！');
  await expect(page.getByRole('article').last()).toContainText('まだ探しています');
  await page.goBack();
  await expect(card(page, '見つかりました！').first()).toBeVisible();
});

test('a comment shows its first answers, however many were read on its own page', async ({ page }) => {
  await signIn(page, 'rich');
  await page.goto('/i-owners/comments');
  const all = page.getByRole('link', { name: 'コメント 120' });
  // Answers are articles nested in the article of their comment, which is recognised by its link
  // to all 120.
  const answers = page.getByRole('article').filter({ has: all }).getByRole('article');
  await expect(answers).toHaveCount(20);
  await all.click();
  await expect(page.getByRole('heading', { name: '返信' })).toBeVisible();
  const rows = page.getByRole('article');
  await expect(async () => {
    // Going to the first row and then to the last brings the end of the list into view anew in
    // each pass, which can set off loading again.
    await rows.first().scrollIntoViewIfNeeded();
    await rows.last().scrollIntoViewIfNeeded();
    expect(await rows.count()).toBeGreaterThan(60);
  }).toPass();
  await page.goBack();
  await expect(answers).toHaveCount(20);
});

test('films and sounds of a strip are fetched when they come near, not before', async ({ page }) => {
  const fetched: string[] = [];
  page.on('request', (request) => {
    const [file] = /\w+\.mp[34]$/.exec(request.url()) ?? [];
    // Browsers may fetch a file in several parts, so each name is noted once. For an address that
    // ends in `/film.mp4` that is `film.mp4`.
    if (file && !fetched.includes(file)) fetched.push(file);
  });
  await page.goto('/home');
  await card(page, '楽屋からひとこと').waitFor();
  await page.waitForLoadState('networkidle');
  expect(fetched).toEqual([]);

  await card(page, '楽屋からひとこと').scrollIntoViewIfNeeded();
  // The whole list is compared: the film has come near, but the sound further along must not have
  // been fetched yet.
  await expect.poll(() => fetched).toEqual(['film.mp4']);
  await card(page, 'デモ音源').scrollIntoViewIfNeeded();
  await expect.poll(() => fetched).toContain('melody.mp3');
});

/** Scrolls up in long steps. Returns the steps after which no row was in view, or it moved by itself. */
const scrollUp = (page: Page, steps: number) =>
  page.evaluate(async (count) => {
    const rows = document.querySelector('#scrollWrapper');
    const area = rows?.closest('main');
    const problems: string[] = [];
    for (let step = 0; area && step < count; step += 1) {
      area.scrollTop -= 600;
      // Picks the first row that reaches below 400 pixels, roughly the middle of the 740 pixels of
      // the viewport, and remembers its top after the step.
      const row = [...(rows?.children ?? [])].find((each) => each.getBoundingClientRect().bottom > 400);
      const top = row?.getBoundingClientRect().top ?? 0;
      // Three frames give the page time to render rows and correct the scroll position before the
      // same row is measured again.
      for (let frame = 0; frame < 3; frame += 1) await new Promise(requestAnimationFrame);
      // A row without text, or none at all, is a gap. A row whose top has moved by a pixel or more
      // since the step has jumped: from 120 to 121 counts, from 120 to 120.5 doesn't.
      if (!row?.textContent) problems.push(`${step}: a gap`);
      else if (Math.abs(row.getBoundingClientRect().top - top) >= 1) problems.push(`${step}: a jump`);
    }
    return problems;
  }, steps);

test('in a list of hundreds, rows far from the viewport are removed without a gap or a jump', async ({ page, platform }) => {
  const now = Date.now();
  // Short and long texts alternate so that the rows differ in height, and a single assumed height
  // can't fit them all.
  const texts = ['わかります！', '次のライブも楽しみですね。'.repeat(6)];
  await Promise.all(
    Array.from({ length: 330 }, (_, number) => {
      const content = `${number}番。${texts[number % 2]}`;
      // Each reply is a millisecond older than the one before, which fixes the order: number 0 is
      // the newest, number 329 the oldest.
      const reply = { postId: 'post-image', authorId: 'fan-01', content, createdAt: now - number };
      return platform.records('PostReply', `many-${number}`, reply);
    }),
  );
  await signIn(page, 'rich');
  await page.goto('/posts/post-image');
  // The lookbehind keeps longer numbers out: `row(5)` finds “5番。” but not “15番。”.
  const row = (number: number) => page.getByRole('article').filter({ hasText: new RegExp(`(?<!\\d)${number}番。`) });
  await row(5).getByRole('button', like).focus();
  await findCard(page, '329番。');
  await expect(row(60)).toHaveCount(0);

  // The Tab key goes on from the row that had the focus.
  await page.keyboard.press('Tab');
  // The focus was in row 5, far above the rows now in view, so row 6 has to be there again for the
  // Tab key to reach it.
  await expect(row(6).getByRole('link')).toBeFocused();
  await expect(row(6)).toBeInViewport();

  // The Tab key has taken the page back up, so the end of the list is looked for again.
  await findCard(page, '329番。');
  const getTop = async () => (await row(329).boundingBox())?.y;
  const before = await getTop();
  const author = row(329).getByRole('link');

  // A fan who goes back before the next page can be rendered sees the same rows, too.
  const shown = await author.evaluate(async (link) => {
    const list = link.closest('#scrollWrapper');
    // The click and the step back run in one go inside the page. Separate calls from the test
    // would leave time for the next page to be rendered.
    link.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true }));
    history.back();
    // A quick browser may have rendered the next page meanwhile.
    const isBack = () => !list?.isConnected && document.querySelector('#scrollWrapper')?.textContent?.includes('番。');
    // Waits until the old list has left the document and another one has rows, yielding each time
    // so that the page can work.
    while (!isBack()) await new Promise((resolve) => setTimeout(resolve));
    return document.elementFromPoint(innerWidth / 2, innerHeight / 2)?.closest('article')?.textContent;
  });
  // With a gap in the middle of the viewport there would be no article at that point, and no text
  // to compare.
  expect(shown).toContain('番。');
  await expect.poll(getTop).toBe(before);

  await author.click();
  await page.getByRole('heading', { name: 'あおい' }).waitFor();
  await page.goBack();
  await expect.poll(getTop).toBe(before);
  // 40 steps of 600 pixels lead up to 24,000 pixels back through the list.
  expect(await scrollUp(page, 40)).toEqual([]);
  await expect(row(200)).toHaveCount(1);
});
