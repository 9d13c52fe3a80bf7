/*
 * Keeps cached artist threads in step with mutations on threads and their comments, and computes
 * two local fields of a thread. Each function under `merges` gets a `Change` with the mutation's
 * arguments and result, and edits cached records through it. A comment is first offered to the
 * reply helpers; the thread's own list is touched only when they return false. Adding and removing
 * a comment mirror each other: list, count, latest comment and commenters change together.
 */
import type { Reference } from '@apollo/client';
import { getCacheAccount } from '../../client/account';
import { ArtistThreadChannelCategoryFilter, ArtistThreadChannelOrderBy, ThreadChannelStatus } from '../../types/schema.generated';
import type { CacheRules } from '../CacheRules';
import { type Change, removeRecord, root } from '../Change';
import { isSameNode, type StoredPage } from '../cursorPagination';
import { timeAgo } from '../localFields';
import { addReply, type CommentArguments, removeReply } from './comments';

function addComment(change: Change<CommentArguments>) {
  const thread = change.record('ArtistThreadChannel', change.args.id);
  // An answer without a creation time leaves the read mark alone; with 1000 the mark becomes 1001,
  // just past the new comment. This runs before the reply check, so a reply moves the mark too.
  const createdAt = change.read<number>('createdAt');
  // Whoever writes a comment has read all those before it.
  if (createdAt) change.update(change.read<Reference>('userUnread', thread), 'lastReadAt', () => createdAt + 1);
  if (addReply(change)) return;

  change.prepend(thread, 'comments');
  change.count(thread, 'commentCount', 1);
  change.update(thread, 'latestComment', () => change.result);
  const commenter = change.read<Reference>('commenter');
  if (!commenter) return;
  // A second comment by the same user leaves the list unchanged, and a missing list is treated as
  // empty.
  change.update<Reference[]>(thread, 'commentUsers', (users) =>
    users?.some((user) => isSameNode(user, commenter)) ? users : [...(users ?? []), commenter],
  );
}

function removeComment(change: Change<CommentArguments>) {
  if (removeReply(change)) return;
  const thread = change.record('ArtistThreadChannel', change.args.id);
  // Read while the deleted comment is still in the list: it shows which comment is the latest one then, and whether its author
  // has written others.
  const comments = (change.read<StoredPage>('comments', thread)?.edges ?? []).map(({ node }) => node);
  const commenter = change.read<Reference>('commenter');
  // If the commenter wrote comments 1 and 2 and 2 is deleted, 1 is found and the user stays in
  // `commentUsers`. Only comments in the stored list can be found here.
  const hasAnother = comments.some(
    (comment) => !isSameNode(comment, change.result) && isSameNode(change.read<Reference>('commenter', comment), commenter),
  );

  change.removeRow(thread, 'comments');
  change.count(thread, 'commentCount', -1);
  // New comments are put in front, so the first remaining one is the latest; null when none is
  // left.
  change.update<Reference>(thread, 'latestComment', (latest) =>
    isSameNode(latest, change.result) ? (comments.find((comment) => !isSameNode(comment, change.result)) ?? null) : latest,
  );
  if (!hasAnother)
    change.update<Reference[]>(thread, 'commentUsers', (users) => users?.filter((user) => !isSameNode(user, commenter)) ?? null);
  change.remove(change.record('Comment', change.args.commentId));
}

/** Adds a new thread to the artist's lists that are sorted by date and whose filter it matches. */
function addThread(change: Change<{ inputs?: { artistId?: string; status?: string; category?: string | null } }>) {
  const { artistId, status, category } = change.args.inputs ?? {};
  if (status === ThreadChannelStatus.Draft) return;
  // A list that names no order counts as sorted by creation. A thread of category `x` enters the
  // artist's lists that have no filter, the `MyThread` filter or the filter `x`.
  change.prepend(root, 'artistThreadChannels', change.result, {
    where: ({ inputs }) => {
      const { artistId: ofArtist, options } = inputs as { artistId?: string; options?: { filter?: string; orderBy?: string } };
      const isByCreation = (options?.orderBy ?? ArtistThreadChannelOrderBy.CreatedAt) === ArtistThreadChannelOrderBy.CreatedAt;
      const filters = [undefined, ArtistThreadChannelCategoryFilter.MyThread, category];
      return ofArtist === artistId && isByCreation && filters.includes(options?.filter);
    },
  });
}

export const threads: CacheRules = {
  fields: {
    ArtistThreadChannel: {
      formattedCreatedAt: timeAgo('createdAt'),
      // The check for an `artistId` comes first because the account is undefined until it is
      // known, and would otherwise equal a missing id.
      isAccessible: ({ get }) => !get('isPremium') || (!!get('artistId') && getCacheAccount() === get('artistId')),
    },
  },
  merges: {
    createArtistThreadComment: addComment,
    deleteArtistThreadComment: removeComment,
    createArtistThreadChannel: addThread,
    archiveArtistThreadChannel: removeRecord('ArtistThreadChannel'),
  },
};
