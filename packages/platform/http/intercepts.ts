import type { Call } from './call.ts';

/** How test control changes the answers to the next calls of an operation: delayed, refused or lost. */
export interface Intercept {
  /** A GraphQL operation, the path of a stored file, a service's name ("upload"), or an identity call ("accounts:lookup"). */
  operation: string;
  /** Applies only once a call of this operation has come: to the refetch after a mutation, say, but not to an earlier fetch. */
  after?: string;
  times?: number;
  delayMs?: number;
  /** Keeps the call waiting until test control releases it. */
  hold?: boolean;
  status?: number;
  error?: { userMessage?: string; errorCode?: string; details?: unknown[] };
  /**
   * "request": never processed; "answer": processed, but the response breaks off; "connection": processed, but nothing is sent
   * back, so that browsers retry by themselves.
   */
  drop?: 'request' | 'answer' | 'connection';
}

let intercepts: Intercept[] = [];

/** Calls that are being delayed; `resolve(true)` lets one go on, `resolve(false)` drops it. */
const waiting = new Set<{ intercept: Intercept; resolve: (continues: boolean) => void }>();

export function addIntercept(intercept: Intercept) {
  intercepts.push({ ...intercept, times: intercept.times ?? 1 });
}

/** Removes all intercepts, and drops the calls that still wait: they must not change the world after the reset. */
export function clearIntercepts() {
  intercepts = [];
  for (const { resolve } of waiting) resolve(false);
  waiting.clear();
}

/** Lets an operation's held calls go on; without `operation`, all held calls. Later calls aren't held either. */
export function releaseCalls(operation?: string) {
  const matches = (intercept: Intercept) => intercept.hold && (!operation || intercept.operation === operation);
  for (const { intercept, resolve } of waiting) if (matches(intercept)) resolve(true);
  intercepts = intercepts.map((intercept) => (matches(intercept) ? { ...intercept, hold: false } : intercept));
}

/** Delays a call as its intercept says. Resolves to false if the platform was reset meanwhile. */
export function applyDelay(intercept: Intercept | undefined) {
  return new Promise<boolean>((resolve) => {
    if (!intercept?.hold && !intercept?.delayMs) return resolve(true);
    waiting.add({ intercept, resolve });
    if (!intercept.hold) setTimeout(resolve, intercept.delayMs, true);
  });
}

/** The intercept for a call with one of these names, if there is one; it counts as used. */
export function takeIntercept(...names: string[]): Intercept | undefined {
  intercepts = intercepts.map((each) => (each.after && names.includes(each.after) ? { ...each, after: undefined } : each));
  const intercept = intercepts.find(({ operation, after }) => !after && names.includes(operation));
  if (!intercept) return undefined;
  intercept.times = (intercept.times ?? 1) - 1;
  if (intercept.times <= 0) intercepts = intercepts.filter((each) => each !== intercept);
  return intercept;
}

/**
 * Applies an intercept to a call that isn't GraphQL. Returns false if the call has been answered. Errors aren't sent as JSON: the
 * Firebase SDK takes each JSON error for the end of the session.
 */
export async function applyIntercept(call: Call, ...names: string[]): Promise<boolean> {
  const intercept = takeIntercept(...names);
  if (!intercept) return true;
  if (!(await applyDelay(intercept)) || intercept.drop === 'request') {
    call.drop();
    return false;
  }
  if (intercept.status || intercept.error) {
    call.send(intercept.status ?? 503, 'text/plain; charset=utf-8', intercept.error?.userMessage ?? 'Unavailable');
    return false;
  }
  if (intercept.drop === 'answer') {
    const { response } = call;
    response.end = (() => {
      call.drop();
      return response;
    }) as typeof response.end;
  }
  return true;
}
