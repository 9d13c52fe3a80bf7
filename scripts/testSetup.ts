import { cleanup, configure } from '@testing-library/react';
import { afterAll, afterEach } from 'vitest';

// A busy machine takes its time.
configure({ asyncUtilTimeout: 10_000 });
afterEach(cleanup);

// The test's own page draws nothing, and lacks this.
if (globalThis.document) document.getAnimations = () => [];

// A page's timers end with the page, as in a browser. One that outlived the last test would look for a window that is gone.
const timers: NodeJS.Timeout[] = [];
for (const name of ['setTimeout', 'setInterval'] as const) {
  const start = globalThis[name] as (...timer: unknown[]) => NodeJS.Timeout;
  function startNoted(...what: unknown[]) {
    const timer = start(...what);
    timers.push(timer);
    return timer;
  }
  Object.assign(globalThis, { [name]: startNoted });
}
afterAll(() => timers.forEach(clearTimeout));
