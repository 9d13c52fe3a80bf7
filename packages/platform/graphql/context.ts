import type { GraphQLResolveInfo } from 'graphql';
import type { Account } from '../world/accounts.ts';
import { artists, isArtist, users } from '../world/people.ts';
import { notAllowed, signInFirst, type Language } from './refusal.ts';

export interface Context {
  /** The signed-in account; null for a guest. */
  account: Account | null;
  /** Of the texts for people. */
  language: Language;
  /** Scheme and host under which the client reached the platform. */
  origin: string;
}

/**
 * `source` is the record whose field is asked for. Resolvers write their own types for source and arguments,
 * as the schema has them.
 */
export type Resolver = (source: never, args: never, context: Context, info: GraphQLResolveInfo) => unknown;

/** By type and field. Fields that a record holds under their own name need none. */
export type Resolvers = Record<string, Record<string, Resolver>>;

export function viewerId({ account }: Context): string {
  if (!account) throw signInFirst();
  return account.id;
}

/** The signed-in fan's own record. */
export function viewer(context: Context) {
  const user = users.get(viewerId(context));
  if (!user) throw signInFirst();
  return user;
}

/** The signed-in artist's own record; refuses everybody else. */
export function viewerArtist(context: Context) {
  const artist = artists.get(viewerId(context));
  if (!artist || !isArtist(context.account)) throw notAllowed();
  return artist;
}
