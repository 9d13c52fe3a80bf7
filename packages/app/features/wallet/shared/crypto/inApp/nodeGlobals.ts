import { Buffer } from 'buffer';

/*
 * Polyfills of Node's globals, which the libraries of the wallet service expect. Import this file before them; the rest of the
 * application doesn't need it.
 */
const globals = globalThis as unknown as Record<string, unknown>;
globals.global ??= globalThis;
globals.process ??= { env: {}, browser: true, version: '', nextTick: (act: () => void) => queueMicrotask(act) };
globals.Buffer ??= Buffer;
