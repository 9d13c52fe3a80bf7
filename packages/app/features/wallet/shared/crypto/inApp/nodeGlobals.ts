import { Buffer } from 'buffer';

/*
 * The wallet service's code was written for servers, too, and looks for what every one of them has. Import this before
 * it: the rest of the application does without.
 */
const page = globalThis as unknown as Record<string, unknown>;
page.global ??= globalThis;
page.process ??= { env: {}, browser: true, version: '', nextTick: (act: () => void) => queueMicrotask(act) };
page.Buffer ??= Buffer;
