import { mkdirSync, readdirSync, renameSync, rmSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import { build } from 'vite';
import { findBuildFaults, root } from './buildInput.ts';
import { runCodegen } from './runCodegen.ts';

const faults = findBuildFaults();
if (faults.length) {
  console.error(`Nothing was built:\n${faults.map((fault) => `  ${fault}\n`).join('')}`);
  process.exit(1);
}

const folder = resolve(process.env.OUT_DIR || join(root, 'dist'));

await runCodegen();
await build({
  configFile: join(root, 'vite.config.ts'),
  // The list of bundles names every source file, and only our own measurements read it.
  build: { manifest: false, sourcemap: 'hidden', license: { fileName: 'licenses.md' } },
});

// Crash reports can't be read without the maps, but they hold the sources: they lie beside what is published.
const mapFolder = `${folder}-maps`;
rmSync(mapFolder, { recursive: true, force: true });
for (const name of readdirSync(folder, { recursive: true, encoding: 'utf8' })) {
  if (!name.endsWith('.map')) continue;
  mkdirSync(dirname(join(mapFolder, name)), { recursive: true });
  renameSync(join(folder, name), join(mapFolder, name));
}
