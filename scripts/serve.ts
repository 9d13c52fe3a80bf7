import { readFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { createServer as createProbe, isIP } from 'node:net';
import { join } from 'node:path';
import { createServer } from 'vite';
import { injectLocalScripts, startPlatform } from '../packages/platform/main.ts';
import { findModuleWarnings, root } from './buildInput.ts';
import { buildLocalClient, serveClient } from './client.ts';
import { runCodegen, watchDocuments } from './runCodegen.ts';
import { findImageWarnings } from './tenantPage.ts';

// The server of `npm start` and, with `--dev`, `npm run dev`: the client and the local platform on one port.
const port = Number(process.env.PORT) || 3000;
// Some systems and compilers set HOST to the machine's name or kind.
const { HOST = '' } = process.env;
const host = isIP(HOST) ? HOST : 'localhost';

const isTaken = (port: number) =>
  new Promise<boolean>((done) => {
    const probe = createProbe();
    probe.once('error', (error: NodeJS.ErrnoException) => done(error.code === 'EADDRINUSE'));
    probe.listen(port, host, () => probe.close(() => done(false)));
  });

/** Serves the sources through Vite, with hot reload. */
async function serveSources() {
  await runCodegen().catch(() => {}); // its output names the error; the other screens still work
  watchDocuments();
  // Pages connect to this host for hot reload, and "0.0.0.0" is none.
  const hmrHost = host === '0.0.0.0' ? undefined : host;
  const vite = await createServer({
    configFile: join(root, 'vite.config.ts'),
    appType: 'custom',
    server: {
      middlewareMode: true,
      hmr: { port: port + 10_000, host: hmrHost },
      watch: { ignored: ['**/.cache/**', '**/.platform/**'] },
    },
  });
  return (request: IncomingMessage, response: ServerResponse) =>
    vite.middlewares(request, response, async () => {
      const path = new URL(request.url ?? '/', 'http://local').pathname;
      const page = path === '/gallery.html' ? 'gallery.html' : 'index.html';
      try {
        const html = await readFile(join(root, 'packages/app', page), 'utf8');
        // By the page's file name: Vite fails on an address with a malformed escape, which the application has to answer.
        const ready = injectLocalScripts(await vite.transformIndexHtml(`/${page}`, html));
        response.writeHead(200, { 'Content-Type': 'text/html; charset=utf-8' });
        response.end(ready);
      } catch (error) {
        response.writeHead(500).end(String(error));
      }
    });
}

// Checked first, since building the client takes a while.
if (await isTaken(port)) {
  let other = port + 1;
  while (await isTaken(other)) other += 1;
  const command = process.argv.includes('--dev') ? 'npm run dev' : 'npm start';
  console.error(`\nPort ${port} is taken by another program. Take the next: PORT=${other} ${command}\n`);
  process.exit(1);
}

const client = process.argv.includes('--dev')
  ? await serveSources()
  : serveClient(process.env.CLIENT_DIR ?? (await buildLocalClient()), injectLocalScripts);

const { url } = await startPlatform({ port, host, client });
console.log(`\n  The application runs at ${url}\n`);
for (const warning of [...findModuleWarnings(), ...findImageWarnings()]) console.warn(`  Look at this again: ${warning}`);
