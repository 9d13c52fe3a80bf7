/*
 * Creates, edits, archives, likes and mutes threads and marks them as read. A mutation of an
 * existing thread first looks it up for the viewer: requireThread reports one that they can't open
 * as not found, and requireOwnThread lets only the author go on. Texts pass through readInput,
 * which checks them before anything is stored. What a user has muted or read is kept in
 * threadVisits, apart from the thread that everyone shares.
 */
import { keepUpload } from '../storage/uploads.ts';
import { now } from '../world/clock.ts';
import { setLike } from '../world/likes.ts';
import { artists } from '../world/people.ts';
import { newId } from '../world/store.ts';
import { mayRead, type Thread, threads, threadVisit, threadVisits } from '../world/threads.ts';
import { type Context, type Resolvers, viewerId } from './context.ts';
import { assertValid, hasLength, localized } from './formRules.ts';
import { notAllowed, notFound } from './refusal.ts';
import { findThread, getUnreadState } from './threads.ts';

interface ThreadInput {
  name: string;
  description: string;
  category?: Thread['category'];
  thumbnail?: { tmpPath: string } | null;
}

const missing = localized('入力してください。', 'Please fill this in.');

/** The texts of a thread, and its image if there is a new one. */
function readInput({ name, description, category = null, thumbnail }: ThreadInput, userId: string) {
  // Infinity means no upper limit, so these rules only demand that there is some text.
  assertValid([
    [!hasLength(name, Infinity), 'name', missing],
    [!hasLength(description, Infinity), 'description', missing],
  ]);
  // Without a new image the `thumbnail` key is absent rather than null, so a patch leaves the
  // stored image alone. The upload is kept only after the texts have passed.
  return { name, description, category, ...(thumbnail?.tmpPath && { thumbnail: keepUpload(thumbnail.tmpPath, userId) }) };
}

function requireThread(id: string, context: Context) {
  const thread = findThread(id, context);
  if (!thread) throw notFound();
  return thread;
}

function requireOwnThread(id: string, context: Context) {
  const thread = requireThread(id, context);
  if (thread.authorId !== viewerId(context)) throw notAllowed();
  return thread;
}

/**
 * Makes the resolvers for both directions. setLike is told the wanted state, so this isn't a
 * toggle like updateArtistThreadMuteStatus.
 */
const like =
  (isLiked: boolean) =>
  (_: unknown, { id }: { id: string }, context: Context) =>
    setLike(threads, requireThread(id, context), viewerId(context), isLiked);

/** The mutations of threads; `threads.ts` has their queries and comments. */
export const threadChangeResolvers: Resolvers = {
  Mutation: {
    createArtistThreadChannel(
      _: unknown,
      { inputs }: { inputs: ThreadInput & { artistId: string; isPremium?: boolean | null } },
      context,
    ) {
      // Comes first, so a guest is asked to sign in before the input is looked at.
      const authorId = viewerId(context);
      const { artistId, isPremium } = inputs;
      if (!artists.get(artistId)) throw notFound();
      // The thread doesn't exist yet, so mayRead gets just these two fields: whoever couldn't read
      // a members-only thread can't create one either.
      const audience = { artistId, isPremium: isPremium ?? false };
      if (!mayRead(audience, authorId)) throw notAllowed();
      // The order of the spreads matters: `thumbnail: null` comes before readInput, which
      // overrides it only if there is an image. Empty texts throw there, before `put` is called.
      return threads.put({
        id: newId(),
        ...audience,
        authorId,
        thumbnail: null,
        ...readInput(inputs, authorId),
        isOfficial: authorId === artistId,
        isArchived: false,
        createdAt: now(),
      });
    },

    /** Input without a category removes the thread's category; input without an image keeps its image. */
    updateArtistThreadChannel: (_: unknown, { id, inputs }: { id: string; inputs: ThreadInput }, context) =>
      threads.patch(requireOwnThread(id, context).id, readInput(inputs, viewerId(context))),

    // The record stays and is merely flagged; queries then treat the thread as missing.
    archiveArtistThreadChannel: (_: unknown, { id }: { id: string }, context) =>
      threads.patch(requireOwnThread(id, context).id, { isArchived: true }),

    likeArtistThreadChannel: like(true),
    unlikeArtistThreadChannel: like(false),

    // Each call flips the state, so sending the mutation twice brings back the first one. Copying
    // the visit keeps its `lastReadAt`.
    updateArtistThreadMuteStatus(_: unknown, { id }: { id: string }, context) {
      const visit = threadVisit(viewerId(context), requireThread(id, context).id);
      threadVisits.put({ ...visit, isMuted: !visit.isMuted });
      return threads.get(id);
    },

    // The artist is taken from the thread's record, not from the input.
    updateUserUnread(_: unknown, { inputs }: { inputs: { parentId: string } }, context) {
      const userId = viewerId(context);
      const thread = requireThread(inputs.parentId, context);
      threadVisits.put({ ...threadVisit(userId, thread.id), lastReadAt: now() });
      // Counted after the visit is stored, so the answer already reflects the reading.
      return getUnreadState(userId, thread);
    },
  },
};
