import { spawnSync } from 'node:child_process';
import { mkdirSync, readdirSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import { build } from 'vite';
import { findFolderErrors, licences } from './buildFolders.ts';
import { findBuildErrors, findModuleWarnings, findTenant, root } from './buildInput.ts';
import { runCodegen } from './runCodegen.ts';
import { findSettingWarnings, readSettings } from './settings.ts';
import { findImageWarnings } from './tenantPage.ts';

const folder = resolve(process.env.OUT_DIR || join(root, 'dist'));
// Crash reports can't be read without the source maps, but these contain the sources: they go into a folder that isn't published.
const mapFolder = `${folder}-maps`;

const list = (lines: string[]) => lines.map((line) => `  ${line}\n`).join('');

function stop(reason: string): never {
  console.error(`Nothing was built:\n${reason}`);
  process.exit(1);
}

const errors = [...findBuildErrors(), ...findFolderErrors(folder, mapFolder)];
if (errors.length) stop(list(errors));

await runCodegen();
// The bundler checks no types: with a manifest that lacks a field, every page of the build would be blank.
const types = spawnSync(process.execPath, [join(root, 'node_modules/typescript/bin/tsc'), '-p', root], { encoding: 'utf8' });
if (types.status !== 0) stop(types.stdout + types.stderr);

await build({
  configFile: join(root, 'vite.config.ts'),
  // The list of bundles names every source file, and only our own measurements read it.
  build: { manifest: false, sourcemap: 'hidden', license: { fileName: licences } },
  plugins: [
    {
      name: 'mark-folder',
      // The folder is empty now. Marked at once, it is recognised as a build's even if this one fails.
      renderStart: { order: 'post', handler: () => writeFileSync(join(folder, licences), '') },
    },
  ],
});

rmSync(mapFolder, { recursive: true, force: true });
for (const name of readdirSync(folder, { recursive: true, encoding: 'utf8' })) {
  if (!name.endsWith('.map')) continue;
  mkdirSync(dirname(join(mapFolder, name)), { recursive: true });
  renameSync(join(folder, name), join(mapFolder, name));
}

const warnings = [
  ...findModuleWarnings(),
  ...findImageWarnings(),
  ...findSettingWarnings(readSettings(process.env.APP_SETTINGS ?? ''), findTenant()),
];
if (warnings.length) console.warn(`\nBuilt, but look at this again:\n${list(warnings)}`);
