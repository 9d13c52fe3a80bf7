import { afterAll, vi } from 'vitest';

// The test files of the project "rules" share a process. Each loads the application's modules again, and cleans up after itself.
vi.resetModules();

// Clears a file's timers at its end: one that fires later would look for a page that is gone, or disturb the next file.
const timers: NodeJS.Timeout[] = [];
const { setTimeout, setInterval } = globalThis;
const tracked =
  (start: (...timer: never[]) => NodeJS.Timeout) =>
  (...timer: never[]) => {
    const started = start(...timer);
    timers.push(started);
    return started;
  };
Object.assign(globalThis, { setTimeout: tracked(setTimeout), setInterval: tracked(setInterval) });

afterAll(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
  timers.forEach(clearTimeout);
  Object.assign(globalThis, { setTimeout, setInterval });
  // Only files with a page have these.
  globalThis.localStorage?.clear();
  globalThis.sessionStorage?.clear();
});
