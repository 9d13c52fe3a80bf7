/*
 * Answers the calls of the Firebase Authentication SDK from the platform's own accounts. The entry
 * point at the end picks a handler by the last part of the path, and the handler checks the input,
 * changes accounts and returns the fields that the SDK expects. Handlers report refusals by
 * throwing an error named as Firebase names it, which the entry point turns into a 400 answer.
 * Apart from password sign-in, handlers run in a transaction, so a refusal halfway leaves nothing
 * changed. Fans are kept in step with their accounts here.
 */
import type { Call } from '../http/call.ts';
import {
  type Account,
  accounts,
  createAccount,
  findAccountByEmail,
  hashPassword,
  matchesPassword,
  normalizeEmail,
} from '../world/accounts.ts';
import { hour, minute, now } from '../world/clock.ts';
import { sendMail } from '../world/mail.ts';
import { createFan, removeFan, users } from '../world/people.ts';
import { linkedProvider, type SocialPerson, socialPeople } from '../world/socialPeople.ts';
import { newId, type Row, table, transaction } from '../world/store.ts';
import { isVerified } from '../world/verification.ts';
import { openSession, readSession, tokenLifetime } from './tokens.ts';

/** An error whose message is Firebase's name for it, which the SDK turns into a code. */
class IdentityError extends Error {}

/**
 * The row's id is the code in the mailed link; `expiresAt` is in milliseconds of the platform's
 * clock, which tests can move.
 */
interface ResetCode extends Row {
  accountId: string;
  expiresAt: number;
}

/**
 * The row's id is the normalized address, whether or not an account has it; `times` holds the
 * moments of the failed tries.
 */
interface WrongTries extends Row {
  times: number[];
}

const resetCodes = table<ResetCode>('PasswordResetCode');
const wrongTries = table<WrongTries>('WrongPasswordTries');

/**
 * Nothing is known about what a client sends, so each field is narrowed before use.
 */
type Input = Record<string, unknown>;

/**
 * Treats a missing field or one of another type as empty text, so that it fails in the ordinary
 * checks instead of throwing a TypeError.
 */
const text = (value: unknown) => (typeof value === 'string' ? value : '');

/**
 * The SDK ends the session on this error, so it is meant for tokens that no longer give a session,
 * not for outages.
 */
function sessionOf(input: Input) {
  const session = readSession(text(input.idToken));
  if (!session) throw new IdentityError('TOKEN_EXPIRED');
  return session;
}

/** The session, if its sign-in was recent: an unlocked phone must not be enough to change the e-mail address or password. */
function recentSessionOf(input: Input) {
  const session = sessionOf(input);
  // Exactly five minutes still pass. The age counts from the sign-in, not from the last token
  // renewal.
  if (now() - session.signedInAt > 5 * minute) throw new IdentityError('CREDENTIAL_TOO_OLD_LOGIN_AGAIN');
  return session;
}

/**
 * The SDK takes the part before ` : ` as the error's name and the rest as its message, so the
 * separator must stay as it is.
 */
function checkPassword(password: string) {
  if (password.length < 6) throw new IdentityError('WEAK_PASSWORD : Password should be at least 6 characters');
}

function checkNewEmail(email: string, account: Account) {
  if (!/^[^@\s]+@[^@\s]+\.[^@\s]+$/.test(email)) throw new IdentityError('INVALID_EMAIL');
  const owner = findAccountByEmail(email);
  if (owner && owner.id !== account.id) throw new IdentityError('EMAIL_EXISTS');
}

/**
 * A password isn't stored among `providers`, yet the SDK lists it as one. It is added here, and
 * `update` relies on that to recognize whether a password can be unlinked.
 */
const providerInfo = (account: Account) => [
  ...(account.password
    ? [
        {
          providerId: 'password',
          rawId: account.email,
          email: account.email,
          displayName: account.displayName,
          photoUrl: account.photoUrl,
        },
      ]
    : []),
  ...account.providers,
];

/** Adds the host to an avatar's URL, which is stored without it: the SDK passes the URL to the application unchanged. */
const absolute = (address: string | null, { origin }: Call) =>
  address?.startsWith('/') ? origin + address : (address ?? undefined);

/**
 * Null or empty values become undefined so that JSON leaves them out, and the SDK then reports
 * null.
 */
const profile = (account: Account, call: Call) => ({
  localId: account.id,
  email: account.email ?? undefined,
  emailVerified: account.emailVerified,
  displayName: account.displayName || undefined,
  photoUrl: absolute(account.photoUrl, call),
  providerUserInfo: providerInfo(account).map((info) => ({
    ...info,
    federatedId: info.rawId,
    photoUrl: absolute(info.photoUrl, call),
  })),
});

/**
 * Both password and social sign-ins end here, so the rule for demo accounts holds for both. No
 * sign-in time is passed on, unlike where a session is merely renewed.
 */
function signIn(account: Account, call: Call) {
  if (account.demo && !call.isLocal) throw new IdentityError('USER_DISABLED');
  return openSession(accounts.patch(account.id, { lastLoginAt: now() }));
}

function signInWithPassword(input: Input, call: Call) {
  const email = normalizeEmail(text(input.email));
  // Tries at least a minute old drop out. With ten tries at seconds 0 to 9, second 60 leaves nine,
  // and one more is let through.
  const recent = (wrongTries.get(email)?.times ?? []).filter((time) => time > now() - minute);
  // A refused call isn't recorded, so calling again and again doesn't prolong the wait.
  if (recent.length >= 10) throw new IdentityError('TOO_MANY_ATTEMPTS_TRY_LATER');
  const account = findAccountByEmail(email);
  if (!account || !matchesPassword(account, text(input.password))) {
    // Also drops the outdated times, as `recent` was filtered above; the list can't grow beyond
    // ten.
    wrongTries.put({ id: email, times: [...recent, now()] });
    // The same error for an unknown address: it must not tell who has an account.
    throw new IdentityError('INVALID_LOGIN_CREDENTIALS');
  }
  return { ...signIn(account, call), email: account.email, displayName: account.displayName, registered: true };
}

/**
 * Finds the person who signs in with Twitter or Apple. A credential from a native sheet or an earlier pop-up is in the body, a
 * choice on the consent page in the URL.
 */
function findSocialPerson(input: Input): SocialPerson {
  const body = new URLSearchParams(text(input.postBody));
  const idToken = body.get('id_token');
  // `signInWithIdp` hands out Apple tokens with this prefix, so a credential that comes back from
  // an earlier answer is refused.
  if (idToken?.startsWith('used.')) {
    throw new IdentityError('MISSING_OR_INVALID_NONCE : Duplicate credential received. Please try again with a new credential.');
  }
  // `requestUri` may be a bare path, and the base only makes it parsable; its host plays no part.
  const chosen = new URL(text(input.requestUri) || '/', 'http://localhost').searchParams.get('person');
  // The body wins over the URL. `token.demo_twitter` gives `demo_twitter`, while an Apple token is
  // taken as the id itself.
  const id = body.get('access_token')?.replace(/^token\./, '') ?? idToken ?? chosen;
  const person = socialPeople.find((each) => each.id === id);
  if (!person) throw new IdentityError('INVALID_IDP_RESPONSE');
  return person;
}

/**
 * Links the person to the signed-in account, finds the account already linked, or creates one.
 * Gives undefined when the person's address belongs to an account without this link.
 */
function findOrCreate(person: SocialPerson, input: Input) {
  const owner = accounts.find(({ providers }) => providers.some(({ rawId }) => rawId === person.id));
  const provider = linkedProvider(person.id);
  // A token in the input means that a signed-in user is linking, so no account is looked for or
  // created.
  if (input.idToken) {
    const { account } = sessionOf(input);
    if (owner && owner.id !== account.id) throw new IdentityError('FEDERATED_USER_ID_ALREADY_LINKED');
    // An account keeps one link per provider: a second Twitter person replaces the first.
    const others = account.providers.filter(({ providerId }) => providerId !== person.providerId);
    return { account: accounts.patch(account.id, { providers: [...others, provider] }), isNewUser: false };
  }
  if (owner) return { account: owner, isNewUser: false };
  // The SDK turns this name into "auth/user-mismatch" when it re-authenticates, and keeps the session.
  if (input.autoCreate === false) throw new IdentityError('EMAIL_NOT_FOUND');
  // The address alone isn't enough to sign in to an existing account; its owner has to confirm
  // with the password first.
  if (person.email && findAccountByEmail(person.email)) return undefined;
  const { displayName, photoUrl } = provider;
  const account = createAccount({
    email: person.email,
    emailVerified: person.email !== null,
    displayName: displayName ?? '',
    photoUrl,
    providers: [provider],
  });
  // For Twitter, the person's id is passed on and becomes the fan's `accountId`.
  createFan(account, person.providerId === 'twitter.com' ? person.id : '');
  return { account, isNewUser: true };
}

function signInWithIdp(input: Input, call: Call) {
  const person = findSocialPerson(input);
  const found = findOrCreate(person, input);
  // No session is opened in this case; the SDK turns the answer into an error that asks for the
  // other sign-in method.
  if (!found) return { needConfirmation: true, email: person.email, verifiedProvider: ['password'] };
  const { account, isNewUser } = found;
  // The two providers describe a person in different fields, and the SDK passes `rawUserInfo` on
  // as JSON text.
  const twitter = person.providerId === 'twitter.com';
  const rawUserInfo = twitter
    ? {
        id_str: person.id,
        name: person.displayName,
        screen_name: person.id,
        description: person.introduction,
        ...(person.email && { email: person.email }),
        profile_image_url_https: absolute(linkedProvider(person.id).photoUrl, call),
      }
    : { sub: person.id, email: person.email };
  // A Twitter token carries the person's id and so can be presented again, while the Apple one is
  // marked as used.
  return {
    ...signIn(account, call),
    ...profile(account, call),
    providerId: person.providerId,
    federatedId: person.id,
    isNewUser,
    rawUserInfo: JSON.stringify(rawUserInfo),
    ...(twitter
      ? { screenName: person.id, oauthAccessToken: `token.${person.id}`, oauthTokenSecret: `secret.${person.id}` }
      : { oauthIdToken: `used.${newId()}` }),
  };
}

function lookup(input: Input, call: Call) {
  const { account } = sessionOf(input);
  // `passwordHash` is a fixed word that only tells that there is a password; the real hash isn't
  // sent.
  const user = {
    ...profile(account, call),
    ...(account.password && { passwordHash: 'kept' }),
    createdAt: String(account.createdAt),
    lastLoginAt: String(account.lastLoginAt),
  };
  return { users: [user] };
}

function update(input: Input, call: Call) {
  const { email, password, deleteProvider, displayName, photoUrl } = input;
  // Only a new address or password needs a recent sign-in; a name, a picture or an unlinking goes
  // through with any valid session.
  const sensitive = typeof email === 'string' || typeof password === 'string';
  const { account, signedInAt } = sensitive ? recentSessionOf(input) : sessionOf(input);
  const changes: Partial<Account> = {};
  if (typeof email === 'string') {
    checkNewEmail(email, account);
    changes.email = normalizeEmail(email);
    changes.emailVerified = isVerified(email);
    // The fan holds a copy of the address, which must change together with the account's. Accounts
    // without a fan are skipped.
    if (users.get(account.id)) users.patch(account.id, { email: changes.email });
  }
  if (typeof password === 'string') {
    checkPassword(password);
    changes.password = hashPassword(password);
    changes.sessionsSince = Date.now();
  }
  if (Array.isArray(deleteProvider)) {
    // One match is enough; listed providers that aren't linked are then ignored.
    const has = providerInfo(account).some(({ providerId }) => deleteProvider.includes(providerId));
    if (!has) throw new IdentityError('NO_SUCH_PROVIDER');
    changes.providers = account.providers.filter(({ providerId }) => !deleteProvider.includes(providerId));
    // The filter above can't remove a password, because it isn't an entry of `providers`.
    if (deleteProvider.includes('password')) changes.password = null;
  }
  if (typeof displayName === 'string') changes.displayName = displayName;
  if (typeof photoUrl === 'string') changes.photoUrl = photoUrl;
  const changed = accounts.patch(account.id, changes);
  // Keeps the original sign-in time. With a new one, any change of the name would make an old
  // sign-in count as recent.
  return { ...profile(changed, call), ...openSession(changed, signedInAt) };
}

/** Adds a password to an account that signs in with Twitter or Apple. New accounts are created by the GraphQL API alone. */
function signUp(input: Input, call: Call) {
  if (!input.idToken) throw new IdentityError('ADMIN_ONLY_OPERATION');
  const { account, signedInAt } = recentSessionOf(input);
  const email = text(input.email);
  checkNewEmail(email, account);
  checkPassword(text(input.password));
  // The address and password are stored together, since a password sign-in finds the account by
  // its address.
  const changed = accounts.patch(account.id, { email: normalizeEmail(email), password: hashPassword(text(input.password)) });
  if (users.get(account.id)) users.patch(account.id, { email: changed.email });
  return { ...profile(changed, call), ...openSession(changed, signedInAt) };
}

function sendOobCode(input: Input, call: Call) {
  if (input.requestType !== 'PASSWORD_RESET') throw new IdentityError('INVALID_REQ_TYPE');
  const account = findAccountByEmail(text(input.email));
  if (!account?.email) throw new IdentityError('EMAIL_NOT_FOUND');
  // The code is valid for an hour by the platform's clock. Earlier codes of the account stay as
  // they are.
  const { id } = resetCodes.put({ id: newId(32), accountId: account.id, expiresAt: now() + hour });
  sendMail({
    to: account.email,
    subject: /^ja/.test(call.header('x-firebase-locale') ?? '') ? 'パスワードの再設定' : 'Reset your password',
    link: `${call.origin}/resetPassword?oobCode=${id}`,
  });
  return { email: account.email };
}

/**
 * Serves two SDK calls: without `newPassword` it only tells whose code this is, and with it the
 * code is used up.
 */
function resetPassword(input: Input) {
  const code = resetCodes.get(text(input.oobCode));
  const account = accounts.get(code?.accountId);
  // A code whose account has been deleted meanwhile is answered like an unknown one.
  if (!code || !account) throw new IdentityError('INVALID_OOB_CODE');
  if (code.expiresAt <= now()) throw new IdentityError('EXPIRED_OOB_CODE');
  if (typeof input.newPassword === 'string') {
    // Comes before the code is deleted, so that a password that is too short doesn't cost the user
    // the link.
    checkPassword(input.newPassword);
    resetCodes.delete(code.id);
    // Lets someone who was locked out by wrong tries sign in at once with the new password.
    wrongTries.delete(account.email ?? '');
    // Whoever has the code has received the mail, so the address counts as verified from now on.
    accounts.patch(account.id, { password: hashPassword(input.newPassword), emailVerified: true, sessionsSince: Date.now() });
  }
  return { email: account.email, requestType: 'PASSWORD_RESET' };
}

/**
 * Needs a recent sign-in like a change of password, and removes the fan together with the account.
 */
function deleteAccount(input: Input) {
  const { id } = recentSessionOf(input).account;
  removeFan(id);
  accounts.delete(id);
  return {};
}

const operations: Record<string, (input: Input, call: Call) => object> = {
  'accounts:signInWithPassword': signInWithPassword,
  'accounts:signInWithIdp': signInWithIdp,
  'accounts:lookup': lookup,
  'accounts:update': update,
  'accounts:signUp': signUp,
  'accounts:sendOobCode': sendOobCode,
  'accounts:resetPassword': resetPassword,
  'accounts:delete': deleteAccount,
};

/**
 * Answers with the names of the OAuth token endpoint, which is why it stands apart from the
 * operations above.
 */
function exchangeToken(input: Input) {
  const session = readSession(text(input.refresh_token), 'refresh');
  if (!session) throw new IdentityError('TOKEN_EXPIRED');
  // After a sign-in at 12:00 and a renewal at 12:04, a change of password at 12:06 is still
  // refused, because the first time is carried over.
  const { idToken, refreshToken, localId } = openSession(session.account, session.signedInAt);
  return {
    access_token: idToken,
    id_token: idToken,
    refresh_token: refreshToken,
    expires_in: String(tokenLifetime),
    token_type: 'Bearer',
    user_id: localId,
  };
}

/** Firebase Authentication's API, as its SDK calls it. */
export async function identityService(call: Call) {
  // Only the last part counts: a path ending in `/accounts:lookup` gives `accounts:lookup`,
  // whatever stands before it.
  const name = call.path.split('/').pop() ?? '';
  const exchange = name === 'token';
  const handler = exchange ? exchangeToken : operations[name];
  try {
    // Thrown inside the `try`, so an unknown operation gets a 400 answer like other refusals.
    if (!handler) throw new IdentityError('OPERATION_NOT_ALLOWED');
    // The token exchange comes as a form, the other calls as JSON.
    const input = exchange ? Object.fromEntries(new URLSearchParams((await call.body()).toString())) : await call.json();
    // Signing in runs without a transaction, which would undo the count of wrong passwords when it fails.
    call.sendJson(handler === signInWithPassword ? handler(input, call) : transaction(() => handler(input, call)));
  } catch (error) {
    // Other errors aren't refusals but failures, and go on to the caller instead of looking like
    // an answer of Firebase.
    if (!(error instanceof IdentityError)) throw error;
    call.sendJson({ error: { code: 400, message: error.message, errors: [{ message: error.message }] } }, 400);
  }
}
