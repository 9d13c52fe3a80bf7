/*
 * Runs a copy of run.mjs in a temporary project and reads from its output whether it installed
 * packages before it started. The lock function sets the versions that the project asks for, start
 * runs the script once, and the test's steps build on the node_modules that earlier ones left.
 */
import { spawnSync } from 'node:child_process';
import { cpSync, mkdirSync, mkdtempSync, readFileSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, expect, test } from 'vitest';
import { root } from './buildInput.ts';

const folder = mkdtempSync(join(tmpdir(), 'run-'));
afterEach(() => rmSync(folder, { recursive: true }));

function start() {
  // Offline, npm has only the project's own tsx folder to install from. It has to copy that folder
  // rather than link it, since run.mjs compares the version in the record and a link has none
  // there.
  const env = { ...process.env, npm_config_audit: 'false', npm_config_offline: 'true', npm_config_install_links: 'true' };
  return spawnSync(process.execPath, [join(folder, 'scripts/run.mjs'), 'serve'], { encoding: 'utf8', env }).stdout;
}

/** Locks one package, which lies in the project, at this version, and an optional one that fits no system. */
function lock(version: string) {
  const own = { dependencies: { tsx: 'file:tsx' }, optionalDependencies: { other: '1.0.0' } };
  const packages = {
    '': own,
    'node_modules/tsx': { version, resolved: 'file:tsx' },
    'node_modules/other': { version: '1.0.0', optional: true, os: ['none'] },
  };
  writeFileSync(join(folder, 'package.json'), JSON.stringify(own));
  writeFileSync(join(folder, 'package-lock.json'), JSON.stringify({ lockfileVersion: 3, packages }));
  writeFileSync(join(folder, 'tsx/package.json'), JSON.stringify({ name: 'tsx', version }));
}

test('a newer lock file installs nothing, another version or system does', () => {
  cpSync(join(root, 'scripts/run.mjs'), join(folder, 'scripts/run.mjs'));
  mkdirSync(join(folder, 'tsx/dist'), { recursive: true });
  // Stands in for tsx and ignores its arguments, so no scripts/serve.ts is needed.
  writeFileSync(join(folder, 'tsx/dist/cli.mjs'), 'console.log("started");');

  lock('1.0.0');
  expect(start()).toMatch(/^Installing packages.*started\n$/s);
  // Makes the lock file newer than npm's record while the versions stay equal.
  utimesSync(join(folder, 'package-lock.json'), new Date(), new Date());
  expect(start()).toBe('started\n');

  lock('1.0.1');
  expect(start()).toMatch(/^Installing packages.*started\n$/s);
  expect(start()).toBe('started\n');

  const record = join(folder, 'node_modules/.package-lock.json');
  const { packages, ...rest } = JSON.parse(readFileSync(record, 'utf8'));
  // Records the optional package as installed, in the right version. Its lock entry still asks for
  // the system "none", so the folder counts as another system's.
  writeFileSync(record, JSON.stringify({ ...rest, packages: { ...packages, 'node_modules/other': { version: '1.0.0' } } }));
  expect(start()).toMatch(/^Installing packages.*started\n$/s);
  expect(start()).toBe('started\n');
});
