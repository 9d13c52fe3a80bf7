/*
 * Builds the client, adds up the compressed scripts that each listed visit loads, and prints the
 * totals with the largest files. The scripts come from the entry page and from the build's
 * manifest, followed from import to import. Only the first visit is held to the limit, and it
 * decides the exit code.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { buildLocalClient } from './client.ts';

/** Limit for the JavaScript of a newcomer's first load, in KB as sent (gzip). */
const limit = 180;

interface Chunk {
  /**
   * `file` is a path in the build, while `imports` holds keys of the manifest.
   */
  file: string;
  imports?: string[];
}

const folder = await buildLocalClient();
const chunks: Record<string, Chunk> = JSON.parse(readFileSync(join(folder, '.vite/manifest.json'), 'utf8'));

/** The entry page's scripts, and the router, which every visit loads at once. */
const html = readFileSync(join(folder, 'index.html'), 'utf8');
/**
 * The leading slash is left out, so that these paths equal those of the manifest and no file
 * counts twice.
 */
const entry = [...html.matchAll(/<script[^>]* src="\/(assets\/[^"]+)"/g)].map(([, file = '']) => file);
const router = 'root/AppRouter.tsx';

/** Modules that the first screen of each visit also needs. */
const visits = {
  'a newcomer opens the welcome page': ['features/accounts/Top/TopTemplate.tsx'],
  'a newcomer opens the login page': ['features/accounts/Login/LoginTemplate.tsx'],
  "a fan opens the artist's home": [
    'features/home/tabs/ArtistNavigationContainer.tsx',
    'features/home/ArtistTop/ArtistTopView.tsx',
    'core/auth/firebaseApp.ts',
    'data/client/useGraphqlClient.ts',
    'screens.ts',
  ],
};

function collect(name: string, files: Set<string>) {
  const chunk = chunks[name];
  if (!chunk) throw new Error(`The build has no bundle for ${name}.`);
  // Ends shared and circular imports.
  if (files.has(chunk.file)) return;
  files.add(chunk.file);
  chunk.imports?.forEach((other) => collect(other, files));
}

const sizeOf = (file: string) => gzipSync(readFileSync(join(folder, file))).length / 1024;
const show = (size: number, text: string) => console.log(`${size.toFixed(1).padStart(8)} KB  ${text}`);

const totals = Object.entries(visits).map(([visit, screens]) => {
  const files = new Set(entry);
  for (const name of [router, ...screens]) collect(name, files);
  const sizes = [...files].map((file) => [sizeOf(file), file] as const).sort(([x], [y]) => y - x);
  const total = sizes.reduce((sum, [size]) => sum + size, 0);
  show(total, `${visit}, in ${files.size} files; the largest:`);
  for (const [size, file] of sizes.slice(0, process.env.ALL ? 60 : 6)) show(size, `  ${file}`);
  return total;
});
/**
 * The newcomer's visit has to stay first in `visits`. Without any total, NaN fails the comparison
 * and the exit code is 1.
 */
const [first = Number.NaN] = totals;
console.log(`first load: ${first.toFixed(1)} KB (limit ${limit})`);
process.exit(first <= limit ? 0 : 1);
