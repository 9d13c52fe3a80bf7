import type { Browser, CDPSession } from '@playwright/test';
import { publish } from '../packages/platform/graphql/topics.ts';
import { injectLocalScripts, startPlatform } from '../packages/platform/main.ts';
import type { Comment } from '../packages/platform/world/comments.ts';
import { liveStreams } from '../packages/platform/world/liveStreams.ts';
import { median, readWork, signIn } from './benchTools.ts';
import { buildLocalClient, serveClient } from './client.ts';

/**
 * How much more work a star's stream may be for the page than a calm one. It is 4.6 to 6.8 times as much from run to run, and 15
 * to 20 times if each event renders on its own, or all gifts do.
 */
const limit = 10;
const rounds = 5;
/** How long a measurement takes, in milliseconds. */
const measuringTime = 3000;

/** Events per second. */
const calm = { comments: 1, gifts: 0.2, hearts: 0.5, visits: 0.5 };
const busy = { comments: 50, gifts: 20, hearts: 10, visits: 10 };

/** Seconds of the busy stream that are sent before the first measurement. */
const warmUp = 60;

const pause = (time: number) => new Promise((done) => setTimeout(done, time));

/** Publishes the events of a stream. They aren't stored, or the platform would be measured. */
function publishEvents(id: string, rates: typeof calm) {
  let number = 0;
  function comment(tip?: Comment['tip']) {
    number += 1;
    const fields = { id: `${id}-${number}`, subject: `LiveStream:${id}`, authorId: 'user-other', content: `Comment ${number}` };
    publish(`commented ${id}`, { ...fields, tip, createdAt: Date.now() } satisfies Comment);
  }
  const count = (topic: string) => publish(`${topic} ${id}`, { __typename: 'Count', count: (number += 1) });
  const publishers = {
    comments: () => comment(),
    gifts: () => comment({ points: 100 }),
    hearts: () => count('liked'),
    visits: () => count('audience'),
  };
  const due = { comments: 0, gifts: 0, hearts: 0, visits: 0 };
  function publishFor(time: number) {
    for (const kind of Object.keys(publishers) as (keyof typeof publishers)[])
      for (due[kind] += rates[kind] * time; due[kind] >= 1; due[kind] -= 1) publishers[kind]();
  }
  let last = Date.now();
  const timer = setInterval(() => {
    const now = Date.now();
    publishFor((now - last) / 1000);
    last = now;
  }, 10);
  return { publishFor, stop: () => clearInterval(timer) };
}

/** Compares the CPU time of a busy live stream with that of a calm one, side by side. */
export async function benchStream(browser: Browser) {
  // The usual tenant has no streams.
  const client = serveClient(await buildLocalClient('full'), injectLocalScripts);
  const platform = await startPlatform({ port: 0, host: 'localhost', client });

  async function watch(id: string, rates: typeof calm) {
    const startedAt = Date.now();
    const counts = { likeCount: 0, subscriberCount: 0, tipTotal: 0 };
    const times = { createdAt: startedAt, startedAt, endedAt: null };
    liveStreams.put({ id, artistId: 'artist-1', isPremium: false, status: 'live', ...times, ...counts });
    const context = await browser.newContext({ baseURL: platform.url, viewport: { width: 390, height: 844 }, locale: 'ja-JP' });
    const page = await context.newPage();
    await signIn(page);
    await page.goto(`/live/${id}`);
    const stream = publishEvents(id, rates);
    await page.getByText('Comment').first().waitFor();
    const devtools = await context.newCDPSession(page);
    await devtools.send('Performance.enable', { timeDomain: 'threadTicks' });
    return { ...stream, context, devtools };
  }

  /** The page's CPU time per second, in milliseconds. */
  async function measure(devtools: CDPSession) {
    const [before, start] = [await readWork(devtools), Date.now()];
    await pause(measuringTime);
    return (1000 * ((await readWork(devtools)) - before)) / (Date.now() - start);
  }

  const streams = [await watch('calm', calm), await watch('busy', busy)] as const;
  for (let second = 0; second < warmUp; second += 1) {
    streams[1].publishFor(1);
    await pause(100);
  }
  const works: [number, number][] = [];
  for (let round = 0; round < rounds; round += 1)
    works.push([await measure(streams[0].devtools), await measure(streams[1].devtools)]);
  for (const { stop, context } of streams) {
    stop();
    await context.close();
  }
  await platform.close();

  const [calmWork, busyWork] = [median(works.map(([work]) => work)), median(works.map(([, work]) => work))];
  const ratio = busyWork / calmWork;
  console.log(
    `live stream, work for each second: calm ${calmWork.toFixed(0)} ms, a star's ${busyWork.toFixed(0)} ms: ${ratio.toFixed(2)} times as much (limit ${limit})`,
  );
  return ratio <= limit;
}
