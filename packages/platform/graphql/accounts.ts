/*
 * Resolves sign-up, profiles, settings and deactivation for fans and artists. A person is spread
 * over an identity account, a fan record and, for artists, an artist record, which share one id;
 * mutations therefore have to keep the copies in step. Input is checked before anything is
 * written, and faults in fields are gathered into one error. Sign-up depends on an earlier
 * exchange: send a code, check it, then create the account, which deletes the code. Private fields
 * are filtered when read, by comparing the person with the viewer.
 */
import { picture } from '../storage/service.ts';
import { keepUpload } from '../storage/uploads.ts';
import { type Account, accounts, createAccount, findAccountByEmail, hashPassword } from '../world/accounts.ts';
import { now } from '../world/clock.ts';
import {
  type Artist,
  artists,
  createFan,
  isAccountIdTaken,
  isArtist,
  type Notifications,
  onAccountDeleted,
  organizationId,
  removeFan,
  type User,
  users,
} from '../world/people.ts';
import { type Row, table } from '../world/store.ts';
import { checkCode, deleteCode, isVerified, sendCode } from '../world/verification.ts';
import { checkIntroduction } from './artistProfile.ts';
import { type Context, type Resolvers, viewer, viewerArtist, viewerId } from './context.ts';
import { personal } from './personal.ts';
import { type FieldError, invalidInput, type LocalizedText, Refusal } from './refusal.ts';

/** Records that a user has sent an OAuth token. The token itself isn't stored. */
interface SavedOauthToken extends Row {
  userId: string;
  providerId: string;
  savedAt: number;
}

/**
 * The row's id is the device token itself, so a token has at most one owner.
 */
interface RegistrationToken extends Row {
  userId: string;
}

const oauthTokens = table<SavedOauthToken>('OauthToken');
const registrationTokens = table<RegistrationToken>('RegistrationToken');
const invitationCodes = ['20260401'];

const localized = (ja: string, en: string): LocalizedText => ({ ja, en });

/**
 * Pairs a field with a machine-readable type and a message in both languages, for use in a list of
 * checks.
 */
const wrong = (field: string, type: string, ja: string, en: string): FieldError => ({ field, type, message: localized(ja, en) });

/**
 * The field names match those of the inputs, so a client can place each message beside its field.
 * Two entries may share a field, as with a malformed and a taken address.
 */
const fieldError = {
  email: wrong('email', 'string.pattern.base', 'メールアドレスの形式が正しくありません。', 'This is not an e-mail address.'),
  emailTaken: wrong(
    'email',
    'any.taken',
    'このメールアドレスのアカウントは既にあります。ログインしてください。',
    'There is already an account with this e-mail address. Please log in.',
  ),
  accountId: wrong(
    'accountId',
    'string.pattern.base',
    'アカウントIDは半角英数字と「_」で20文字以内にしてください。',
    'An account ID has at most 20 letters, digits and "_".',
  ),
  accountIdTaken: wrong('accountId', 'any.taken', 'このアカウントIDは既に使われています。', 'This account ID is already taken.'),
  displayName: wrong(
    'displayName',
    'string.length',
    '名前は1文字以上50文字以内で入力してください。',
    'A name has 1 to 50 characters.',
  ),
  password: wrong(
    'password',
    'string.length',
    'パスワードは8文字以上30文字以内で入力してください。',
    'A password has 8 to 30 characters.',
  ),
  invitationCode: wrong('invitationCode', 'any.invalid', '招待コードが正しくありません。', 'This invitation code is not valid.'),
  reasonNumber: wrong('reasonNumber', 'any.only', '退会理由を選択してください。', 'Please choose a reason.'),
  otherReason: wrong('otherReason', 'any.required', '退会理由を入力してください。', 'Please enter your reason.'),
};

/**
 * A name of spaces alone fails because it needs one visible character. The length is that of the
 * text as sent, with surrounding spaces counted.
 */
const isName = (text: string | null | undefined) => !!text && /\S/.test(text) && text.length <= 50;

/**
 * Gathers the faults whose condition is true and throws them together; with none it returns
 * normally. Order matters, because the first fault is passed on as the main one and supplies the
 * message for the user.
 */
function refuseInvalid(checks: [isWrong: boolean, fieldError: FieldError][]) {
  const [first, ...others] = checks.filter(([isWrong]) => isWrong).map(([, each]) => each);
  if (first) throw invalidInput(first, ...others);
}

/**
 * Checks the rough shape only: one "@", no white space, and a dot with something on both sides
 * after the "@".
 */
const isEmail = (text: string) => /^[^@\s]+@[^@\s]+\.[^@\s]+$/.test(text);
/**
 * Without the "u" or "i" flag, \w covers ASCII letters, digits and "_", so Japanese characters and
 * hyphens are refused.
 */
const isAccountId = (text: string) => /^\w{1,20}$/.test(text);
const isLengthBetween = (text: string, min: number, max: number) => text.length >= min && text.length <= max;

/**
 * A separate refusal with its own code, so that a client can tell a missing verification from a
 * faulty field. It runs after the field checks, which report first.
 */
function assertVerified(email: string) {
  if (isVerified(email)) return;
  const message = localized('メールアドレスの確認が完了していません。', 'This e-mail address has not been verified.');
  throw new Refusal(message, { errorCode: 'EMAIL_NOT_VERIFIED' });
}

/** Resolver of a field that only the person themselves can read. */
const ownOnly =
  (field: string) =>
  (person: User | Artist, _: unknown, { account }: Context) =>
    person.id === account?.id ? (person as unknown as Record<string, unknown>)[field] : null;

/** The viewer's record where the schema says "User or Artist": for artists, that is the `Artist`. */
const viewerByRole = (context: Context): User | Artist => (isArtist(context.account) ? viewerArtist(context) : viewer(context));

/**
 * For the name, account ID and image, a missing value, null and an empty string all mean "leave as
 * it is". For the introduction, an empty string is a real value.
 */
interface ProfileInput {
  accountId?: string | null;
  displayName?: string | null;
  introduction?: string | null;
  avatarPath?: string | null;
}

/** Accepts an upload, or, after a social sign-in, the URL of an image that is already in the storage. */
function readAvatar(path: string | null | undefined, userId: string, context: Context) {
  // Undefined means that the image stays as it is, since the caller leaves out an avatar without a
  // value.
  if (!path) return undefined;
  if (!path.startsWith('http')) return keepUpload(path, userId, 'image/', 'avatarPath');
  const { origin, pathname } = new URL(path);
  // An image from another origin is ignored without an error. One of our own is stored as a path
  // without origin or query, and the first "_normal" is dropped: "/storage/a_normal.png" becomes
  // "/storage/a.png".
  return origin === context.origin && pathname.startsWith('/storage/') ? pathname.replace('_normal', '') : undefined;
}

function readProfile({ accountId, displayName, introduction, avatarPath }: ProfileInput, id: string, context: Context) {
  // Empty values skip their checks here because they are not going to be written.
  refuseInvalid([
    [Boolean(displayName) && !isName(displayName), fieldError.displayName],
    [Boolean(accountId) && !isAccountId(accountId ?? ''), fieldError.accountId],
    [Boolean(accountId) && isAccountIdTaken(accountId ?? '', id), fieldError.accountIdTaken],
  ]);
  checkIntroduction(introduction);
  // Comes after the checks, so that a profile refused for its name, ID or introduction never gets
  // as far as keeping the upload.
  const avatar = readAvatar(avatarPath, id, context);
  // An empty name or image changes nothing; an empty introduction replaces the current one.
  return {
    ...(accountId && { accountId }),
    ...(displayName && { displayName }),
    ...(typeof introduction === 'string' && { introduction }),
    ...(avatar && { avatar }),
  };
}

/** Copies a changed name and image to the identity account. */
function syncAccount({ id, displayName, avatar }: User | Artist) {
  // Needs the record as it is after the patch, not the changes alone: a change of just the name
  // then still passes on the current image.
  accounts.patch(id, { displayName, photoUrl: avatar });
}

interface NotificationInput {
  channel: string;
  type: string;
  flag: boolean;
}

/** A type like "trade_agreedTrade" names the group and the setting in it. */
function changeNotifications(settings: Notifications = {}, { channel, type, flag }: NotificationInput): Notifications {
  // With type "trade_agreedTrade", channel "email" and flag false, this sets
  // trade.agreedTrade.email to false. Each level is copied first, so the push flag, other settings
  // of the group and other groups survive. Groups that don't exist yet are created on the way.
  const [group = '', name = ''] = type.split('_');
  return { ...settings, [group]: { ...settings[group], [name]: { ...settings[group]?.[name], [channel]: flag } } };
}

interface SignUpInput {
  displayName?: string | null;
  accountId?: string | null;
  email: string;
  password?: string | null;
  invitationCode?: string | null;
}

/**
 * Marks the address as verified without checking, so callers must run assertVerified first. Fields
 * in "more" are spread last and win over the ones set here.
 */
function createVerifiedAccount({ displayName, email, password }: SignUpInput, more: Partial<Account> = {}) {
  const account = createAccount({
    email,
    emailVerified: true,
    displayName: displayName ?? '',
    password: hashPassword(password ?? ''),
    ...more,
  });
  // Deleted once the account exists, so if the creation throws, the person can try again with the
  // same verification.
  deleteCode(email);
  return account;
}

// Registered once, when the module loads. Removing the rows by owner keeps tokens from outliving
// the account they belong to.
onAccountDeleted((userId) => {
  for (const token of oauthTokens.where((each) => each.userId === userId)) oauthTokens.delete(token.id);
  for (const token of registrationTokens.where((each) => each.userId === userId)) registrationTokens.delete(token.id);
});

export const accountResolvers: Resolvers = {
  Query: {
    /** Also finds artists: post cards link to them by the same path, and not every artist is a fan as well. */
    user: (_: unknown, { id }: { id?: string | null }, { account }) =>
      users.get(id ?? account?.id) ?? (id ? (artists.get(id) ?? null) : null),
    // Without an id, a signed-in artist gets their own record; fans and guests get null.
    artist: (_: unknown, { id }: { id?: string | null }, { account }) =>
      artists.get(id ?? (isArtist(account) ? account?.id : undefined)) ?? null,
    // True means that the value is still free. The format isn't checked here, so a malformed
    // address that nobody uses also gives true.
    validateAccount: (_: unknown, { inputs }: { inputs: { email?: string; accountId?: string } }) => ({
      email: !findAccountByEmail(inputs.email ?? ''),
      accountId: !isAccountIdTaken(inputs.accountId ?? ''),
    }),
  },

  User: {
    avatar: ({ avatar }: User) => picture(avatar),
    email: personal(({ email }) => email),
    gender: personal(({ gender }) => gender),
    birthday: personal(({ birthday }) => birthday),
    settings: ownOnly('settings'),
    blockedUsers: ownOnly('blockedUsers'),
    cryptoWallet: ownOnly('cryptoWallet'),
  },
  Artist: {
    avatar: ({ avatar }: Artist) => picture(avatar),
    // The default applies on reading, so a record without a payment type answers "connect" while
    // nothing is stored.
    paymentType: ({ paymentType = 'connect' }: Artist) => paymentType,
    status: ({ status = 'active' }: Artist) => status,
    bank: ownOnly('bank'),
    business: ownOnly('business'),
    banners: ({ banners = [] }: Artist) => banners.map(({ thumbnail, link }) => ({ thumbnail: picture(thumbnail), link })),
    settings: ownOnly('settings'),
    cryptoWallet: ownOnly('cryptoWallet'),
  },

  Mutation: {
    // Only the format matters at this point. An address that already has an account is refused
    // later, at sign-up.
    sendVerificationEmail(_: unknown, { email }: { email: string }) {
      refuseInvalid([[!isEmail(email), fieldError.email]]);
      return sendCode(email);
    },

    verifyCode(_: unknown, { email, code }: { email: string; code: string }) {
      const outcome = checkCode(email, code);
      // A wrong code is an ordinary answer with verified set to false, so the person can type it
      // again. An expired one is an error, because only a new mail helps.
      if (outcome !== 'expired') return { id: email, email, verified: outcome === 'right' };
      const message = localized(
        'この認証コードは無効になりました。認証メールを再送してください。',
        'This verification code is no longer valid. Please resend the verification message.',
      );
      throw new Refusal(message, { errorCode: 'CODE_EXPIRED' });
    },

    // A fan must give a name, so a missing or empty one is a fault here, unlike in the sign-up of
    // artists.
    signupAsUser(_: unknown, { inputs }: { inputs: SignUpInput }) {
      const { displayName, email, password } = inputs;
      refuseInvalid([
        [!isName(displayName), fieldError.displayName],
        [!isEmail(email), fieldError.email],
        [Boolean(findAccountByEmail(email)), fieldError.emailTaken],
        [!isLengthBetween(password ?? '', 8, 30), fieldError.password],
      ]);
      assertVerified(email);
      return createFan(createVerifiedAccount(inputs));
    },

    signupAsArtist(_: unknown, { inputs }: { inputs: SignUpInput }) {
      const { displayName, accountId, email, password, invitationCode } = inputs;
      // Name, account ID and invitation code are optional and are checked only when given. A
      // password is always required, because a missing one counts as length 0.
      refuseInvalid([
        [Boolean(displayName) && !isName(displayName), fieldError.displayName],
        [Boolean(accountId) && !isAccountId(accountId ?? ''), fieldError.accountId],
        [Boolean(accountId) && isAccountIdTaken(accountId ?? ''), fieldError.accountIdTaken],
        [!isEmail(email), fieldError.email],
        [Boolean(findAccountByEmail(email)), fieldError.emailTaken],
        [!isLengthBetween(password ?? '', 8, 30), fieldError.password],
        [Boolean(invitationCode) && !invitationCodes.includes(invitationCode ?? ''), fieldError.invitationCode],
      ]);
      assertVerified(email);
      // Creates the fan first and builds the artist from it, so both have the same id. Address and
      // settings stay out of the artist record. The artist role is part of the account from its
      // creation, so the first sign-in already carries it.
      const {
        email: _email,
        settings: _settings,
        ...person
      } = createFan(createVerifiedAccount(inputs, { orgs: { [organizationId]: { artist: true } } }), accountId ?? '');
      return artists.put({ ...person, organizationId });
    },

    saveOauthToken(_: unknown, { inputs }: { inputs: { providerId: string } }, context) {
      const userId = viewerId(context);
      const { providerId } = inputs;
      // The id joins user and provider, so saving the same provider again replaces the row and its
      // time instead of adding a second one.
      oauthTokens.put({ id: `${userId}:${providerId}`, userId, providerId, savedAt: now() });
      return viewerByRole(context);
    },

    removeOauthToken(_: unknown, { providerId }: { providerId: string }, context) {
      // Builds the same id as saveOauthToken. The user's part comes from the session, so a viewer
      // can't remove the row of someone else.
      oauthTokens.delete(`${viewerId(context)}:${providerId}`);
      return viewerByRole(context);
    },

    updateUserProfile(_: unknown, { inputs }: { inputs: ProfileInput }, context) {
      const { id } = viewer(context);
      // The input is read completely before the patch is applied, so a refusal leaves both the
      // user and the account unchanged.
      const user = users.patch(id, readProfile(inputs, id, context));
      syncAccount(user);
      return user;
    },

    artistUpdateArtistProfile(_: unknown, { inputs }: { inputs: ProfileInput }, context) {
      const { id } = viewerArtist(context);
      const changes = readProfile(inputs, id, context);
      const artist = artists.patch(id, changes);
      const { introduction: _introduction, ...shared } = changes;
      // Not every artist has a fan record, hence the test. Where there is one, it gets the same
      // changes except the introduction, which stays separate for the two roles.
      if (users.get(id)) users.patch(id, shared);
      syncAccount(artist);
      return artist;
    },

    updateUserNotificationSettings(_: unknown, { inputs }: { inputs: NotificationInput }, context) {
      const { id, settings } = viewer(context);
      // The patch gets a whole settings object, so the current one is spread first to keep the
      // privacy and follow settings.
      return users.patch(id, { settings: { ...settings, notifications: changeNotifications(settings?.notifications, inputs) } });
    },

    updateArtistNotificationSettings(_: unknown, { inputs }: { inputs: NotificationInput }, context) {
      const { id, settings } = viewerArtist(context);
      return artists.patch(id, {
        settings: { ...settings, notifications: changeNotifications(settings?.notifications, inputs) },
      });
    },

    updateUserFollowSettings(_: unknown, { inputs }: { inputs: { autoFollow: boolean } }, context) {
      const { id, settings } = viewer(context);
      // The follow group holds this one flag, so it is replaced as a whole, while the other groups
      // are carried over.
      return users.patch(id, { settings: { ...settings, follow: { autoFollow: inputs.autoFollow } } });
    },

    updateUserPrivacySettings(_: unknown, { inputs }: { inputs: { type: 'item'; flag: boolean } }, context) {
      const { id, settings } = viewer(context);
      // The type is used as the key: "item" with true stores privacy.item as true and keeps other
      // privacy flags.
      return users.patch(id, { settings: { ...settings, privacy: { ...settings?.privacy, [inputs.type]: inputs.flag } } });
    },

    addRegistrationTokenForOrganization(_: unknown, { token }: { token: string }, context) {
      // The token serves as the id, so when another user signs in on the same device and sends it,
      // the row passes to them.
      registrationTokens.put({ id: token, userId: viewerId(context) });
      return viewer(context);
    },

    deactivateUser(_: unknown, { inputs }: { inputs: { reasonNumber: number; otherReason?: string | null } }, context) {
      const user = viewer(context);
      // The range is written as a negated test so that NaN, which fails both comparisons, is
      // refused too. Reason 8 needs a text, and spaces alone don't count.
      refuseInvalid([
        [!(inputs.reasonNumber >= 1 && inputs.reasonNumber <= 8), fieldError.reasonNumber],
        [inputs.reasonNumber === 8 && !inputs.otherReason?.trim(), fieldError.otherReason],
      ]);
      // The user was read beforehand because the viewer can't be looked up after the deletion, and
      // the answer still needs the record. Deleting the account ends the access of existing
      // sessions and frees the address.
      removeFan(user.id);
      accounts.delete(user.id);
      return user;
    },
  },
};
