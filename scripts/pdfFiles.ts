import { readdirSync, readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import type { Plugin } from 'vite';
import { root } from './buildInput.ts';

const source = resolve(root, 'node_modules/pdfjs-dist');
const { version } = JSON.parse(readFileSync(join(source, 'package.json'), 'utf8'));
const folder = `assets/pdf-${version}`;

/** Without these files, PDF.js leaves out the Japanese text of fonts that aren't embedded, and some images. */
const files = ['cmaps', 'standard_fonts', 'wasm', 'iccs'].flatMap((part) =>
  readdirSync(join(source, part)).map((name) => `${part}/${name}`),
);

/** A Vite plugin that serves the files which PDF.js fetches while it renders, from our own origin and of the same version. */
export function pdfFiles(): Plugin {
  return {
    name: 'pdf-files',
    // PDF.js's standard build runs only in browsers of this year.
    config: () => ({ resolve: { alias: [{ find: /^pdfjs-dist$/, replacement: 'pdfjs-dist/legacy/build/pdf.mjs' }] } }),
    configureServer(server) {
      server.middlewares.use(`/${folder}`, (request, response, next) => {
        const file = files.find((name) => request.url === `/${name}`);
        if (!file) return next();
        response.end(readFileSync(join(source, file)));
      });
    },
    generateBundle() {
      for (const name of files)
        this.emitFile({ type: 'asset', fileName: `${folder}/${name}`, source: readFileSync(join(source, name)) });
    },
  };
}
