import type { Browser } from '@playwright/test';
import { injectLocalScripts, startPlatform } from '../packages/platform/main.ts';
import { resetWorld } from '../packages/platform/world/world.ts';
import { median, readWork, signIn } from './benchTools.ts';
import { buildLocalClient, serveClient } from './client.ts';

/** How much more work a like on the home may be than one in the list of posts. */
const limit = 2;
/** The first likes load bundles. */
const warmUp = 3;
/** Single likes differ by far more than the limit. */
const rounds = 60;

/** Opens a page with posts. Returns a function that toggles the first one's like and returns the CPU time in milliseconds. */
async function openPosts(browser: Browser, baseURL: string, path: string) {
  const context = await browser.newContext({ baseURL, viewport: { width: 390, height: 844 }, locale: 'ja-JP' });
  const page = await context.newPage();
  await signIn(page);
  await page.goto(path);
  // Looked up once: on a long page, that is work as well.
  const heart = await page.getByRole('article').getByRole('button', { name: 'いいね' }).first().elementHandle();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' });

  return async () => {
    const before = await readWork(devtools);
    const answer = page.waitForResponse((response) => /likePost/i.test(response.request().postData() ?? ''));
    await heart?.dispatchEvent('click');
    await (await answer).finished();
    await page.evaluate(() => new Promise((done) => requestIdleCallback(done)));
    return (await readWork(devtools)) - before;
  };
}

/** Compares the CPU time of a like on the home with one in the list of posts. */
export async function benchLikes(browser: Browser, manifest: string, list: string) {
  process.env.MANIFEST = manifest; // chooses the demo world, too
  const client = serveClient(await buildLocalClient(manifest), injectLocalScripts);
  const platform = await startPlatform({ port: 0, host: 'localhost', client });
  resetWorld();

  // Both before the first like: it may be the same post, and each page has to expect the count that comes.
  const [likeOnHome, likeInList] = [
    await openPosts(browser, platform.url, '/home'),
    await openPosts(browser, platform.url, list),
  ];
  const works: [number, number][] = [];
  for (let round = -warmUp; round < rounds; round += 1) {
    const work: [number, number] = [await likeInList(), await likeOnHome()];
    if (round >= 0) works.push(work);
  }
  for (const context of browser.contexts()) await context.close();
  await platform.close();

  const [inList, onHome] = [median(works.map(([work]) => work)), median(works.map(([, work]) => work))];
  // Of each round, or a moment's load would be in it.
  const ratio = median(works.map(([inList, onHome]) => onHome / inList));
  console.log(
    `a like, build "${manifest}": in the list of posts ${inList.toFixed(0)} ms, on the home ${onHome.toFixed(0)} ms: ${ratio.toFixed(2)} times as much (limit ${limit})`,
  );
  return ratio <= limit;
}
