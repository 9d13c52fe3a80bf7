import { hour, minute, now } from './clock.ts';
import { memberPlan } from './memberships.ts';
import { onAccountDeleted } from './people.ts';
import { newId, type Row, table, transaction } from './store.ts';

export interface LiveStream extends Row {
  artistId: string;
  /** For members only. */
  isPremium: boolean;
  status: 'ready' | 'live' | 'ended' | 'canceled';
  createdAt: number;
  startedAt: number | null;
  endedAt: number | null;
  likeCount: number;
  /** How many fans have watched, each counted once. */
  subscriberCount: number;
  /** Points that fans have given. */
  tipTotal: number;
}

export const liveStreams = table<LiveStream>('LiveStream');
/** Who has watched. Its id is "STREAM:FAN". */
const viewers = table<Row>('LiveStreamViewer');

const maxDuration = 2 * hour;
const startTimeout = minute;

/** When a stream ends by itself, and with it the right to be in its channel. */
export const latestEndOf = ({ startedAt }: LiveStream) =>
  startedAt === null ? Number.POSITIVE_INFINITY : startedAt + maxDuration;

/** Whether a user may watch a stream. A guest has no id. */
export const mayWatch = ({ artistId, isPremium }: LiveStream, userId: string | undefined) =>
  userId !== undefined && (!isPremium || userId === artistId || memberPlan(userId, artistId) !== undefined);

/** An artist's current stream. One that is about to begin counts, too, but not for long: its start may have failed half-way. */
export const currentLive = (artistId: string): LiveStream | undefined =>
  liveStreams
    .where((stream) => stream.artistId === artistId)
    .filter(({ status, createdAt }) => status === 'live' || (status === 'ready' && createdAt > now() - startTimeout))
    .sort((one, other) => other.createdAt - one.createdAt)[0];

/** Ends a stream, or cancels one that has never begun. One that is over stays as it is. */
export function endStream({ id, status }: LiveStream, endedAt = now()): LiveStream {
  if (status === 'live') return liveStreams.patch(id, { status: 'ended', endedAt });
  return liveStreams.patch(id, status === 'ready' ? { status: 'canceled' } : {});
}

/** Creates a stream, which the artist has yet to start, and ends any other: there is one at a time. */
export function createStream(artistId: string, isPremium: boolean): LiveStream {
  for (const stream of liveStreams.where((each) => each.artistId === artistId)) endStream(stream);
  return liveStreams.put({
    id: newId(),
    artistId,
    isPremium,
    status: 'ready',
    createdAt: now(),
    startedAt: null,
    endedAt: null,
    likeCount: 0,
    subscriberCount: 0,
    tipTotal: 0,
  });
}

/** Counts a fan among a stream's viewers, but not the artist. */
export function countViewer({ id, artistId, subscriberCount }: LiveStream, userId: string) {
  const view = `${id}:${userId}`;
  if (userId === artistId || viewers.get(view)) return;
  viewers.put({ id: view });
  liveStreams.patch(id, { subscriberCount: subscriberCount + 1 });
}

/** Ends the streams whose time is over. */
export function settleLiveStreams() {
  const late = liveStreams.where((stream) => stream.status === 'live' && latestEndOf(stream) <= now());
  if (late.length) transaction(() => late.forEach((stream) => endStream(stream, latestEndOf(stream))));
}

onAccountDeleted((userId) => {
  for (const { id } of viewers.where((view) => view.id.endsWith(`:${userId}`))) viewers.delete(id);
});
