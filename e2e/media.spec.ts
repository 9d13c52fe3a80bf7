/*
 * Browser tests of playing video, songs and magazines, also when loading fails. Those for owned
 * items sign in, turn a card over and press play; the others start from posts. Progress is read
 * from the slider's text, and the button's name tells the state: 一時停止 while playing, 再生 otherwise.
 * Failures are set up before the page that meets them is opened.
 */
import type { Page } from '@playwright/test';
import { abortFirstRequest, expect, signIn, test } from './test';

const position = (page: Page) => page.getByRole('slider', { name: '再生位置' });
const expectPosition = (page: Page, time: string) => expect(position(page)).toHaveAttribute('aria-valuetext', time);

/** Turns the card over, since the play button is on its back. */
async function openCardBack(page: Page, item = 'i-video-drm', name = '再生') {
  await page.goto(`/ownedItems/${item}`);
  await page.getByRole('button', { name }).last().click();
  // Waiting for the focus keeps the caller's next click from landing before the card has turned.
  // The name differs for items whose front button isn't called 再生, such as the magazine.
  await expect(page.getByRole('button', { name: '再生' })).toBeFocused();
}

test('a fan watches an encrypted video, leaves it and goes on where it stopped', async ({ page }) => {
  await signIn(page, 'rich');
  await openCardBack(page);
  await page.getByRole('button', { name: '再生' }).click();
  // Playing to two seconds first makes the later comparison meaningful: a video that started over
  // would be behind the stopped time.
  await expectPosition(page, '00:02');

  await page.getByRole('button', { name: '閉じる' }).click();
  await expect(position(page)).toBeHidden();
  const player = page.locator('video');
  const stopped = await player.evaluate((video: HTMLVideoElement) => ({ paused: video.paused, time: video.currentTime }));
  expect(stopped.paused).toBe(true);

  await page.getByRole('button', { name: '再生' }).click();
  await expect(page.getByRole('button', { name: '一時停止' })).toBeVisible();
  // Playback is already running again, so the time may have moved past the stopped one.
  expect(await player.evaluate((video: HTMLVideoElement) => video.currentTime)).toBeGreaterThanOrEqual(stopped.time);
});

test('on a phone held sideways a video is upright, fills the screen and can be controlled', async ({ page }) => {
  await signIn(page, 'rich');
  await openCardBack(page);
  await page.getByRole('button', { name: '再生' }).click();
  // Paused, so that from here on the position changes by dragging alone.
  await page.getByRole('button', { name: '一時停止' }).click();
  const player = page.locator('video');
  const expectSize = async (width: number, height: number) => {
    await page.setViewportSize({ width, height });
    // The client size ignores CSS transforms, while the bounding box includes them. A video turned
    // by 90 degrees could pass the first check at 844 by 390, but its box would measure 390 by
    // 844.
    await expect.poll(() => player.evaluate((video) => [video.clientWidth, video.clientHeight])).toEqual([width, height]);
    expect(await player.boundingBox()).toEqual({ x: 0, y: 0, width, height });
  };
  await expectSize(844, 390);

  const { x = 0, y = 0 } = (await position(page).boundingBox()) ?? {};
  await page.mouse.move(x + 5, y + 5);
  await page.mouse.down();
  await page.mouse.move(800, y + 5);
  // Checked with the button still down, so the shown time has to follow the pointer during the
  // drag.
  await expectPosition(page, '00:12');
  await page.mouse.move(478, y + 5);
  await page.mouse.up();
  await expectPosition(page, '00:06');

  // Turning the phone upright must keep the chosen time.
  await expectSize(390, 844);
  await expectPosition(page, '00:06');
});

test('an encrypted song plays on while the connection is away', async ({ page }) => {
  let tries = 0;
  await signIn(page, 'rich');
  await page.route('**/song-encrypted-audio.mp4', (route) => {
    // A header of "bytes=128000-" gives start "128000", which is aborted and counted; "bytes=0-"
    // goes through. Without a range, start is undefined and becomes NaN, which fails the
    // comparison, so that request is aborted too.
    const [, start] = /bytes=(\d+)/.exec(route.request().headers().range ?? '') ?? [];
    // Its last part, which is only requested while the song plays.
    if (Number(start) < 128_000) return route.continue();
    tries += 1;
    return route.abort();
  });
  await openCardBack(page, 'i-audio-drm');
  await page.getByRole('button', { name: '再生' }).click();
  // Three aborted requests show that the player keeps asking, and the pause button below that the
  // song hasn't stopped meanwhile.
  await expect.poll(() => tries).toBe(3);
  await expect(page.getByRole('button', { name: '一時停止' })).toBeVisible();
});

test('a magazine shows its whole pages on a tablet held sideways', async ({ page }) => {
  await page.setViewportSize({ width: 1024, height: 768 });
  await signIn(page, 'rich');
  await openCardBack(page, 'i-magazine', 'マガジンを開く');
  await page.getByRole('button', { name: '再生' }).click();
  // A ratio of 1 demands the whole canvas inside the viewport, so a page cut off at an edge fails.
  await expect(page.getByRole('img', { name: '1 / 7' }).locator('canvas')).toBeInViewport({ ratio: 1 });
});

test('a fan is told that the licence is missing, and the next tap asks for it again', async ({ page, platform }) => {
  await signIn(page, 'rich');
  // At two requests per attempt, four failures use up the attempt made on opening and the one
  // after the first tap. The second tap then gets its licence.
  await platform.next({ operation: 'licence', times: 4, status: 500 }); // the player itself tries twice
  await openCardBack(page);
  await expect(page.getByText('リソースの再生時にエラーが検出されました')).toBeVisible();

  await page.getByRole('button', { name: '再生' }).click();
  await expect(page.getByText('メディアを再生できません。')).toBeVisible();
  await page.getByRole('button', { name: '再生' }).click();
  await expectPosition(page, '00:01');
});

test('a picture that failed to load appears all the same', async ({ page }) => {
  const isAborted = await abortFirstRequest(page, /rehearsal\.webp/);
  await page.goto('/posts');
  const picture = page.locator('img[src*="rehearsal.webp"]');
  // The natural width stays 0 until an image has loaded, so a broken picture doesn't pass.
  await expect.poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0);
  // Proves that a request really was aborted; otherwise the test would pass without any failure.
  expect(isAborted()).toBe(true);
});

test('a song that could not be loaded plays at the next tap', async ({ page }) => {
  await page.route('**/melody.mp3', (route) => route.abort());
  await signIn(page, 'rich');
  await page.goto('/posts/post-sound');
  await expect(page.getByText('メディアを再生できません。')).toBeVisible();
  // Every request for the song fails until here, so the route must go before the tap that is to
  // succeed.
  await page.unroute('**/melody.mp3');
  await page.getByRole('button', { name: '再生' }).click();
  await expect(page.getByRole('button', { name: '一時停止' })).toBeVisible();
  await expect(page.getByText('メディアを再生できません。')).toBeHidden();
});
