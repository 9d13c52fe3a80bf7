import { clearOperations, recordedOperations } from './graphql/operations.ts';
import type { Call } from './http/call.ts';
import { addPlan, clearPlans, type Plan, releaseCalls } from './http/plans.ts';
import { forgetUploads } from './storage/uploads.ts';
import { clockOffset, now, setClockOffset } from './world/clock.ts';
import { sentMails } from './world/mail.ts';
import { findTable, tableTypes } from './world/store.ts';
import { resetWorld, saveSoon } from './world/world.ts';

type Input = Record<string, unknown>;

function reset() {
  clearOperations();
  clearPlans();
  forgetUploads();
  resetWorld();
  return {};
}

function planNext(plan: Input) {
  if (typeof plan.operation !== 'string') throw new Error('"operation" is missing.');
  addPlan(plan as unknown as Plan);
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
  return rows.put({ ...rows.get(id), ...(set as object), id });
}

function moveClock({ now: time, advanceMs }: Input) {
  if (typeof time !== 'number' && typeof advanceMs !== 'number') throw new Error('Give "now" or "advanceMs" in milliseconds.');
  setClockOffset(typeof time === 'number' ? time - Date.now() : clockOffset() + Number(advanceMs));
  saveSoon();
  return { now: now() };
}

const calls: Record<string, (input: Input) => unknown> = {
  'POST reset': reset,
  'GET operations': recordedOperations,
  'GET mail': sentMails,
  'POST next': planNext,
  'POST release': release,
  'POST records': changeRecord,
  'POST clock': moveClock,
};

/** Test control: "/__platform/…", for programs on this machine. */
export async function controlService(call: Call) {
  if (!call.isLocal) return call.send(403, 'text/plain', 'Test control answers this machine only.');
  const act = calls[`${call.method} ${call.path.split('/')[2] ?? ''}`];
  if (!act) return call.send(404, 'text/plain', `Known calls: ${Object.keys(calls).join(', ')}`);
  try {
    return call.sendJson(act(call.method === 'POST' ? await call.json() : {}) ?? {});
  } catch (error) {
    return call.send(400, 'text/plain; charset=utf-8', String(error));
  }
}
