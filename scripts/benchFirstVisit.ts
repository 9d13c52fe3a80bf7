import type { Browser, BrowserContextOptions } from '@playwright/test';
import { median, signIn } from './benchTools.ts';

/** How much longer than the welcome page the home may take, with its texts and the artist's image. */
const limit = 4;
/** Single ratios are between 2.3 and 4.3 on a busy machine. */
const rounds = 7;

/** A slow mobile connection: latency in milliseconds, throughput in bytes per second. */
const connection = { offline: false, latency: 150, downloadThroughput: 1_600_000 / 8, uploadThroughput: 750_000 / 8 };

/** A timeout in milliseconds, far longer than any visit takes, even on a busy machine. */
const visitTimeout = 30_000;

/** What a cheap phone takes for `work`, in milliseconds. */
const phoneTime = 45;

/** Sorts some rows and returns the milliseconds: how fast this machine is at the moment. Runs in the page. */
function work() {
  const times = Array.from({ length: 9 }, () => {
    const started = performance.now();
    const rows = Array.from({ length: 20_000 }, (_, index) => ({ id: `row-${(index * 7919) % 20_011}` }));
    JSON.parse(JSON.stringify(rows)).sort((one: { id: string }, other: { id: string }) => (one.id < other.id ? -1 : 1));
    return performance.now() - started;
  });
  return times.sort((one, other) => one - other)[4] ?? 0;
}

/**
 * Compares a first visit to the home with one to the welcome page, on a cheap phone with a slow connection. The next visit after
 * a release is like a first one.
 */
export async function benchFirstVisit(browser: Browser, baseURL: string) {
  const phone: BrowserContextOptions = { baseURL, viewport: { width: 390, height: 844 }, locale: 'ja-JP' };

  /**
   * The CPU throttling that makes this machine as slow as a cheap phone. At a fixed rate, a busy machine would be slower than any
   * phone, but the connection wouldn't.
   */
  async function readRate() {
    const page = await browser.newPage();
    const rate = Math.max(1, phoneTime / (await page.evaluate(work)));
    await page.close();
    return rate;
  }

  /** Opens a page; returns after how many milliseconds each of `shown` became true. */
  async function visit(rate: number, path: string, storageState: typeof phone.storageState, ...shown: (() => boolean)[]) {
    const context = await browser.newContext({ ...phone, storageState });
    const page = await context.newPage();
    const devtools = await context.newCDPSession(page);
    await devtools.send('Network.enable');
    await devtools.send('Network.emulateNetworkConditions', connection);
    await devtools.send('Emulation.setCPUThrottlingRate', { rate });
    await page.goto(path, { waitUntil: 'commit' });
    const times = await Promise.all(
      shown.map(async (isShown) => {
        const time = await page.waitForFunction(`(${isShown})() && performance.now()`, undefined, { timeout: visitTimeout });
        return Number(await time.jsonValue());
      }),
    );
    await context.close();
    return times;
  }

  /** Tries a second time: Chromium's simulated slow connection sometimes hangs, although the server has sent everything. */
  const visitWithRetry = (...given: Parameters<typeof visit>) =>
    visit(...given).catch((error: unknown) => {
      console.log(`once more, since ${given[1]} never came: ${error}`);
      return visit(...given);
    });

  const first = await browser.newContext(phone);
  await signIn(await first.newPage());
  const session = await first.storageState();
  await first.close();
  // Of all that is stored, only the session: the cache is empty on a first visit.
  for (const origin of session.origins)
    origin.localStorage = origin.localStorage.filter(({ name }) => /^(signedIn$|firebase:authUser:)/.test(name));

  const isWelcome = () => document.querySelector('main a[href="/login"]') !== null;
  const hasTexts = () => document.querySelector('main article') !== null;
  const hasPicture = () =>
    [...document.querySelectorAll('main section div')].some((part) =>
      getComputedStyle(part).backgroundImage.includes('/storage/artists/'),
    );

  const times: { welcome: number; texts: number; picture: number; ratio: number }[] = [];
  for (let round = 0; round < rounds; round += 1) {
    // The same for both pages, or a moment's load would be in their ratio.
    const rate = await readRate();
    const [welcome = Number.NaN] = await visitWithRetry(rate, '/top', undefined, isWelcome);
    const [texts = Number.NaN, picture = Number.NaN] = await visitWithRetry(rate, '/home', session, hasTexts, hasPicture);
    times.push({ welcome, texts, picture, ratio: Math.max(texts, picture) / welcome });
  }
  const medianOf = (part: keyof (typeof times)[number]) => median(times.map((each) => each[part]));
  const ratio = medianOf('ratio');
  console.log(
    `first visit on a slow phone: welcome ${medianOf('welcome').toFixed(0)} ms; home, texts ${medianOf('texts').toFixed(0)} ms, artist's picture ${medianOf('picture').toFixed(0)} ms: ${ratio.toFixed(2)} times as long (limit ${limit})`,
  );
  return ratio <= limit;
}
