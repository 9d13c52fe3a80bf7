/*
 * Keeps cached account data in step with mutations on wallets, follows, blocks and profiles, and
 * builds the display texts for ids, birthdays and addresses from stored fields. A merge gets a
 * `Change`, finds the records concerned through the answer, the arguments or the viewer, and edits
 * their lists and fields. Blocking reaches furthest, since rows by the blocked account sit in
 * lists of many owners.
 */
import type { Reference, StoreObject } from '@apollo/client';
import type { CacheRules } from '../CacheRules';
import { type Change, root } from '../Change';
import { isSameNode } from '../cursorPagination';
import { amount, type CacheRecord, date, type LocalField } from '../localFields';

/**
 * Gives null, not a bare `@`, when the id is missing or empty.
 */
const accountId: LocalField = ({ get }) => {
  const id = get<string>('accountId');
  return id ? `@${id}` : null;
};

/**
 * Missing parts become empty strings, so the result is a string even with no address stored; the
 * spaces between the parts stay.
 */
const shortAddress: LocalField = ({ get }) => {
  const [prefecture, city, line1, line2] = ['prefecture', 'city', 'line1', 'line2'].map((name) => get<string>(name) ?? '');
  return `${prefecture} ${city}${line1} ${line2}`;
};

/**
 * Exactly seven digits are split, so 1234567 gives 〒123-4567. Other input, such as a code that
 * already has its hyphen, just gets the mark in front.
 */
function formatPostalCode(code: string) {
  return `〒${code.replace(/^(\d{3})(\d{4})$/, '$1-$2')}`;
}

/** Copies only what other screens show: the answer also holds the token that was signed. */
function linkWallet(change: Change, owner: Reference | undefined) {
  const linked = Object.fromEntries(
    ['__typename', 'address', 'connectedAt', 'status', 'walletType'].map((field) => [field, change.read(field) ?? null]),
  );
  // `linked` is spread last, so the answer wins, while stored fields outside the list above
  // survive.
  change.update<StoreObject>(owner, 'cryptoWallet', (stored) => ({ ...stored, ...linked }));
}

/** Fans and artists, and who follows whom. */
export const accounts: CacheRules = {
  fields: {
    Artist: { formattedAccountId: accountId, formattedPatronCount: amount('patronCount') },
    User: { formattedAccountId: accountId, formattedBirthday: date('birthday') },
    UserAddress: {
      shortAddress,
      fullAddress: (source) => `${formatPostalCode(source.get<string>('postalCode') ?? '')}\n${shortAddress(source)}`,
    },
  },
  policies: {
    // Replaces the list, as Apollo does anyway, but without its warning about lost data.
    Artist: { fields: { textLink: { merge: false } } },
  },
  merges: {
    authorizeWallet: (change: Change) => linkWallet(change, change.viewer),
    artistAuthorizeWallet: (change: Change) => linkWallet(change, change.read<Reference>('artist', root)),
    follow: (change: Change) => change.prepend(change.read<Reference>('user'), 'organizationFollowees'),
    unfollow: (change: Change) => change.removeRow(change.read<Reference>('user'), 'organizationFollowees'),
    blockUser: (change: Change<{ id?: string }>) => {
      // The argument is a bare id, so it is tried both as an artist and as a user.
      const blocked = ['Artist', 'User'].map((type) => change.record(type, change.args.id));
      // Compares the accounts that a row names, not the row itself; one matching field is enough.
      const isTheirs = (node: CacheRecord) =>
        ['artist', 'createdByUser', 'commenter', 'responder'].some((field) =>
          blocked.some((account) => isSameNode(change.read<Reference>(field, node), account)),
        );
      const [artist] = blocked;
      change.removeRow(change.result, 'organizationFollowees', { isSame: isTheirs });
      change.update(artist, 'isBlocked', () => true);
      change.evictField(artist, 'posts');
      // Comments in trades stay, since the two go on talking there. All others are removed from the lists.
      change.removeRow(root, 'artistThreadChannels', { isSame: isTheirs });
      change.removeRow(root, 'liveStreamComments', { isSame: isTheirs });
      for (const owner of change.records(['ArtistThreadChannel', 'Comment', 'Item', 'Mission', 'Post'])) {
        change.removeRow(owner, 'comments', { isSame: isTheirs });
        change.removeRow(owner, 'replies', { isSame: isTheirs });
      }
    },
    // Merged field by field, so an answer with some of the settings keeps the others.
    updateUserNotificationSettings: (change: Change) =>
      change.update<StoreObject>(change.viewer, 'settings', (stored) => ({ ...stored, ...change.read<StoreObject>('settings') })),
    updateCustomProfile: (change: Change) =>
      change.update(change.viewer, 'customProfile', () => change.read('customProfile') ?? null),
  },
};
