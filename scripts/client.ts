import {
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, resolve, sep } from 'node:path';
import { promisify } from 'node:util';
import { gzip, gzipSync } from 'node:zlib';
import { build } from 'vite';
import { root } from './buildInput.ts';
import { runCodegen } from './runCodegen.ts';

const sources = [
  'packages/app',
  'packages/ui',
  'tenants',
  'scripts',
  'package.json',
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

const builds = resolve(root, '.cache/client');

/** In milliseconds. No command takes that long, so an older build is no longer in use. */
const oldAge = 15 * 60_000;

interface Build {
  /** The sources and settings that it was built from. */
  state: string;
  folder: string;
}

const recordOf = (manifest: string) => join(builds, `${manifest}.json`);

function lastBuild(manifest: string): Build | undefined {
  const record = recordOf(manifest);
  return existsSync(record) ? JSON.parse(readFileSync(record, 'utf8')) : undefined;
}

/** The folder of the tenant's last build, which another process has made. */
export function findLocalClient(manifest: string) {
  const build = lastBuild(manifest);
  if (!build) throw new Error(`The client "${manifest}" has not been built.`);
  return build.folder;
}

/**
 * Builds the client for the local platform, unless the last build has the same sources. Returns its folder. Several commands may
 * do so at the same time: each build has a folder of its own, and is recorded only once it is complete.
 */
export async function buildLocalClient(manifest = process.env.MANIFEST || 'velmiranoste') {
  await runCodegen();
  const state = JSON.stringify({
    changed: Math.max(...sources.map((path) => newestChange(join(root, path)))),
    settings: process.env.APP_SETTINGS,
    environment: process.env.APP_ENVIRONMENT,
  });
  const last = lastBuild(manifest);
  if (last?.state === state && existsSync(last.folder)) return last.folder;

  mkdirSync(builds, { recursive: true });
  const folder = mkdtempSync(join(builds, `${manifest}-`));
  process.env.MANIFEST = manifest;
  await build({
    root: join(root, 'packages/app'),
    configFile: join(root, 'vite.config.ts'),
    logLevel: 'warn',
    build: { outDir: folder },
  });
  const draft = `${folder}.json`;
  writeFileSync(draft, JSON.stringify({ state, folder } satisfies Build));
  renameSync(draft, recordOf(manifest));
  removeOldBuilds();
  return folder;
}

function removeOldBuilds() {
  const names = readdirSync(builds);
  const known = names.filter((name) => name.endsWith('.json')).map((name) => lastBuild(name.slice(0, -5))?.folder);
  for (const folder of names.map((name) => join(builds, name))) {
    const stat = statSync(folder, { throwIfNoEntry: false });
    if (!stat?.isDirectory() || known.includes(folder) || Date.now() - stat.mtimeMs < oldAge) continue;
    rmSync(folder, { recursive: true, force: true });
  }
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

/** A build's files by URL path, kept in memory, since a later build may delete the folder. */
function readFiles(folder: string) {
  const names = readdirSync(folder, { recursive: true, encoding: 'utf8' });
  return new Map(
    names.flatMap((name) => {
      const file = join(folder, name);
      const stat = statSync(file);
      if (!stat.isFile()) return [];
      const type = contentTypes[extname(file)] ?? 'application/octet-stream';
      const body = readFileSync(file);
      let zipping: Promise<Buffer> | undefined;
      const zip = () => (zipping ??= promisify(gzip)(body));
      const changed = stat.mtime.toUTCString();
      return [[`/${name.split(sep).join('/')}`, { type, body, changed, zip: /text|json|xml|wasm/.test(type) ? zip : undefined }]];
    }),
  );
}

/** Serves a built client as a single-page application: its files, and the entry page for all other paths. */
export function serveClient(folder: string, changePage: (html: string) => string) {
  const files = readFiles(folder);
  const page = changePage(String(files.get('/index.html')?.body));
  const zippedPage = gzipSync(page);
  return async (request: IncomingMessage, response: ServerResponse) => {
    const path = readPath(request.url);
    const file = files.get(path);
    const zips = /\bgzip\b/.test(String(request.headers['accept-encoding']));
    if (file) {
      const isImmutable = path.startsWith('/assets/') && /-[0-9a-f]{8}\./.test(path);
      const headers = {
        'Content-Type': file.type,
        'Cache-Control': isImmutable ? 'public, max-age=31536000, immutable' : 'no-cache',
        'Last-Modified': file.changed,
        Vary: 'Accept-Encoding',
      };
      if (request.headers['if-modified-since'] === file.changed) {
        response.writeHead(304, headers).end();
        return;
      }
      const zipped = zips && (await file.zip?.());
      response.writeHead(200, { ...headers, ...(zipped && { 'Content-Encoding': 'gzip' }) }).end(zipped || file.body);
      return;
    }
    // A page of an older release requests chunks that are gone. It must not get the entry page in their place.
    if (path.startsWith('/assets/')) {
      response.writeHead(404).end();
      return;
    }
    const headers = { 'Content-Type': 'text/html; charset=utf-8', 'Cache-Control': 'no-cache', Vary: 'Accept-Encoding' };
    response.writeHead(200, { ...headers, ...(zips && { 'Content-Encoding': 'gzip' }) }).end(zips ? zippedPage : page);
  };
}
