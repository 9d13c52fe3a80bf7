import { afterAll, vi } from 'vitest';

// The files of the project "rules" share a process: each loads the application's modules anew, and leaves nothing to the next.
vi.resetModules();

// Timers end with the file: one that lives on would look for a page that is gone, or reach into the next file.
const timers: NodeJS.Timeout[] = [];
const { setTimeout, setInterval } = globalThis;
const noted =
  (start: (...timer: never[]) => NodeJS.Timeout) =>
  (...timer: never[]) => {
    const started = start(...timer);
    timers.push(started);
    return started;
  };
Object.assign(globalThis, { setTimeout: noted(setTimeout), setInterval: noted(setInterval) });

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
