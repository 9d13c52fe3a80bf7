import type { Browser } from '@playwright/test';
import { fanIds } from '../packages/platform/world/fans.ts';
import { postReplies } from '../packages/platform/world/posts.ts';
import { median, readWork, signIn } from './benchTools.ts';

/** How much more work the thirtieth further page of a list may be than the first. */
const limit = 1.4;
/** Pages at each end whose median is compared: a single one may be the one that removes earlier rows. */
const compared = 10;
/** Pages differ by far more than the limit. */
const rounds = 4;
const pages = 30;
const pageSize = 30;
const postId = 'post-image';

/** Scrolls through the comments on a post, which load page by page. Returns the CPU time for each page, in milliseconds. */
async function measurePages(browser: Browser, baseURL: string) {
  const context = await browser.newContext({ baseURL, viewport: { width: 360, height: 740 }, locale: 'ja-JP' });
  const page = await context.newPage();
  await signIn(page);
  await page.goto(`/posts/${postId}`);
  await page.getByText('Comment 0.').waitFor();
  const firstPage = await page.locator('#scrollWrapper > *').count();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' });

  const times: number[] = [];
  for (let number = 1; number <= pages; number += 1) {
    const before = await readWork(devtools);
    await page.evaluate(
      async (text) => {
        const list = document.querySelector('#scrollWrapper');
        while (!list?.lastElementChild?.textContent?.includes(text)) {
          list?.lastElementChild?.scrollIntoView({ block: 'end' });
          await new Promise(requestAnimationFrame);
        }
      },
      `Comment ${firstPage + number * pageSize - 1}.`,
    );
    times.push((await readWork(devtools)) - before);
  }
  await context.close();
  return times;
}

/** Compares the CPU time for the last pages of an infinite list with that for its first ones. */
export async function benchFurtherPages(browser: Browser, baseURL: string) {
  const now = Date.now();
  for (let number = 0; number < (pages + 2) * pageSize; number += 1) {
    const authorId = fanIds[number % fanIds.length] ?? '';
    // Newer than those of the demo world.
    postReplies.put({ id: `many-${number}`, postId, authorId, content: `Comment ${number}.`, createdAt: now - number });
  }

  const readings: number[][] = [];
  while (readings.length < rounds) readings.push(await measurePages(browser, baseURL));
  const first = median(readings.flatMap((times) => times.slice(0, compared)));
  const last = median(readings.flatMap((times) => times.slice(-compared)));
  const ratio = last / first;
  console.log(
    `comments, page by page: the first ones ${first.toFixed(0)} ms, the thirtieth ${last.toFixed(0)} ms: ${ratio.toFixed(2)} times as long (limit ${limit})`,
  );
  return ratio <= limit;
}
