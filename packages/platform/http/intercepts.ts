import type { Call } from './call.ts';

/** How test control wants coming calls of an operation answered. */
export interface Intercept {
  /** A GraphQL operation, the path of a file or page, "upload", or an identity call ("accounts:lookup"). */
  operation: string;
  /** Only calls that come later than one of this operation are meant: a look at what became of it, not one before. */
  after?: string;
  times?: number;
  delayMs?: number;
  /** Keeps the call waiting until test control releases it. */
  hold?: boolean;
  status?: number;
  error?: { userMessage?: string; errorCode?: string; details?: unknown[] };
  /** "connection": processed, but the line is cut before the answer, and browsers send the request again by themselves. */
  drop?: 'request' | 'answer' | 'connection';
}

let intercepts: Intercept[] = [];

/** Calls that wait as planned; `end` tells whether they still go on. */
const waiting = new Set<{ intercept: Intercept; end: (goesOn: boolean) => void }>();

export function addIntercept(intercept: Intercept) {
  intercepts.push({ ...intercept, times: intercept.times ?? 1 });
}

/** Forgets all plans. Calls that still wait belong to the world before, and must not change the new one. */
export function clearIntercepts() {
  intercepts = [];
  for (const { end } of waiting) end(false);
  waiting.clear();
}

/** Lets the held calls of an operation go on, or all; those planned but not yet there aren't held any more either. */
export function releaseCalls(operation?: string) {
  const matches = (intercept: Intercept) => intercept.hold && (!operation || intercept.operation === operation);
  for (const { intercept, end } of waiting) if (matches(intercept)) end(true);
  intercepts = intercepts.map((intercept) => (matches(intercept) ? { ...intercept, hold: false } : intercept));
}

/** Lets a call wait as planned. False when the world it came to is gone meanwhile. */
export function applyDelay(intercept: Intercept | undefined) {
  return new Promise<boolean>((end) => {
    if (!intercept?.hold && !intercept?.delayMs) return end(true);
    waiting.add({ intercept, end });
    if (!intercept.hold) setTimeout(end, intercept.delayMs, true);
  });
}

/** The plan for this call, if there is one; it counts as used. */
export function takeIntercept(...names: string[]): Intercept | undefined {
  intercepts = intercepts.map((each) => (each.after && names.includes(each.after) ? { ...each, after: undefined } : each));
  const intercept = intercepts.find(({ operation, after }) => !after && names.includes(operation));
  if (!intercept) return undefined;
  intercept.times = (intercept.times ?? 1) - 1;
  if (intercept.times <= 0) intercepts = intercepts.filter((each) => each !== intercept);
  return intercept;
}

/**
 * Answers a call of a service without GraphQL as planned. Gives false when the service has nothing left to do.
 * An outage carries no JSON: the identity SDK takes each JSON error for the end of the session.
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
