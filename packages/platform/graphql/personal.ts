import { runningPatron } from '../world/memberships.ts';
import type { User } from '../world/people.ts';
import type { Context } from './context.ts';

/** For what a fan tells nobody but the artists whose member they are, whoever asks for the record. */
export const personal =
  <Value>(read: (user: User) => Value) =>
  (user: User, _: unknown, { account }: Context) =>
    account && (user.id === account.id || runningPatron(user.id, account.id)) ? (read(user) ?? null) : null;
