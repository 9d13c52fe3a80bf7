import { createHash } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { demoWorld } from '../areas.ts';
import { stateFolder } from '../http/stateFolder.ts';
import { clockOffset, day, now, setClockOffset } from './clock.ts';
import { hasLiveStreams, hasSeveralArtists } from './people.ts';
import { dumpTables, fillTables, onChange, type Row } from './store.ts';

const file = join(stateFolder, 'world.json');
const savingDelay = 300;

interface Snapshot {
  demo: string;
  /** When the demo data was created; all its dates are relative to this. */
  start: number;
  clock: number;
  tables: Record<string, Row[]>;
}

/** A hash of the demo data's source code and of the build's options: a snapshot of another demo world isn't loaded. */
function demoFingerprint() {
  const hash = createHash('sha1').update(String([hasSeveralArtists(), hasLiveStreams()]));
  const folder = import.meta.dirname;
  for (const name of readdirSync(folder).sort()) if (!name.includes('.test.')) hash.update(readFileSync(join(folder, name)));
  return hash.digest('hex');
}

const demo = demoFingerprint();
let start: number;
let timer: NodeJS.Timeout | undefined;

function save() {
  clearTimeout(timer);
  timer = undefined;
  const snapshot: Snapshot = { demo, start, clock: clockOffset(), tables: dumpTables() };
  mkdirSync(stateFolder, { recursive: true });
  // Renaming is atomic: if the process ends while it writes, the earlier snapshot stays whole.
  writeFileSync(`${file}.new`, JSON.stringify(snapshot), { mode: 0o600 });
  renameSync(`${file}.new`, file);
}

export function saveSoon() {
  timer ??= setTimeout(save, savingDelay);
}

/** Writes the snapshot at once if there are unsaved changes. */
export function saveNow() {
  if (timer) save();
}

/** Replaces all records with fresh demo data. */
export function resetWorld() {
  setClockOffset(0);
  fillTables({});
  start = Date.now();
  for (const fill of demoWorld) fill(start);
}

function readSnapshot(): Snapshot | undefined {
  let text: string;
  try {
    text = readFileSync(file, 'utf8');
  } catch {
    return undefined; // the first start
  }
  try {
    const snapshot = JSON.parse(text) as Snapshot;
    if (typeof snapshot.tables !== 'object' || snapshot.tables === null) throw new Error('no tables');
    if (snapshot.demo === demo) return snapshot;
    console.log('The demo world has changed; it starts afresh.');
  } catch (error) {
    const aside = `${file}.unreadable`;
    renameSync(file, aside);
    console.warn(`The platform's snapshot can't be read (${String(error)}). It is kept as ${aside}; the demo world starts.`);
  }
  return undefined;
}

/** Loads the last run's snapshot, or else the demo data, and saves each change from then on. Returns a function that stops it. */
export function openWorld() {
  const snapshot = readSnapshot();
  if (snapshot) {
    ({ start } = snapshot);
    setClockOffset(snapshot.clock);
    fillTables(snapshot.tables);
    const age = Math.floor((now() - start) / day);
    if (age >= 30)
      console.warn(`The demo world is ${age} days old, and much in it is over. For a fresh one, stop this and delete ${file}`);
  } else {
    resetWorld();
  }
  return onChange(saveSoon);
}
