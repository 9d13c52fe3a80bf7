import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { injectLocalScripts, startPlatform } from '../packages/platform/main.ts';
import { benchFirstVisit } from './benchFirstVisit.ts';
import { benchFurtherPages } from './benchFurtherPages.ts';
import { benchLongList } from './benchLongList.ts';
import { benchStream } from './benchStream.ts';
import { buildLocalClient, serveClient } from './client.ts';
import { findBrowser } from './findBrowser.ts';
import { openSecureFront } from './secureFront.ts';

// Times in a real browser. Each is judged by another one of the same run: machines differ.
const state = await mkdtemp(join(tmpdir(), 'platform-'));
process.env.PLATFORM_STATE = state;
const client = serveClient(await buildLocalClient(), injectLocalScripts);
const platform = await startPlatform({ port: 0, host: 'localhost', client });
const front = await openSecureFront(platform.url);
const browser = await chromium.launch({
  ...findBrowser(),
  args: [`--ignore-certificate-errors-spki-list=${front.keyHash}`],
});

const outcomes = [
  await benchLongList(browser, platform.url),
  await benchFurtherPages(browser, platform.url),
  await benchFirstVisit(browser, front.url),
  await benchStream(browser),
];
await browser.close();
front.close();
await platform.close();
await rm(state, { recursive: true, force: true });
process.exit(outcomes.every(Boolean) ? 0 : 1);
