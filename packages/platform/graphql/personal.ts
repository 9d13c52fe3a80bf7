import { runningPatron } from '../world/memberships.ts';
import type { User } from '../world/people.ts';
import type { Context } from './context.ts';

/** Resolver of a personal field: only the fan can read it, and artists whose member the fan is. Null for everybody else. */
export const personal =
  <Value>(read: (user: User) => Value) =>
  (user: User, _: unknown, { account }: Context) =>
    account && (user.id === account.id || runningPatron(user.id, account.id)) ? (read(user) ?? null) : null;
