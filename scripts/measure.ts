import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { buildLocalClient } from './client.ts';

/** Script that a newcomer waits for, in KB as sent (gzip). */
const limit = 250;

interface Chunk {
  file: string;
  imports?: string[];
}

const folder = await buildLocalClient();
const chunks: Record<string, Chunk> = JSON.parse(readFileSync(join(folder, '.vite/manifest.json'), 'utf8'));

/** The welcome screen: the entry, the router bundle that it loads at once, and the screen itself. */
const first = ['index.html', 'core/router/AppRouter.tsx', 'features/accounts/Top/TopContainer.tsx'];
const files = new Set<string>();

function collect(name: string) {
  const chunk = chunks[name];
  if (!chunk || files.has(chunk.file)) return;
  files.add(chunk.file);
  chunk.imports?.forEach(collect);
}

first.forEach(collect);
const sizes = [...files].map((file) => [gzipSync(readFileSync(join(folder, file))).length / 1024, file] as const);
const total = sizes.reduce((sum, [size]) => sum + size, 0);
for (const [size, file] of sizes.sort(([a], [b]) => b - a)) console.log(`${size.toFixed(1).padStart(8)} KB  ${file}`);
console.log(`${total.toFixed(1).padStart(8)} KB  first load (limit ${limit})`);
process.exit(total > limit ? 1 : 0);
