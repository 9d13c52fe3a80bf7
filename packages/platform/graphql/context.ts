import type { GraphQLResolveInfo } from 'graphql';
import type { Account } from '../world/accounts.ts';
import { artists, isArtist, users } from '../world/people.ts';
import { type Language, notAllowed, unauthenticated } from './refusal.ts';

export interface Context {
  /** The signed-in account; null for a guest. */
  account: Account | null;
  /** The user's language, for the texts in the answer. */
  language: Language;
  /** Scheme and host under which the client reached the platform. */
  origin: string;
}

/**
 * `source` is the record whose field is resolved. Resolvers declare their own types for source and arguments, as the schema has
 * them.
 */
export type Resolver = (source: never, args: never, context: Context, info: GraphQLResolveInfo) => unknown;

/** Resolvers by type and field. A field that the record has under its own name needs none. */
export type Resolvers = Record<string, Record<string, Resolver>>;

export function viewerId({ account }: Context): string {
  if (!account) throw unauthenticated();
  return account.id;
}

/** The signed-in fan's own record. */
export function viewer(context: Context) {
  const user = users.get(viewerId(context));
  if (!user) throw unauthenticated();
  return user;
}

/** The signed-in artist's own record; refuses all others. */
export function viewerArtist(context: Context) {
  const artist = artists.get(viewerId(context));
  if (!artist || !isArtist(context.account)) throw notAllowed();
  return artist;
}
