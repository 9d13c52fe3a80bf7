/*
 * Builds the display texts of artists, users and addresses, and updates cached records after
 * wallet, follow, block and settings mutations. The field functions read stored values through
 * `get`; the merge functions edit records through a `Change`. Both wallet mutations share
 * `linkWallet` and differ only in the owner they pass.
 */
import type { Reference, StoreObject } from '@apollo/client';
import { type Change, root } from '../Change';
import { isSameNode } from '../cursorPagination';
import { amount, date, type LocalField } from '../localFields';
import type { Subject } from '../Subject';

const accountId: LocalField = ({ get }) => {
  const id = get<string>('accountId');
  // An empty id gives null just as a missing one does, so a bare `@` is not shown.
  return id ? `@${id}` : null;
};

const shortAddress: LocalField = ({ get }) => {
  // Missing parts become empty text, which keeps the word "undefined" out of the address.
  const [prefecture, city, line1, line2] = ['prefecture', 'city', 'line1', 'line2'].map((name) => get<string>(name) ?? '');
  return `${prefecture} ${city}${line1} ${line2}`;
};

/**
 * 1234567 becomes 〒123-4567. Text that isn't exactly seven digits, such as a code that already has
 * its hyphen, only gets the mark in front.
 */
function formatPostalCode(code: string) {
  return `〒${code.replace(/^(\d{3})(\d{4})$/, '$1-$2')}`;
}

/** Copies only what other screens show: the answer also holds the token that was signed. */
function linkWallet(change: Change, owner: Reference | undefined) {
  // A listed field that the answer lacks becomes null, so it replaces the value of an earlier
  // wallet. Stored fields outside this list stay, because the update spreads them first.
  const linked = Object.fromEntries(
    ['__typename', 'address', 'connectedAt', 'status', 'walletType'].map((field) => [field, change.read(field) ?? null]),
  );
  change.update<StoreObject>(owner, 'cryptoWallet', (stored) => ({ ...stored, ...linked }));
}

/** Fans and artists, and who follows whom. */
export const accounts: Subject = {
  fields: {
    Artist: { formattedAccountId: accountId, formattedPatronCount: amount('patronCount') },
    User: { formattedAccountId: accountId, formattedBirthday: date('birthday') },
    UserAddress: {
      shortAddress,
      fullAddress: (source) => `${formatPostalCode(source.get<string>('postalCode') ?? '')}\n${shortAddress(source)}`,
    },
  },
  merges: {
    authorizeWallet: (change: Change) => linkWallet(change, change.viewer),
    artistAuthorizeWallet: (change: Change) => linkWallet(change, change.read<Reference>('artist', root)),
    follow: (change: Change) => change.putFirst(change.read<Reference>('user'), 'organizationFollowees'),
    unfollow: (change: Change) => change.takeOut(change.read<Reference>('user'), 'organizationFollowees'),
    blockUser: (change: Change<{ id?: string }>) => {
      const blocked = change.record('Artist', change.args.id);
      // The rows are not artists themselves but hold one in `artist`, so that field is compared.
      change.takeOut(change.result, 'organizationFollowees', {
        isSame: (node) => isSameNode(change.read<Reference>('artist', node), blocked),
      });
      change.update(blocked, 'isBlocked', () => true);
      change.forget(blocked, 'posts');
      // Threads that the blocked artist has opened leave the lists.
      const author = change.record('User', change.args.id);
      // The id from the arguments names a `User` record here and an `Artist` record above, because
      // a thread refers to its author as a user.
      change.takeOut(root, 'artistThreadChannels', {
        isSame: (node) => isSameNode(change.read<Reference>('createdByUser', node), author),
      });
    },
    // The new settings are laid over the stored ones, so settings missing from the answer remain.
    updateUserNotificationSettings: (change: Change) =>
      change.update<StoreObject>(change.viewer, 'settings', (stored) => ({ ...stored, ...change.read<StoreObject>('settings') })),
    updateCustomProfile: (change: Change) =>
      change.update(change.viewer, 'customProfile', () => change.read('customProfile') ?? null),
  },
};
