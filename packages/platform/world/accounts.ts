import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';
import { now } from './clock.ts';
import { newId, type Row, table } from './store.ts';

export interface LinkedProvider {
  providerId: 'twitter.com' | 'apple.com';
  /** The person's id at the provider. */
  rawId: string;
  displayName: string | null;
  email: string | null;
  photoUrl: string | null;
}

/** A login account of the identity service. The fan's or artist's own record has the same id. */
export interface Account extends Row {
  email: string | null;
  emailVerified: boolean;
  /** Salt and hash; null when the person signs in through other services only. */
  password: string | null;
  displayName: string;
  photoUrl: string | null;
  providers: LinkedProvider[];
  /** Roles by organization. */
  orgs?: Record<string, { artist?: boolean }>;
  createdAt: number;
  lastLoginAt: number;
  /** Tokens made earlier are refused. */
  sessionsSince: number;
  /** Its password is public, so only this machine may use it. */
  demo?: boolean;
}

export const accounts = table<Account>('Account');

export const normalizeEmail = (email: string) => email.trim().toLowerCase();

export const findAccountByEmail = (email: string) => accounts.find((account) => account.email === normalizeEmail(email));

const hash = (password: string, salt: Buffer) => scryptSync(password.normalize('NFC'), salt, 32, { N: 4096 });

export function hashPassword(password: string) {
  const salt = randomBytes(16);
  return `${salt.toString('base64')}:${hash(password, salt).toString('base64')}`;
}

export function matchesPassword({ password: stored }: Account, password: string) {
  const [salt, expected] = (stored ?? '').split(':').map((part) => Buffer.from(part, 'base64'));
  return Boolean(salt && expected) && timingSafeEqual(hash(password, salt), expected);
}

/** Creates an account; `password` is the hash. */
export function createAccount({ email, ...given }: Partial<Account>) {
  const time = now();
  return accounts.put({
    id: newId(28),
    emailVerified: false,
    displayName: '',
    photoUrl: null,
    providers: [],
    password: null,
    createdAt: time,
    lastLoginAt: time,
    sessionsSince: 0,
    ...given,
    email: email ? normalizeEmail(email) : null,
  });
}
