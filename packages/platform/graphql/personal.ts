import { runningPatron } from '../world/memberships.ts';
import type { User } from '../world/people.ts';
import type { Context } from './context.ts';

/** A field that only the fan can read, and the artists whose member they are. */
export const personal =
  <Value>(read: (user: User) => Value) =>
  (user: User, _: unknown, { account }: Context) =>
    account && (user.id === account.id || runningPatron(user.id, account.id)) ? (read(user) ?? null) : null;
