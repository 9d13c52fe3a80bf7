import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { type AddressInfo, createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { screens } from '../e2e/screens.ts';
import { buildLocalClient, serveClient } from './client.ts';

// Opens the fans' screens in WebKit, as a signed-in fan. Every browser of an iPhone is WebKit, but the browser tests run in
// Chromium.

/** In milliseconds. Far longer than any page takes, even on a busy machine. */
const timeout = 60_000;

/** All fans' screens but those that need some preparation. */
const fanPaths = screens.rich.filter((visit) => typeof visit === 'string');
// Some errors at start-up happen only now and then.
const paths = [...fanPaths, ...Array<string>(40).fill('/wallet')];

const state = mkdtempSync(join(tmpdir(), 'platform-'));
process.env.PLATFORM_STATE = state; // read as soon as the platform is imported
const { injectLocalScripts, startPlatform } = await import('../packages/platform/main.ts');
const client = serveClient(await buildLocalClient(), injectLocalScripts);
const platform = await startPlatform({ port: 0, host: 'localhost', client });

// The driver can't look for a free port itself.
const probe = createServer().listen(0, '127.0.0.1');
await once(probe, 'listening');
const { port } = probe.address() as AddressInfo;
await new Promise((closed) => probe.close(closed));
const driver = spawn('WebKitWebDriver', [`--port=${port}`], { stdio: 'ignore' });
process.once('exit', () => {
  driver.kill();
  rmSync(state, { recursive: true, force: true });
});

/** Sends a command of WebDriver. */
async function send<Value>(path: string, body?: object, method = body ? 'POST' : 'GET'): Promise<Value> {
  const signal = AbortSignal.timeout(timeout);
  const response = await fetch(`http://127.0.0.1:${port}/${path}`, { method, body: JSON.stringify(body), signal });
  const { value } = await response.json();
  if (!response.ok) throw new Error(`${path}: ${value.message}`);
  return value;
}

/**
 * Repeats a check until it returns a value. A failed one is repeated, too: the driver may not be up yet, and now and then it can't
 * parse a script's result.
 */
async function waitFor<Value>(what: string, check: () => Promise<Value | false>) {
  const end = Date.now() + timeout;
  let cause: unknown;
  while (Date.now() < end) {
    try {
      const value = await check();
      if (value) return value;
    } catch (error) {
      cause = error;
    }
    await pause(50);
  }
  throw new Error(`${what} never came.`, { cause });
}

await waitFor('WebKitWebDriver', () => send('status'));
const capabilities = { alwaysMatch: { timeouts: { implicit: timeout } } };
let session = '';
const open = (path: string) => send(`${session}/url`, { url: platform.url + path });
const run = <Value>(inPage: () => Value) => send<Value>(`${session}/execute/sync`, { script: `return (${inPage})()`, args: [] });

async function type(field: string, typed: string) {
  const element = await send<Record<string, string>>(`${session}/element`, { using: 'css selector', value: field });
  await send(`${session}/element/${Object.values(element)[0]}/value`, { text: typed });
}

/** The path and heading of the page once it has loaded; false while it is empty or shows skeletons. Runs in the page. */
function readPage() {
  const skeletons = [...document.querySelectorAll('main .MuiSkeleton-root')];
  if (skeletons.some((part) => part.checkVisibility({ visibilityProperty: true }))) return false;
  const heading = document.querySelector('h1')?.textContent ?? '';
  return Boolean(document.querySelector('main')?.textContent.trim()) && { path: location.pathname, heading };
}

/** Opens a new browser and signs in. The driver allows one at a time. */
async function startSession() {
  if (session) await send(session, undefined, 'DELETE');
  session = `session/${(await send<{ sessionId: string }>('session', { capabilities })).sessionId}`;
  await open('/login');
  await type('input[type=email]', 'rich@example.com');
  await type('input[type=password]', 'demo-password-1\uE007'); // Enter
  await waitFor('The home', () => run(() => location.pathname !== '/login'));
}

/** Whether WebKit itself didn't answer. Now and then it hangs at a page with a video, and then loads no other in that session. */
const isHung = (error: unknown): boolean => error instanceof Error && (error.name === 'TimeoutError' || isHung(error.cause));

async function visit(path: string) {
  await open(path);
  return waitFor(path, () => run(readPage));
}

await startSession();
let lost = 0;
for (const path of paths) {
  const end = await visit(path).catch(async (error) => {
    if (!isHung(error)) throw error;
    await startSession();
    return visit(path);
  });
  if (end.path === path.replace(/\?.*/, '') && !/^(404|500) /.test(end.heading)) continue;
  console.log(`${path} ended at ${end.path}, "${end.heading}"`);
  lost += 1;
}
console.log(`WebKit: of ${paths.length} pages that a signed-in fan opened, ${lost} ended elsewhere`);
process.exit(lost ? 1 : 0);
