import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { createReadStream } from 'node:fs';
import { readFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, resolve } from 'node:path';
import { pipeline } from 'node:stream';
import { createGzip } from 'node:zlib';
import { build } from 'vite';
import { root } from './buildInput.ts';
import { runCodegen } from './runCodegen.ts';

const sources = [
  'packages/app',
  'packages/ui',
  'public',
  'scripts',
  'package-lock.json',
  'vite.config.ts',
  'packages/platform/settings.json',
];

function newestChange(path: string): number {
  const stat = statSync(path);
  if (!stat.isDirectory()) return stat.mtimeMs;
  const inner = readdirSync(path).filter((name) => name !== 'node_modules' && !name.includes('.generated.'));
  return Math.max(stat.mtimeMs, ...inner.map((name) => newestChange(join(path, name))));
}

/** Builds the client for the local platform unless the last build is of the same sources. Gives its folder. */
export async function buildLocalClient(manifest = process.env.MANIFEST || 'velmiranoste') {
  const folder = resolve(root, process.env.OUT_DIR ?? join('.cache/client', manifest));
  const stamp = join(folder, 'stamp.json');
  const state = JSON.stringify({
    changed: Math.max(...sources.map((path) => newestChange(join(root, path)))),
    settings: process.env.APP_SETTINGS,
    environment: process.env.APP_ENVIRONMENT,
  });
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === state) return folder;
  await runCodegen();
  process.env.MANIFEST = manifest;
  process.env.OUT_DIR = folder;
  await build({ root: join(root, 'packages/app'), configFile: join(root, 'vite.config.ts'), logLevel: 'warn' });
  delete process.env.OUT_DIR;
  writeFileSync(stamp, state);
  return folder;
}

const contentTypes: Record<string, string> = {
  '.js': 'text/javascript',
  '.mjs': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.svg': 'image/svg+xml',
  '.wasm': 'application/wasm',
  '.txt': 'text/plain; charset=utf-8',
  '.xml': 'application/xml',
};

/** An address with a malformed escape names no file; the app shows its not-found screen. */
function readPath(url = '/') {
  try {
    return decodeURIComponent(new URL(url, 'http://local').pathname);
  } catch {
    return '/';
  }
}

/** Serves a built client: its files, and for every address of a screen the entry page. */
export function serveClient(folder: string, changePage: (html: string) => string) {
  return async (request: IncomingMessage, response: ServerResponse) => {
    const path = readPath(request.url);
    const file = resolve(folder, `.${path}`);
    const found = file.startsWith(folder) && path !== '/' ? statSync(file, { throwIfNoEntry: false }) : undefined;
    if (found?.isFile()) {
      const type = contentTypes[extname(file)] ?? 'application/octet-stream';
      const unchanging = path.startsWith('/assets/') && /-[0-9a-f]{8}\./.test(path);
      const changed = found.mtime.toUTCString();
      const headers = {
        'Content-Type': type,
        'Cache-Control': unchanging ? 'public, max-age=31536000, immutable' : 'no-cache',
        'Last-Modified': changed,
        Vary: 'Accept-Encoding',
      };
      if (request.headers['if-modified-since'] === changed) {
        response.writeHead(304, headers).end();
        return;
      }
      const zips = /text|json|xml|wasm/.test(type) && /\bgzip\b/.test(String(request.headers['accept-encoding']));
      response.writeHead(200, { ...headers, ...(zips && { 'Content-Encoding': 'gzip' }) });
      // Whoever leaves the page closes the connection; that is no fault.
      if (zips) pipeline(createReadStream(file), createGzip(), response, () => {});
      else pipeline(createReadStream(file), response, () => {});
      return;
    }
    // A page of an older release asks for bundles that are gone; the entry page in their place would only confuse it.
    if (path.startsWith('/assets/')) {
      response.writeHead(404).end();
      return;
    }
    response.writeHead(200, { 'Content-Type': 'text/html; charset=utf-8', 'Cache-Control': 'no-cache' });
    response.end(changePage(await readFile(join(folder, 'index.html'), 'utf8')));
  };
}
