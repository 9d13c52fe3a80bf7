import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { benchFirstVisit } from './benchFirstVisit.ts';
import { buildLocalClient, serveClient } from './client.ts';
import { findBrowser } from './findBrowser.ts';

// Benchmarks in a real browser. Each compares two measurements of the same run, since machines differ.
const state = await mkdtemp(join(tmpdir(), 'platform-'));
process.env.PLATFORM_STATE = state; // read as soon as the platform is imported, by most benches too
const { injectLocalScripts, startPlatform } = await import('../packages/platform/main.ts');
const { benchFurtherPages } = await import('./benchFurtherPages.ts');
const { benchLikes } = await import('./benchLikes.ts');
const { benchLongList } = await import('./benchLongList.ts');
const { benchStream } = await import('./benchStream.ts');

const client = serveClient(await buildLocalClient(), injectLocalScripts);
const platform = await startPlatform({ port: 0, host: 'localhost', client });
const browser = await chromium.launch(findBrowser());

const outcomes = [
  await benchLongList(browser, platform.url),
  await benchFurtherPages(browser, platform.url),
  await benchFirstVisit(browser, platform.url),
  await benchStream(browser),
  // Last, since they begin other demo worlds.
  await benchLikes(browser, 'velmiranoste', '/posts'),
  await benchLikes(browser, 'organization', '/artists/artist-1/posts'),
];
await browser.close();
await platform.close();
await rm(state, { recursive: true, force: true });
process.exit(outcomes.every(Boolean) ? 0 : 1);
