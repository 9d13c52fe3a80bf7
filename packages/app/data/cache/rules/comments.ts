import type { FieldReadFunction, Reference, StoreObject } from '@apollo/client';
import type { CacheRules } from '../CacheRules';
import type { Change } from '../Change';
import { isKnownType } from '../isKnownType';
import { timeAgo } from '../localFields';

export interface CommentArguments {
  id?: string;
  commentId?: string;
  inputs?: { replyToId?: string | null };
}

/** Adds a reply to its comment. Returns false if the new comment isn't a reply. */
export function addReply(change: Change<CommentArguments>) {
  const parent = change.record('Comment', change.args.inputs?.replyToId);
  change.count(parent, 'replyCount', 1);
  change.prepend(parent, 'replies');
  return parent !== undefined;
}

/** Removes a reply from its comment. Returns false if the deleted comment isn't a reply. */
export function removeReply(change: Change) {
  const parent = change.read<Reference>('parentComment');
  if (!parent) return false;
  change.removeRow(parent, 'replies');
  change.count(parent, 'replyCount', -1);
  return true;
}

const addCommentOn = (type: string) => (change: Change<CommentArguments>) => {
  if (addReply(change)) return;
  const owner = change.record(type, change.args.id);
  change.prepend(owner, 'comments');
  change.count(owner, 'commentCount', 1);
};

const removeCommentFrom = (type: string) => (change: Change<CommentArguments>) => {
  if (removeReply(change)) return;
  const owner = change.record(type, change.args.id);
  change.removeRow(owner, 'comments');
  change.count(owner, 'commentCount', -1);
  change.remove(change.record('Comment', change.args.commentId));
};

/** An author of an unknown type is shown like a deleted account. */
const author: { read: FieldReadFunction<Reference | StoreObject | null> } = {
  read: (account, { readField }) => (account && !isKnownType(readField('__typename', account)) ? null : account),
};

/** Comments on items and missions. */
export const comments: CacheRules = {
  fields: { Comment: { formattedCreatedAt: timeAgo('createdAt') } },
  merges: {
    createItemComment: addCommentOn('Item'),
    deleteItemComment: removeCommentFrom('Item'),
    createMissionComment: addCommentOn('Mission'),
    deleteMissionComment: removeCommentFrom('Mission'),
  },
  policies: { Comment: { fields: { commenter: author } }, PostReply: { fields: { responder: author } } },
};
