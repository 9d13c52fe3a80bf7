import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { type Browser, test as base, expect, type Locator, type Page } from '@playwright/test';
import type { Plan } from '../packages/platform/http/plans.ts';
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

/** The local platform's test control. */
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
    next: (plan: Plan) => call('next', plan),
    /** Lets the answers go that `hold` keeps back: an operation's, or all. */
    release: (operation?: string) => call('release', { operation }),
    records: (type: string, id: string, set: object) => call('records', { type, id, set }),
    clock: (to: { now: number } | { advanceMs: number }) => call('clock', to),
  };
}

export type Control = ReturnType<typeof createControl>;

/** Two clones can test side by side, each from a port of its own. */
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
  // A worker whose time is up while the server still starts ends without stopping it.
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

/**
 * The application passes over what nobody can have seen before pressing it: a dialog's button in the moment in which it opens,
 * or what has just come to the place that was pressed last. So clicks look first there, as people do. `page.mouse` doesn't.
 */
async function lookBeforeClicks(browser: Browser) {
  const page = await browser.newPage();
  const locators = Object.getPrototypeOf(page.locator('html')) as Locator;
  await page.close();
  const lastPlaces = new WeakMap<Page, { x: number; y: number }>();
  for (const name of ['click', 'dblclick'] as const) {
    const press = locators[name];
    locators[name] = async function (this: Locator, options) {
      const look = async () => {
        await this.hover({ position: options?.position, timeout: options?.timeout });
        return this.evaluate((element) => {
          const { left, top, width, height } = element.getBoundingClientRect();
          const isOpening = !!element.closest('.MuiModal-root')?.getAnimations().length;
          return { x: left + width / 2, y: top + height / 2, isOpening };
        });
      };
      let place = await look();
      const last = lastPlaces.get(this.page());
      if (last && Math.hypot(place.x - last.x, place.y - last.y) < 50) await this.page().waitForTimeout(1000);
      while (place.isOpening) place = await look();
      lastPlaces.set(this.page(), place);
      return press.call(this, options);
    };
  }
}

export const test = base.extend<{ platform: Control }, ClientOptions & { serverUrl: string; looks: void }>({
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
  looks: [
    async ({ browser }, use) => {
      await lookBeforeClicks(browser);
      await use();
    },
    { scope: 'worker', auto: true },
  ],
  baseURL: ({ serverUrl }, use) => use(serverUrl),
  context: async ({ context }, use) => {
    const missing = new Set<string>();
    context.on('console', (message) => message.text().startsWith('Missing text') && missing.add(message.text()));
    await use(context);
    expect([...missing]).toEqual([]);
  },
  page: async ({ page }, use) => {
    const open = page.goto.bind(page);
    // A dialog that has just been closed still takes its entry out of the history, which would lead back from the new page.
    // Nobody types an address that quickly.
    page.goto = async (...address) => {
      const isOut = () => !window.history.state?.dialogs;
      await page.waitForFunction(isOut, undefined, { timeout: 1000 }).catch(() => undefined);
      return open(...address);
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

/** Signs a demo account in through the login form, as a person does. */
export async function signIn(page: Page, account: 'rich' | 'edge' | 'empty' | 'other' | 'artist') {
  await page.goto('/login');
  await page.getByLabel('メールアドレス').fill(`${account}@example.com`);
  await page.getByLabel('パスワード', { exact: true }).fill('demo-password-1');
  await page.getByRole('button', { name: 'ログイン', exact: true }).click();
  await page.waitForURL((url) => url.pathname !== '/login');
}

/** Ends an account's sessions, as a new password on another device does. */
export async function endSessions(page: Page, platform: Control, account: string) {
  // A request of this page that is still under way would lead to the login before the next tap.
  await page.waitForLoadState('networkidle');
  await platform.records('Account', account, { sessionsSince: Date.now() });
}

/** A picture to choose in a file picker. */
export async function drawPicture(page: Page) {
  const data = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 100, height: 160 });
    return canvas.toDataURL('image/png').split(',')[1] ?? '';
  });
  return { name: 'front.png', mimeType: 'image/png', buffer: Buffer.from(data, 'base64') };
}
