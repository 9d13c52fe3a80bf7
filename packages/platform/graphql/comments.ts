import { picture } from '../storage/service.ts';
import { keepUpload } from '../storage/uploads.ts';
import { addComment, type Comment, comments, commentsOn, removeComment, repliesTo, subjectOf } from '../world/comments.ts';
import { setLike } from '../world/likes.ts';
import { notify } from '../world/notifications.ts';
import { artists, hasBlocked, users } from '../world/people.ts';
import type { Row } from '../world/store.ts';
import { type Context, type Resolver, type Resolvers, viewerId } from './context.ts';
import { likeFields } from './likes.ts';
import { type PageInput, page } from './page.ts';
import { invalidInput, notAllowed, notFound } from './refusal.ts';

const maxLength = 200;

interface CommentInput {
  content: string;
  replyToId?: string | null;
  resources?: { tmpPath: string }[] | null;
}

interface LikeInput {
  id: string;
  commentId: string;
}

/** Validates the text of a comment and returns it trimmed. Blanks at its ends don't count. */
export function readContent(content: string, { min = 1, max = Infinity } = {}) {
  const text = content.trim();
  if (text.length < min) {
    const message = { ja: `${min}文字以上で入力してください。`, en: `Please write at least ${min} characters.` };
    throw invalidInput({ field: 'content', type: 'string.min', message });
  }
  if (text.length > max) {
    const message = { ja: `${max}文字以内で入力してください。`, en: `Please write no more than ${max} characters.` };
    throw invalidInput({ field: 'content', type: 'string.max', message });
  }
  return text;
}

/** Accepts one image at most. */
function readPicture(resources: CommentInput['resources'], userId: string) {
  const [first, ...more] = resources ?? [];
  if (more.length) {
    const message = { ja: '画像は1枚まで添付できます。', en: 'You can attach one picture.' };
    throw invalidInput({ field: 'resources', type: 'array.max', message });
  }
  return first?.tmpPath ? keepUpload(first.tmpPath, userId) : undefined;
}

/** Leaves out comments by people whom the viewer has blocked. */
const withoutBlocked = ({ account }: Context, list: Comment[]) =>
  list.filter(({ authorId }) => !hasBlocked(account?.id, authorId));

const newest = ({ createdAt }: Comment) => createdAt;

type Like = (_: unknown, input: { inputs: LikeInput }, context: Context) => Comment;

/** By the type of the record that is commented on. */
const likeMutations = new Map<string, { like: Like; unlike: Like }>();

/** Likes a comment by its id alone, whatever type of record it belongs to. */
const likeById =
  (action: 'like' | 'unlike') =>
  (_: unknown, { id: commentId }: { id: string }, context: Context) => {
    const [type = '', id = ''] = comments.get(commentId)?.subject.split(':') ?? [];
    const mutations = likeMutations.get(type);
    if (!mutations) throw notFound();
    return mutations[action](_, { inputs: { id, commentId } }, context);
  };

/** The first segment of the path to a comment's page, by the type of the record that is commented on. */
const pathSegments: Partial<Record<string, string>> = { ArtistThreadChannel: 'threads', Item: 'items', Mission: 'missions' };

interface CommentOptions<Subject> {
  /** Called after each new comment. */
  onSent?: (userId: string, subject: Subject) => void;
  /** Whether a user gets no notification of replies: they are muted here, or the user has no access. */
  isMuted?: (userId: string, subject: Subject) => boolean;
}

/**
 * Creates the comment resolvers of a type of record, with the rules that all types share. `find` returns the record, or nothing
 * to viewers without access to it.
 */
export function createCommentResolvers<Subject extends Row>(
  type: string,
  find: (id: string, context: Context) => Subject | null | undefined,
  { onSent, isMuted }: CommentOptions<Subject> = {},
) {
  function requireSubject(id: string, context: Context) {
    const subject = find(id, context);
    if (!subject) throw notFound();
    return subject;
  }

  /** A comment on this very record. */
  function requireComment(subject: Subject, id: string | null | undefined) {
    const comment = comments.get(id);
    if (comment?.subject !== subjectOf(type, subject.id)) throw notFound();
    return comment;
  }

  /** Notifies the author of a comment of a reply. */
  function notifyOfReply(subject: Subject, { id, authorId }: Comment, userId: string) {
    const shouldNotify = authorId !== userId && !hasBlocked(authorId, userId) && !isMuted?.(authorId, subject);
    if (!shouldNotify || !pathSegments[type]) return;
    const name = (artists.get(userId) ?? users.get(userId))?.displayName ?? '';
    notify(authorId, {
      title: 'コメント',
      body: `${name}さんがあなたのコメントに返信しました。`,
      link: `/${pathSegments[type]}/${subject.id}/comments/${id}`,
    });
  }

  const like =
    (isLiked: boolean) =>
    (_: unknown, { inputs }: { inputs: LikeInput }, context: Context): Comment => {
      const userId = viewerId(context);
      return setLike(comments, requireComment(requireSubject(inputs.id, context), inputs.commentId), userId, isLiked);
    };

  const mutations = { like: like(true), unlike: like(false) };
  likeMutations.set(type, mutations);

  return {
    ...mutations,

    /** Resolvers of the record's own fields. */
    fields: {
      commentCount: ({ id }: Subject, _: unknown, context) => withoutBlocked(context, commentsOn(subjectOf(type, id))).length,
      comments: ({ id }: Subject, { pageInput }: { pageInput?: PageInput }, context) =>
        page(withoutBlocked(context, commentsOn(subjectOf(type, id))), pageInput, { by: newest }),
    } satisfies Record<string, Resolver>,

    /** A single comment by its id, and that of the record. */
    comment(_: unknown, { id, commentId }: { id: string; commentId: string }, context: Context) {
      const comment = comments.get(commentId);
      const isHere = !!find(id, context) && comment?.subject === subjectOf(type, id);
      return isHere ? (withoutBlocked(context, [comment])[0] ?? null) : null;
    },

    create(_: unknown, { id, inputs }: { id: string; inputs: CommentInput }, context: Context) {
      const userId = viewerId(context);
      const subject = requireSubject(id, context);
      const parent = inputs.replyToId ? requireComment(subject, inputs.replyToId) : undefined;
      // Replies have no replies of their own.
      if (parent?.parentId) throw notFound();
      const comment = addComment({
        subject: subjectOf(type, id),
        authorId: userId,
        content: readContent(inputs.content, { max: maxLength }),
        picture: readPicture(inputs.resources, userId),
        parentId: parent?.id,
      });
      if (parent) notifyOfReply(subject, parent, userId);
      onSent?.(userId, subject);
      return comment;
    },

    remove(_: unknown, { id, commentId }: { id: string; commentId: string }, context: Context) {
      const userId = viewerId(context);
      const comment = requireComment(requireSubject(id, context), commentId);
      if (comment.authorId !== userId) throw notAllowed();
      removeComment(commentId);
      return comment;
    },
  };
}

export const commentResolvers: Resolvers = {
  Comment: {
    ...likeFields,
    commenter: ({ authorId }: Comment) => artists.get(authorId) ?? users.get(authorId),
    parentComment: ({ parentId }: Comment) => comments.get(parentId),
    replies: ({ id }: Comment, { pageInput }: { pageInput?: PageInput }, context) =>
      page(withoutBlocked(context, repliesTo(id)), pageInput, { by: newest }),
    replyCount: ({ id }: Comment, _: unknown, context) => withoutBlocked(context, repliesTo(id)).length,
    resource: (comment: Comment) => picture(comment.picture ?? null),
    resources: (comment: Comment) => (comment.picture ? [picture(comment.picture)] : []),
  },

  Mutation: { likeComment: likeById('like'), unlikeComment: likeById('unlike') },
};
