import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { stateFolder } from '../http/stateFolder.ts';
import { type Account, accounts } from '../world/accounts.ts';
import { now } from '../world/clock.ts';

export const tokenLifetime = 3600; // seconds

interface Claims {
  kind: 'id' | 'refresh';
  sub: string;
  /** When the person signed in, by the platform's clock. */
  auth_time: number;
  /** Issued and expiring by the real time, by which the SDK checks it too: moving the platform's clock signs nobody out. */
  iat: number;
  exp: number;
  /** `iat` in milliseconds, to tell tokens from before and after a change of password. */
  made: number;
}

function readKey() {
  const file = join(stateFolder, 'key');
  try {
    return readFileSync(file);
  } catch {
    const key = randomBytes(32);
    mkdirSync(stateFolder, { recursive: true });
    writeFileSync(file, key, { mode: 0o600 });
    return key;
  }
}

let key: Buffer | undefined;

function signature(content: string) {
  key ??= readKey();
  return createHmac('sha256', key).update(content).digest();
}

/** Derives an unguessable token from a text, always the same one for the same text. */
export const deriveSecret = (content: string) => signature(`sealed ${content}`).toString('base64url');

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');

function sign(claims: Claims & Record<string, unknown>) {
  const content = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`;
  return `${content}.${signature(content).toString('base64url')}`;
}

function read(token: string, kind: Claims['kind']): Claims | undefined {
  const cut = token.lastIndexOf('.');
  const content = token.slice(0, cut);
  const given = Buffer.from(token.slice(cut + 1), 'base64url');
  const expected = signature(content);
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined;
  const claims = JSON.parse(Buffer.from(content.split('.')[1] ?? '', 'base64url').toString()) as Claims;
  return claims.kind === kind && claims.exp * 1000 > Date.now() ? claims : undefined;
}

interface Session {
  account: Account;
  signedInAt: number;
}

/** The session of a token; undefined if the token is forged, expired or older than the last change of password. */
export function readSession(token: string | undefined, kind: Claims['kind'] = 'id'): Session | undefined {
  const claims = token ? read(token, kind) : undefined;
  const account = accounts.get(claims?.sub);
  if (!claims || !account || claims.made < account.sessionsSince) return undefined;
  return { account, signedInAt: claims.auth_time * 1000 };
}

/** Creates the tokens of a session, in the form in which the identity service answers a sign-in. */
export function openSession(account: Account, signedInAt = now()) {
  const made = Date.now();
  const common = { sub: account.id, auth_time: Math.floor(signedInAt / 1000), iat: Math.floor(made / 1000), made };
  return {
    localId: account.id,
    idToken: sign({
      ...common,
      kind: 'id',
      exp: common.iat + tokenLifetime,
      user_id: account.id,
      email: account.email ?? undefined,
      email_verified: account.emailVerified,
      orgs: account.orgs,
    }),
    refreshToken: sign({ ...common, kind: 'refresh', exp: common.iat + 365 * 86_400 }),
    expiresIn: String(tokenLifetime),
  };
}
