// Entry of every command: needs nothing but Node, installs what is missing, then runs scripts/NAME.ts.
import { spawn, spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { resolve } from 'node:path';

const root = resolve(import.meta.dirname, '..');
process.chdir(root);

const isInstalled = () => {
  const record = 'node_modules/.package-lock.json';
  return existsSync(record) && statSync(record).mtimeMs >= statSync('package-lock.json').mtimeMs;
};

const lock = '.cache/installing';

/** False while another command of this folder installs; one that was stopped in the middle no longer counts. */
function takeTurn() {
  mkdirSync('.cache', { recursive: true });
  try {
    writeFileSync(lock, String(process.pid), { flag: 'wx' });
    return true;
  } catch {
    try {
      process.kill(Number(readFileSync(lock, 'utf8')), 0);
    } catch {
      rmSync(lock, { force: true });
    }
    return false;
  }
}

function install() {
  console.log('Installing packages …');
  const { status } = spawnSync('npm', ['ci', '--no-fund', '--no-audit', '--loglevel=error'], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  return status ?? 1;
}

while (!isInstalled()) {
  if (!takeTurn()) {
    await new Promise((done) => setTimeout(done, 500));
    continue;
  }
  const status = isInstalled() ? 0 : install();
  rmSync(lock, { force: true });
  if (status !== 0) process.exit(status);
}

const [name, ...args] = process.argv.slice(2);
const watching = args.includes('--dev') && !args.includes('--no-watch');
const tsx = 'node_modules/tsx/dist/cli.mjs';
const watch = ['watch', '--clear-screen=false', '--include=packages/app/data/schema.graphql'];
const child = spawn(process.execPath, [tsx, ...(watching ? watch : []), `scripts/${name}.ts`, ...args], { stdio: 'inherit' });
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal));
child.on('exit', (code, signal) => process.exit(code ?? (signal ? 1 : 0)));
