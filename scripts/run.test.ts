import { spawnSync } from 'node:child_process';
import { cpSync, mkdirSync, mkdtempSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, expect, test } from 'vitest';
import { root } from './buildInput.ts';

const folder = mkdtempSync(join(tmpdir(), 'run-'));
afterEach(() => rmSync(folder, { recursive: true }));

function start() {
  const env = { ...process.env, npm_config_audit: 'false', npm_config_offline: 'true' };
  return spawnSync(process.execPath, [join(folder, 'scripts/run.mjs'), 'serve'], { encoding: 'utf8', env });
}

test('packages are installed once, also where the lock file has a time still to come', () => {
  cpSync(join(root, 'scripts/run.mjs'), join(folder, 'scripts/run.mjs'));
  mkdirSync(join(folder, 'tsx/dist'), { recursive: true });
  writeFileSync(join(folder, 'tsx/dist/cli.mjs'), 'console.log("started");');
  const own = { dependencies: { tsx: 'file:tsx' } };
  const packages = { '': own, tsx: {}, 'node_modules/tsx': { resolved: 'tsx', link: true } };
  writeFileSync(join(folder, 'package.json'), JSON.stringify(own));
  writeFileSync(join(folder, 'package-lock.json'), JSON.stringify({ lockfileVersion: 3, packages }));
  const tomorrow = Date.now() / 1000 + 86_400;
  utimesSync(join(folder, 'package-lock.json'), tomorrow, tomorrow);

  expect(start()).toMatchObject({ status: 0, stdout: expect.stringContaining('started') });
  expect(start().stdout).toBe('started\n');
});
