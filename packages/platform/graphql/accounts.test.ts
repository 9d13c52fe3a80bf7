/*
 * Runs account operations against one platform started for the whole file, through its GraphQL and
 * control calls. The tests share that instance, so its state is reset before each of them. Sign-up
 * tests go through the mailed code first, because sign-up is refused for an unverified address.
 * Refusals are checked by error code or by field details, and successes by reading the data back.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { startForTest } from '../testing/startForTest.ts';

let platform: Awaited<ReturnType<typeof startForTest>>;
beforeAll(async () => {
  platform = await startForTest();
});
beforeEach(() => platform.control('reset'));
afterAll(() => platform.close());

const sendCode = 'mutation SendVerificationEmail($email: String!) { sendVerificationEmail(email: $email) { id } }';
const verify = 'mutation VerifyCode($email: String!, $code: String!) { verifyCode(email: $email, code: $code) { verified } }';
const signUp = 'mutation ($inputs: SignupAsUserInput!) { signupAsUser(inputs: $inputs) { id displayName } }';
const signUpArtist = 'mutation ($inputs: SignupAsArtistInput!) { signupAsArtist(inputs: $inputs) { id accountId } }';

/**
 * Asks for a code, takes it from the newest mail and confirms it, which leaves the address ready
 * for sign-up. It returns the code so that a test can send it a second time.
 */
async function verifyEmail(email: string) {
  await platform.ask(sendCode, { email });
  const code = (await platform.mail()).at(-1)?.code;
  expect(code).toMatch(/^\d{6}$/);
  expect(await platform.ask(verify, { email, code })).toEqual({ verifyCode: { verified: true } });
  return code;
}

test('signs a fan up by a mailed code', async () => {
  const inputs = { displayName: 'あたらしい', email: 'new@example.com', password: 'my-password' };
  await expect(platform.ask(signUp, { inputs })).rejects.toMatchObject({ extensions: { errorCode: 'EMAIL_NOT_VERIFIED' } });
  const first = await verifyEmail(inputs.email);
  // Checking a right code doesn't use it up: the same code is accepted again until a new one is
  // sent or an account is created.
  expect(await platform.ask(verify, { email: inputs.email, code: first })).toEqual({ verifyCode: { verified: true } });
  await platform.ask(sendCode, { email: inputs.email });
  const again = await platform.ask(verify, { email: inputs.email, code: first });
  const newCode = (await platform.mail()).at(-1)?.code;
  // A new code replaces the first one, so the first should now fail. The two could be equal by
  // chance, so the expected answer is computed from them instead of being a fixed false.
  expect(again).toEqual({ verifyCode: { verified: newCode === first } });
  await platform.ask(verify, { email: inputs.email, code: newCode });
  const { signupAsUser } = await platform.ask(signUp, { inputs });
  const ask = await platform.signIn(inputs.email, inputs.password);
  expect(await ask('{ user { id email } }')).toEqual({ user: { id: signupAsUser.id, email: inputs.email } });
});

const fanFields = '{ email settings { privacy { item } } blockedUsers }';
const artistFields = '{ settings { notifications { membership { subscribe { email } } } } }';

// Each row holds a label, the name to sign in with (null for a guest), the query and whether the
// private fields should be readable.
test.each([
  ['a guest', null, `user(id: "user-rich") ${fanFields}`, false],
  ['another fan', 'edge', `user(id: "user-rich") ${fanFields}`, false],
  ['an artist of whom they are no member', 'artist', `user(id: "user-edge") ${fanFields}`, false],
  ['the fan', 'rich', `user(id: "user-rich") ${fanFields}`, true],
  ['a fan', 'rich', `artist(id: "artist-1") ${artistFields}`, false],
  ['the artist', 'artist', `artist(id: "artist-1") ${artistFields}`, true],
] as const)('%s (%s) reads the private side of %s: %s', async (_, viewer, query, isVisible) => {
  const ask = viewer ? await platform.signIn(viewer) : platform.ask;
  // The answer has one key, "user" or "artist" depending on the row, so the person is taken by
  // position.
  const [person] = Object.values(await ask(`{ ${query} }`)) as Record<string, unknown>[];
  const { settings, ...others } = person ?? {};
  expect(Boolean(settings)).toBe(isVisible);
  // A hidden field comes back empty instead of failing the query, so whatever is left besides the
  // settings must hold nothing.
  if (!isVisible) expect(Object.values(others).filter(Boolean)).toEqual([]);
});

test('a code dies after half an hour', async () => {
  await platform.ask(sendCode, { email: 'new@example.com' });
  const [mail] = await platform.mail();
  // Moves the platform's clock ahead by 30 × 60,000 = 1,800,000 ms, so the test doesn't have to
  // wait.
  await platform.control('clock', { advanceMs: 30 * 60_000 });
  await expect(platform.ask(verify, { email: 'new@example.com', code: mail?.code })).rejects.toMatchObject({
    extensions: { errorCode: 'CODE_EXPIRED' },
  });
});

test.each([
  ['ja', 'このメールアドレスのアカウントは既にあります。ログインしてください。'],
  ['en-US,en;q=0.9', 'There is already an account with this e-mail address. Please log in.'],
])('names every field at fault, in the language of the request (%s)', async (language, userMessage) => {
  const inputs = { displayName: 'a', email: 'rich@example.com', password: 'short' };
  // Both faults arrive in one answer, in the order in which the resolver checks them: the address
  // is already in use, and "short" has 5 characters where 8 are needed.
  const details = [
    { path: ['email'], type: 'any.taken' },
    { path: ['password'], type: 'string.length' },
  ];
  // The message for the user is that of the first fault, here the address, while the details list
  // both.
  await expect(platform.ask(signUp, { inputs }, { 'Accept-Language': language })).rejects.toMatchObject({
    extensions: { userMessage, exception: { details } },
  });
});

test('makes an artist, whose first token has the claim', async () => {
  const inputs = {
    displayName: 'Band',
    accountId: 'DEMO_artist',
    email: 'band@example.com',
    password: 'my-password',
    invitationCode: '12345678',
  };
  await verifyEmail(inputs.email);
  // "DEMO_artist" fits the pattern for account IDs, so it is refused for being taken. The name,
  // address and password pass and are absent from the details.
  await expect(platform.ask(signUpArtist, { inputs })).rejects.toMatchObject({
    extensions: { exception: { details: [{ path: ['accountId'] }, { path: ['invitationCode'] }] } },
  });
  // The refused attempt didn't use up the verification, so the corrected input works without
  // another mail.
  await platform.ask(signUpArtist, { inputs: { ...inputs, accountId: 'band', invitationCode: '20260401' } });
  const ask = await platform.signIn(inputs.email, inputs.password);
  const update =
    'mutation ($inputs: ArtistUpdateArtistProfileInput!) { artistUpdateArtistProfile(inputs: $inputs) { displayName accountId introduction } }';
  // Empty strings leave the name and account ID as they were, but the introduction is really set
  // to an empty text.
  const empty = { displayName: '', accountId: '', introduction: '', avatarPath: '' };
  expect(await ask(update, { inputs: empty })).toEqual({
    artistUpdateArtistProfile: { displayName: 'Band', accountId: 'band', introduction: '' },
  });
});

test('changes one notification and answers with all', async () => {
  const ask = await platform.signIn('rich');
  const update = `mutation ($inputs: UserNotificationSettingsInput!) { updateUserNotificationSettings(inputs: $inputs) {
    ... on User { settings { notifications { trade { agreedTrade { email push } } post { newPost { email push } } } } } } }`;
  // Writes one channel of one setting. The push value beside it and the whole "post" group must
  // come back as well.
  const { updateUserNotificationSettings } = await ask(update, {
    inputs: { channel: 'email', type: 'trade_agreedTrade', flag: false },
  });
  expect(updateUserNotificationSettings.settings.notifications).toEqual({
    trade: { agreedTrade: { email: false, push: false } },
    post: { newPost: { email: false, push: true } },
  });
  const artistOnly =
    'mutation ($inputs: ArtistNotificationSettingsInput!) { updateArtistNotificationSettings(inputs: $inputs) { __typename } }';
  const inputs = { channel: 'email', type: 'membership_subscribe', flag: true };
  // The session belongs to a fan, so the artists' version of the mutation is refused.
  await expect(ask(artistOnly, { inputs })).rejects.toMatchObject({ extensions: { errorCode: 'FORBIDDEN' } });
});

test('a fan who left can start again from nothing', async () => {
  const ask = await platform.signIn('rich');
  const leave = 'mutation ($inputs: DeactivateUserInput!) { deactivateUser(inputs: $inputs) { id } }';
  // Reason 8 needs a text of its own. This refusal happens before anything is deleted, so the next
  // call can still use the same session.
  await expect(ask(leave, { inputs: { reasonNumber: 8 } })).rejects.toMatchObject({
    extensions: { exception: { details: [{ path: ['otherReason'] }] } },
  });
  await ask(leave, { inputs: { reasonNumber: 1 } });
  // The session was opened before the account was deleted, yet it no longer counts as signed in.
  await expect(ask('{ user { id } }')).rejects.toMatchObject({ extensions: { errorCode: 'UNAUTHENTICATED' } });
  await verifyEmail('rich@example.com');
  const { signupAsUser } = await platform.ask(signUp, {
    inputs: { displayName: 'また', email: 'rich@example.com', password: 'my-password' },
  });
  // The address is free again, but the new account gets a new id, so it isn't tied to records of
  // the old one.
  expect(signupAsUser.id).not.toBe('user-rich');
});
