/*
 * Answers HTTP calls by looking up a handler under a key made of the method and the path segment
 * after the prefix. Handlers work on state that the other modules hold: recorded operations,
 * intercepts, uploads, the clock and the tables. A handler reports bad input by throwing, and the
 * service turns that into a 400 with the error's text.
 */
import { clearOperations, recordedOperations } from './graphql/operations.ts';
import type { Call } from './http/call.ts';
import { addIntercept, clearIntercepts, type Intercept, releaseCalls } from './http/intercepts.ts';
import { clearUploads } from './storage/uploads.ts';
import { clockOffset, now, setClockOffset } from './world/clock.ts';
import { sentMails } from './world/mail.ts';
import { findTable, tableTypes } from './world/store.ts';
import { resetWorld, saveSoon } from './world/world.ts';

type Input = Record<string, unknown>;

function reset() {
  clearOperations();
  clearIntercepts();
  clearUploads();
  resetWorld();
  return {};
}

function interceptNext(intercept: Input) {
  if (typeof intercept.operation !== 'string') throw new Error('"operation" is missing.');
  addIntercept(intercept as unknown as Intercept);
  return {};
}

function release({ operation }: Input) {
  releaseCalls(operation === undefined ? undefined : String(operation));
  return {};
}

function changeRecord({ type, id, set }: Input) {
  const rows = findTable(String(type));
  if (!rows) throw new Error(`There is no record type "${String(type)}". Known: ${tableTypes().join(', ')}`);
  if (typeof id !== 'string' || !id) throw new Error('"id" is missing.');
  // The id comes last, so a different id inside "set" can't redirect the write. For an id without
  // a record, the spread adds nothing and the put creates one.
  return rows.put({ ...rows.get(id), ...(set as object), id });
}

function moveClock({ now: time, advanceMs }: Input) {
  if (typeof time !== 'number' && typeof advanceMs !== 'number') throw new Error('Give "now" or "advanceMs" in milliseconds.');
  // An absolute time becomes an offset from the real clock; a relative one adds to the current
  // offset. Two calls with 1000 therefore move the clock by 2000 in total.
  setClockOffset(typeof time === 'number' ? time - Date.now() : clockOffset() + Number(advanceMs));
  saveSoon();
  return { now: now() };
}

const calls: Record<string, (input: Input) => unknown> = {
  'POST reset': reset,
  'GET operations': recordedOperations,
  'GET mail': sentMails,
  'POST next': interceptNext,
  'POST release': release,
  'POST records': changeRecord,
  'POST clock': moveClock,
};

/** Test control, "/__platform/…": HTTP calls by which tests reset, change and inspect the platform. For this machine only. */
export async function controlService(call: Call) {
  if (!call.isLocal) return call.send(403, 'text/plain', 'Test control answers this machine only.');
  // For "POST /__platform/reset" the split gives an empty string, "__platform" and "reset", so the
  // key is "POST reset".
  const handler = calls[`${call.method} ${call.path.split('/')[2] ?? ''}`];
  if (!handler) return call.send(404, 'text/plain', `Known calls: ${Object.keys(calls).join(', ')}`);
  try {
    return call.sendJson(handler(call.method === 'POST' ? await call.json() : {}) ?? {});
  } catch (error) {
    return call.send(400, 'text/plain; charset=utf-8', String(error));
  }
}
