// Entry of every command: needs nothing but Node, installs what is missing, then runs scripts/NAME.ts.
import { spawn, spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, rmSync, statSync, utimes, writeFileSync } from 'node:fs';

// Told before anything else, since an older Node would stumble over the next lines already.
const [major, minor] = process.versions.node.split('.').map(Number);
const version = 100 * major + minor;
if (version < 2019 || (version >= 2100 && version < 2212)) {
  console.error(`This is Node ${process.versions.node}. Needed is 20.19, 22.12 or newer.`);
  process.exit(1);
}

process.chdir(`${import.meta.dirname}/..`);

const isInstalled = () => {
  const record = 'node_modules/.package-lock.json';
  const { mtimeMs: changedAt } = statSync('package-lock.json');
  // Some copies have a time still to come, which tells nothing.
  return existsSync(record) && (changedAt > Date.now() || statSync(record).mtimeMs >= changedAt);
};

let stop = () => process.exit(1);
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => stop(signal));

const lock = '.cache/installing';

function takeTurn() {
  try {
    writeFileSync(lock, '', { flag: 'wx' });
    return true;
  } catch (error) {
    if (error.code !== 'EEXIST') throw error;
    return false;
  }
}

/** While another command of this folder installs, it renews its lock. One that was killed leaves it as it is. */
async function waitForTurn() {
  mkdirSync('.cache', { recursive: true });
  if (takeTurn()) return;
  console.log('Waiting for another command, which installs packages …');
  const renewedAt = () => statSync(lock, { throwIfNoEntry: false })?.mtimeMs;
  do {
    const before = renewedAt();
    await new Promise((done) => setTimeout(done, 5000));
    if (renewedAt() === before) rmSync(lock, { force: true });
  } while (!takeTurn());
}

async function install() {
  console.log('Installing packages …');
  const isWindows = process.platform === 'win32';
  const npm = spawn('npm ci --loglevel=error', { stdio: 'inherit', shell: true, detached: !isWindows });
  const renewal = setInterval(() => utimes(lock, new Date(), new Date(), () => {}), 1000);
  // Left alone, npm would go on for a while, and disturb the next installation.
  stop = () => {
    if (isWindows) spawnSync(`taskkill /pid ${npm.pid} /t /f`, { shell: true });
    else process.kill(-npm.pid, 'SIGKILL');
    rmSync(lock, { force: true });
    process.exit(1);
  };
  const code = await new Promise((done) => npm.on('exit', done));
  clearInterval(renewal);
  return code === 0;
}

if (!isInstalled()) {
  await waitForTurn();
  const isDone = isInstalled() || (await install());
  rmSync(lock, { force: true });
  if (!isDone) {
    console.error('The packages could not be installed. Is this machine online? The first start needs it.');
    process.exit(1);
  }
}

const [name, ...args] = process.argv.slice(2);
const watching = args.includes('--dev') && !args.includes('--no-watch');
const tsx = 'node_modules/tsx/dist/cli.mjs';
const watch = ['watch', '--clear-screen=false', '--include=packages/app/data/schema.graphql'];
const child = spawn(process.execPath, [tsx, ...(watching ? watch : []), `scripts/${name}.ts`, ...args], { stdio: 'inherit' });
stop = (signal) => child.kill(signal);
child.on('exit', (code, signal) => process.exit(code ?? (signal ? 1 : 0)));
