/*
 * Resolves live streams for GraphQL: reading and watching them, the artist's start and end, and
 * the likes, comments and gifts of fans. Mutations and subscriptions first pass a guard that
 * returns the stream or throws a refusal, whereas queries and fields answer with null or an empty
 * page. State lives in the world's stores and is changed by patching records. Likes and comments
 * are also published under a topic that contains the stream's id, and the subscriptions listen to
 * the same topic names, so both sides must spell them alike.
 */
import { audienceOf, channelToken } from '../outside/videoChannels.ts';
import { now } from '../world/clock.ts';
import { type Comment, comments } from '../world/comments.ts';
import { follows } from '../world/follows.ts';
import { createStream, currentLive, endStream, type LiveStream, liveStreams, mayWatch } from '../world/liveStreams.ts';
import { notify } from '../world/notifications.ts';
import { type Artist, artists, hasBlocked } from '../world/people.ts';
import { changePoints } from '../world/points.ts';
import { purseOf } from '../world/purse.ts';
import { earn } from '../world/revenue.ts';
import { createCommentResolvers } from './comments.ts';
import { type Context, type Resolvers, viewerArtist, viewerId } from './context.ts';
import { type PageInput, page } from './page.ts';
import { pointsTooFew } from './points.ts';
import { invalidInput, notAllowed, notFound, Refusal } from './refusal.ts';
import { listen, publish } from './topics.ts';

const streamOver = () =>
  new Refusal({ ja: 'このライブ配信は終了しています。', en: 'This live stream is over.' }, { errorCode: 'LIVE_STREAM_OVER' });

/**
 * Used for published counts and for the first value of a subscription alike, so subscribers get
 * one shape throughout.
 */
const countPayload = (value: number) => ({ __typename: 'Count', count: value });

/** A stream that the viewer may watch. */
function requireStream(id: string, context: Context): LiveStream {
  // An unknown id is told apart from a stream that exists but is closed to this viewer.
  const stream = liveStreams.get(id);
  if (!stream) throw notFound();
  if (!mayWatch(stream, viewerId(context))) throw notAllowed();
  return stream;
}

/**
 * The right to watch is checked before the status, so a viewer without it is told "not allowed"
 * even when the stream is over.
 */
function requireRunningStream(id: string, context: Context): LiveStream {
  const stream = requireStream(id, context);
  if (stream.status !== 'live') throw streamOver();
  return stream;
}

function requireOwnStream(id: string, context: Context): LiveStream {
  const artist = viewerArtist(context);
  const stream = liveStreams.get(id);
  // A missing stream yields undefined, which differs from the artist's id, so an unknown id and
  // another artist's stream get the same answer.
  if (stream?.artistId !== artist.id) throw notFound();
  return stream;
}

function notifyFollowers({ id, artistId }: LiveStream) {
  const name = artists.get(artistId)?.displayName ?? '';
  for (const { userId } of follows.where((each) => each.artistId === artistId))
    notify(userId, { title: 'ライブ配信', body: `${name}さんがライブ配信を始めました。`, link: `/live/${id}` });
}

/**
 * Hands over the guard for running streams, which is why a comment on an ended stream is refused
 * even without a gift.
 */
const streamComments = createCommentResolvers('LiveStream', requireRunningStream);

type CommentInput = Parameters<typeof streamComments.create>[1]['inputs'] & { tip?: { points: number } | null };

/** Takes the points of a gift from the fan, for the artist. */
function takeTip(userId: string, { id: streamId, artistId }: LiveStream, points: number) {
  // Both checks come before the first change, so a refused gift leaves the purse, the revenue and
  // the total as they were. isSafeInteger also turns away fractions such as 1.5, and NaN.
  if (!Number.isSafeInteger(points) || points <= 0) {
    const message = { ja: '送るポイント数が正しくありません。', en: 'This number of points cannot be sent.' };
    throw invalidInput({ field: 'tip.points', type: 'number.positive', message });
  }
  if (purseOf(userId).points < points) throw pointsTooFew();
  changePoints(userId, -points, 'consume:tip');
  earn(artistId, 'tip', points);
  // Reads the total from the store again instead of trusting the record passed in, and counts a
  // missing one as 0. With 800 points, a gift of 500 leaves 300 and raises the total from 0 to
  // 500; a second gift of 500 is then refused.
  liveStreams.patch(streamId, { tipTotal: (liveStreams.get(streamId)?.tipTotal ?? 0) + points });
}

export const liveStreamResolvers: Resolvers = {
  Query: {
    // Returns the record without asking who may watch; the fields channelName and token below make
    // that check themselves.
    liveStream: (_: unknown, { id }: { id: string }) => liveStreams.get(id) ?? null,
    liveStreamComments(_: unknown, { id, pageInput }: { id: string; pageInput?: PageInput }, context) {
      const stream = liveStreams.get(id);
      // Nothing is sorted in an empty list, so the constant sort key has no effect.
      if (!stream || !mayWatch(stream, context.account?.id)) return page([], pageInput, { by: () => 0 });
      return streamComments.fields.comments(stream, { pageInput }, context);
    },
  },

  Artist: { currentLive: ({ id }: Artist) => currentLive(id) },

  LiveStream: {
    artist: ({ artistId }: LiveStream) => artists.get(artistId),
    channelName: (stream: LiveStream, _: unknown, { account }) => (mayWatch(stream, account?.id) ? stream.id : null),
    // A token is made for one account, so a guest gets null here whatever mayWatch says.
    token: (stream: LiveStream, _: unknown, { account }) =>
      account && mayWatch(stream, account.id) ? channelToken(stream.id, account.id) : null,
    commentCount: streamComments.fields.commentCount,
  },

  Mutation: {
    createLiveStream: (_: unknown, { inputs }: { inputs: { isPremium?: boolean | null } }, context) =>
      createStream(viewerArtist(context).id, inputs.isPremium ?? false),

    startLiveStream(_: unknown, { id }: { id: string }, context) {
      const stream = requireOwnStream(id, context);
      // Starting twice is harmless: the second call returns before the followers are notified
      // again or startedAt is moved.
      if (stream.status === 'live') return stream;
      if (stream.status !== 'ready') throw streamOver();
      notifyFollowers(stream);
      return liveStreams.patch(id, { status: 'live', startedAt: now() });
    },

    endLiveStream: (_: unknown, { id }: { id: string }, context) => endStream(requireOwnStream(id, context)),

    likeLiveStream(_: unknown, { id }: { id: string }, context) {
      // Reading, publishing and storing happen without an await in between, so two likes cannot
      // both start from the same count. Who liked is not stored, and each call adds one.
      const { likeCount } = requireRunningStream(id, context);
      publish(`liked ${id}`, countPayload(likeCount + 1));
      return liveStreams.patch(id, { likeCount: likeCount + 1 });
    },

    createLiveStreamComment(_: unknown, args: { id: string; inputs: CommentInput }, context) {
      let comment = streamComments.create(_, args, context);
      const { tip } = args.inputs;
      // A tip of 0 points is still an object and so gets past this test, to be refused in takeTip.
      if (tip) {
        takeTip(comment.authorId, requireRunningStream(args.id, context), tip.points);
        comment = comments.patch(comment.id, { tip: { points: tip.points } });
      }
      // Published last, so that subscribers see the comment with its tip, and see nothing when
      // takeTip has thrown.
      publish(`commented ${args.id}`, comment);
      return comment;
    },
  },

  Subscription: {
    liveStreamLiked: (_: unknown, { id }: { id: string }, context) =>
      listen(`liked ${id}`, { first: countPayload(requireStream(id, context).likeCount) }),
    liveStreamSubscribed: (_: unknown, { id }: { id: string }, context) =>
      listen(`audience ${id}`, { first: countPayload(audienceOf(requireStream(id, context).id)) }),
    liveStreamCommentCreated(_: unknown, { id }: { id: string }, context) {
      // Called for its refusal alone; the stream it returns is not needed.
      requireStream(id, context);
      return listen(`commented ${id}`, { filter: ({ authorId }: Comment) => !hasBlocked(context.account?.id, authorId) });
    },
  },
};
