import { setTimeout as wait } from 'node:timers/promises';
import type { Call } from './call.ts';

/** How test control wants coming calls of an operation answered. */
export interface Plan {
  /** A GraphQL operation, the path of a file or page, "upload", or an identity call ("accounts:lookup"). */
  operation: string;
  times?: number;
  delayMs?: number;
  status?: number;
  error?: { userMessage?: string; errorCode?: string; details?: unknown[] };
  /** "connection": processed, but the line is cut before the answer, and browsers send the request again by themselves. */
  drop?: 'request' | 'answer' | 'connection';
}

let plans: Plan[] = [];

export function addPlan(plan: Plan) {
  plans.push({ ...plan, times: plan.times ?? 1 });
}

export function clearPlans() {
  plans = [];
}

/** The plan for this call, if there is one; it counts as used. */
export function takePlan(...names: string[]): Plan | undefined {
  const plan = plans.find(({ operation }) => names.includes(operation));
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
  if (plan.delayMs) await wait(plan.delayMs);
  if (plan.drop === 'request') {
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
