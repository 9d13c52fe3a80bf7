import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { test as base, expect, type Page } from '@playwright/test';
import type { Intercept } from '../packages/platform/http/intercepts.ts';
import { findLocalClient } from '../scripts/client.ts';

export { expect };

export interface ClientOptions {
  /** Which build the tests of a file run: `test.use({ manifest: 'organization' })`; "sources" is the developers' server. */
  manifest: string;
}

interface Operation {
  at: number;
  operation: string;
  variables: Record<string, unknown>;
  userId: string | null;
  outcome: string;
}

/** A client for the local platform's test control. */
function createControl(url: string) {
  async function call(path: string, body?: object) {
    const init = body && { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(body) };
    const response = await fetch(`${url}/__platform/${path}`, init);
    if (!response.ok) throw new Error(`${path}: ${response.status} ${await response.text()}`);
    return response.json().catch(() => undefined);
  }
  return {
    url,
    reset: () => call('reset', {}),
    operations: (): Promise<Operation[]> => call('operations'),
    /** How often an operation arrived since the reset. */
    count: async (name: string) =>
      ((await call('operations')) as Operation[]).filter(({ operation }) => operation === name).length,
    mail: (): Promise<{ to: string; subject: string; link?: string; code?: string }[]> => call('mail'),
    next: (intercept: Intercept) => call('next', intercept),
    /** Releases the calls that `hold` keeps waiting: an operation's, or all. */
    release: (operation?: string) => call('release', { operation }),
    records: (type: string, id: string, set: object) => call('records', { type, id, set }),
    clock: (to: { now: number } | { advanceMs: number }) => call('clock', to),
  };
}

export type Control = ReturnType<typeof createControl>;

/** Two clones can run tests at the same time, each with a port of its own. */
const firstPort = Number(process.env.E2E_PORT) || 3900;

async function startServer(manifest: string, port: number) {
  const build = manifest === 'sources' ? null : findLocalClient(manifest);
  const state = mkdtempSync(join(tmpdir(), 'platform-'));
  const server = spawn(process.execPath, ['--import', 'tsx', 'scripts/serve.ts', ...(build ? [] : ['--dev'])], {
    cwd: resolve(import.meta.dirname, '..'),
    env: {
      ...process.env,
      PORT: String(port),
      PLATFORM_STATE: state,
      // Chooses the demo world, too.
      MANIFEST: build ? manifest : '',
      ...(build && { CLIENT_DIR: build }),
    },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const ended = once(server, 'exit');
  function clear() {
    server.kill('SIGKILL');
    rmSync(state, { recursive: true, force: true });
  }
  // A worker that times out while the server is starting ends without stopping it.
  process.once('exit', clear);
  await new Promise<void>((ready, fail) => {
    server.stdout.on('data', (text: Buffer) => text.includes('runs at') && ready());
    ended.then(([code]) => fail(new Error(`The platform ended with ${code}.`)));
  });
  return {
    url: `http://localhost:${port}`,
    async stop() {
      server.kill('SIGKILL');
      await ended;
      clear();
    },
  };
}

/** Playwright's `test` with a local platform, which is reset before each test. */
export const test = base.extend<{ platform: Control }, ClientOptions & { serverUrl: string }>({
  manifest: ['velmiranoste', { option: true, scope: 'worker' }],
  // Each worker has a platform of its own, so that tests side by side never share a world.
  serverUrl: [
    async ({ manifest }, use, worker) => {
      if (process.env.E2E_URL) return use(process.env.E2E_URL);
      const server = await startServer(manifest, firstPort + worker.parallelIndex);
      await use(server.url);
      await server.stop();
    },
    { scope: 'worker', timeout: 120_000 },
  ],
  baseURL: ({ serverUrl }, use) => use(serverUrl),
  context: async ({ context }, use) => {
    const missingTexts = new Set<string>();
    context.on('console', (message) => {
      if (message.text().startsWith('Missing text')) missingTexts.add(message.text());
    });
    await use(context);
    expect([...missingTexts]).toEqual([]);
  },
  page: async ({ page }, use) => {
    const { goto: open, reload } = page;
    // A dialog that was just closed still removes its history entry. That would lead back from a page opened at once, or abort
    // its loading. No user is that quick.
    const waitForDialogHistory = async () => {
      const isRemoved = () => !window.history.state?.dialogs;
      await page.waitForFunction(isRemoved, undefined, { timeout: 1000 }).catch(() => undefined);
    };
    page.goto = async (...address) => {
      await waitForDialogHistory();
      return open.apply(page, address);
    };
    page.reload = async (...options) => {
      await waitForDialogHistory();
      return reload.apply(page, options);
    };
    await use(page);
  },
  platform: [
    async ({ serverUrl }, use) => {
      const control = createControl(serverUrl);
      await control.reset();
      await use(control);
    },
    { auto: true },
  ],
});

/** Closes a message once it is there. The next one wouldn't appear before. */
export const closeMessage = (page: Page, text: string) =>
  page.getByRole('alert').filter({ hasText: text }).getByRole('button').click();

export const closeNetworkError = (page: Page) => closeMessage(page, 'ネットワークエラー');

/** Signs a demo account in through the login form. */
export async function signIn(page: Page, account: 'rich' | 'edge' | 'empty' | 'other' | 'artist') {
  await page.goto('/login');
  await page.getByLabel('メールアドレス').fill(`${account}@example.com`);
  await page.getByLabel('パスワード', { exact: true }).fill('demo-password-1');
  await page.getByRole('button', { name: 'ログイン', exact: true }).click();
  await page.waitForURL((url) => url.pathname !== '/login');
}

/** The next answer to a GraphQL operation that reaches the page. */
export const waitForAnswer = (page: Page, operation: string) =>
  page.waitForResponse((response) => !!response.request().postData()?.includes(`"operationName":"${operation}"`));

/** Ends an account's sessions, as a new password on another device does. */
export async function endSessions(page: Page, platform: Control, account: string) {
  // A pending request of this page would otherwise redirect to the login before the next tap.
  await page.waitForLoadState('networkidle');
  await platform.records('Account', account, { sessionsSince: Date.now() });
}

/**
 * Aborts the first request for a file. The route stays: Chromium may never finish loading a file that is requested just when the
 * last route is removed.
 */
export async function abortFirstRequest(page: Page, file: string | RegExp) {
  let isAborted = false;
  await page.route(file, (route) => {
    if (isAborted) return route.continue();
    isAborted = true;
    return route.abort();
  });
  return () => isAborted;
}

/** Creates an image to choose in a file picker. */
export async function createImage(page: Page) {
  const data = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 100, height: 160 });
    return canvas.toDataURL('image/png').split(',')[1] ?? '';
  });
  return { name: 'front.png', mimeType: 'image/png', buffer: Buffer.from(data, 'base64') };
}
