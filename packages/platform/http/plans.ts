import type { Call } from './call.ts';

/** How test control wants coming calls of an operation answered. */
export interface Plan {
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

let plans: Plan[] = [];

/** Calls that wait as planned; `end` tells whether they still go on. */
const waiting = new Set<{ plan: Plan; end: (goesOn: boolean) => void }>();

export function addPlan(plan: Plan) {
  plans.push({ ...plan, times: plan.times ?? 1 });
}

/** Forgets all plans. Calls that still wait belong to the world before, and must not change the new one. */
export function clearPlans() {
  plans = [];
  for (const { end } of waiting) end(false);
  waiting.clear();
}

/** Lets the held calls of an operation go on, or all; those planned but not yet there aren't held any more either. */
export function releaseCalls(operation?: string) {
  const isMeant = (plan: Plan) => plan.hold && (!operation || plan.operation === operation);
  for (const { plan, end } of waiting) if (isMeant(plan)) end(true);
  plans = plans.map((plan) => (isMeant(plan) ? { ...plan, hold: false } : plan));
}

/** Lets a call wait as planned. False when the world it came to is gone meanwhile. */
export function waitAsPlanned(plan: Plan | undefined) {
  return new Promise<boolean>((end) => {
    if (!plan?.hold && !plan?.delayMs) return end(true);
    waiting.add({ plan, end });
    if (!plan.hold) setTimeout(end, plan.delayMs, true);
  });
}

/** The plan for this call, if there is one; it counts as used. */
export function takePlan(...names: string[]): Plan | undefined {
  plans = plans.map((each) => (each.after && names.includes(each.after) ? { ...each, after: undefined } : each));
  const plan = plans.find(({ operation, after }) => !after && names.includes(operation));
  if (!plan) return undefined;
  plan.times = (plan.times ?? 1) - 1;
  if (plan.times <= 0) plans = plans.filter((each) => each !== plan);
  return plan;
}

/**
 * Answers a call of a service without GraphQL as planned. Gives false when the service has nothing left to do.
 * An outage carries no JSON: the identity SDK takes each JSON error for the end of the session.
 */
export async function followPlan(call: Call, ...names: string[]): Promise<boolean> {
  const plan = takePlan(...names);
  if (!plan) return true;
  if (!(await waitAsPlanned(plan)) || plan.drop === 'request') {
    call.drop();
    return false;
  }
  if (plan.status || plan.error) {
    call.send(plan.status ?? 503, 'text/plain; charset=utf-8', plan.error?.userMessage ?? 'Unavailable');
    return false;
  }
  if (plan.drop === 'answer') {
    const { response } = call;
    response.end = (() => {
      call.drop();
      return response;
    }) as typeof response.end;
  }
  return true;
}
