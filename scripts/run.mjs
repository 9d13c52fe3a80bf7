// Entry of every command: needs nothing but Node, installs what is missing, then runs scripts/NAME.ts.
import { spawn, spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';

// Checked first, since an older Node fails on the next lines. Syntax that Node 12 can't read would keep the check itself from running.
const [major, minor] = process.versions.node.split('.').map(Number);
const version = 100 * major + minor;
if (version < 2019 || (version >= 2100 && version < 2212)) {
  console.error(`This is Node ${process.versions.node}. Needed is 20.19, 22.12 or newer.`);
  process.exit(1);
}

process.chdir(`${import.meta.dirname}/..`);

/** By versions, not by the files' times: a copy of the folder, or a restored cache, gives them new ones. */
function isInstalled() {
  const record = 'node_modules/.package-lock.json';
  if (!existsSync(record)) return false;
  const [locked, installed] = ['package-lock.json', record].map((file) => JSON.parse(readFileSync(file, 'utf8')).packages);
  // Another system may have installed into the same folder: a container's host, or Windows around WSL.
  const fits = ({ os, cpu, libc }) =>
    (!os || os.includes(process.platform)) &&
    (!cpu || cpu.includes(process.arch)) &&
    (!libc || libc.includes(process.report.getReport().header.glibcVersionRuntime ? 'glibc' : 'musl'));
  // Optional packages are missing where they don't fit the system. Our own are links, without a version.
  return Object.entries(locked).every(([path, entry]) => {
    if (!path.startsWith('node_modules/')) return true;
    return installed[path] ? installed[path].version === entry.version && fits(entry) : entry.optional;
  });
}

if (!isInstalled()) {
  console.log('Installing packages …');
  const { status } = spawnSync('npm ci --loglevel=error', { stdio: 'inherit', shell: true });
  if (status !== 0) {
    console.error('The packages could not be installed: npm says why, above.');
    process.exit(1);
  }
}

const [name, ...args] = process.argv.slice(2);
const watching = args.includes('--dev') && !args.includes('--no-watch');
const tsx = 'node_modules/tsx/dist/cli.mjs';
const watch = ['watch', '--clear-screen=false', '--include=packages/app/data/schema.graphql'];
const child = spawn(process.execPath, [tsx, ...(watching ? watch : []), `scripts/${name}.ts`, ...args], { stdio: 'inherit' });
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => child.kill(signal));
child.on('exit', (code, signal) => process.exit(signal ? 1 : code));
