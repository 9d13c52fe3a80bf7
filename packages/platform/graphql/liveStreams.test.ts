/*
 * Checks live streams from the outside, with GraphQL requests to one platform that is started once
 * and by joining channels over its video socket. The platform's data is reset before each test,
 * while the three signed-in askers are made once and used throughout, so the tests count on a
 * sign-in outliving a reset. Time is moved through the platform's clock control, which lets the
 * tests reach the ends of streams without waiting. Tests either switch a prepared stream to live
 * or have the artist create and start a new one.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import WebSocket from 'ws';
import { startForTest } from '../testing/startForTest.ts';

let platform: Awaited<ReturnType<typeof startForTest>>;
type Ask = typeof platform.ask;
let rich: Ask;
let edge: Ask;
let artist: Ask;

beforeAll(async () => {
  platform = await startForTest();
  [rich, edge, artist] = await Promise.all(['rich', 'edge', 'artist'].map((name) => platform.signIn(name)));
});
beforeEach(() => platform.control('reset'));
afterAll(() => platform.close());

const hour = 3_600_000;
/**
 * Writes the record directly, so the stream goes live without the start mutation and without its
 * notice to followers.
 */
const setLive = (id: string) =>
  platform.control('records', { type: 'LiveStream', id, set: { status: 'live', startedAt: Date.now(), endedAt: null } });
const streamQuery = (id: string) =>
  `{ liveStream(id: "${id}") { channelName token } liveStreamComments(id: "${id}", pageInput: { limit: 1 }) { edges { node { id } } } }`;
const likeMutation = (id: string) => `mutation { likeLiveStream(id: "${id}") { likeCount } }`;
/**
 * Compares with undefined, not for truthiness, so 0 points still sends a tip and reaches the check
 * that must refuse it.
 */
const commentMutation = (id: string, points?: number) =>
  `mutation { createLiveStreamComment(id: "${id}", inputs: { content: "がんばれ" ${points === undefined ? '' : `tip: { points: ${points} }`} }) { id } }`;
/**
 * Takes two mutations, because a created stream is merely ready; comments and likes are refused
 * until it has been started.
 */
const startStream = async (isPremium = false) => {
  const { createLiveStream } = await artist(`mutation { createLiveStream(inputs: { isPremium: ${isPremium} }) { id } }`);
  await artist(`mutation { startLiveStream(id: "${createLiveStream.id}") { id } }`);
  return createLiveStream.id as string;
};
const readCurrentLive = async () => (await rich('{ artist(id: "artist-1") { currentLive { id status } } }')).artist.currentLive;

// The viewers are functions because this table is built before beforeAll has signed anybody in; a
// plain reference would be undefined here.
test.each([
  ['a guest', 'live-past', () => platform.ask, false],
  ['any fan', 'live-past', () => edge, true],
  ['a member', 'live-members', () => rich, true],
  ['a fan who is no member', 'live-members', () => edge, false],
  ['its artist', 'live-members', () => artist, true],
])('what %s can do in %s', async (_, id, viewer, mayWatch) => {
  await setLive(id);
  const ask = viewer();
  const { liveStream, liveStreamComments } = await ask(streamQuery(id));
  // Whoever may not watch still gets the stream itself, with both fields null, and an empty page
  // of comments instead of an error.
  expect([liveStream.channelName !== null, liveStream.token !== null]).toEqual([mayWatch, mayWatch]);
  expect(liveStreamComments.edges).toHaveLength(mayWatch ? 1 : 0);
  // Another token would make the viewer join anew.
  expect((await ask(streamQuery(id))).liveStream.token).toBe(liveStream.token);
  // A like is the counterpart that does fail: requireStream throws for the same viewers for whom
  // the queries answer with null.
  await (mayWatch ? ask(likeMutation(id)) : expect(ask(likeMutation(id))).rejects.toThrow());
});

/** Joins a channel over the video service's socket, and returns its answer. */
const join = (request: object) =>
  new Promise<{ type: string; code?: string }>((resolve, reject) => {
    // Replaces just the first "http", so an "https" address turns into "wss" as well.
    const socket = new WebSocket(`${platform.url.replace('http', 'ws')}/video-service`);
    socket.on('error', reject);
    socket.on('open', () => socket.send(JSON.stringify({ type: 'join', ...request })));
    // The first message settles the promise and closes the socket, so each call to join is one
    // complete attempt.
    socket.on('message', (data) => {
      resolve(JSON.parse(String(data)));
      socket.close();
    });
  });

test('a token lets its user join its channel, in any role, until two hours after the start', async () => {
  const channel = await startStream();
  const tokenOf = async (ask: Ask) => (await ask(streamQuery(channel))).liveStream.token;
  const fan = { channel, uid: 'user-rich', role: 'audience', token: await tokenOf(rich) };
  const refused = { type: 'refused', code: 'CAN_NOT_GET_GATEWAY_SERVER' };

  expect(await join(fan)).toEqual({ type: 'joined' });
  // The same token is accepted for another role, but below it is refused as soon as the uid or the
  // channel differs from those it was made for.
  expect(await join({ ...fan, role: 'host' })).toEqual({ type: 'joined' });
  expect(await join({ ...fan, uid: 'user-edge' })).toEqual(refused);
  expect(await join({ ...fan, channel: 'live-past' })).toEqual(refused);
  expect(await join({ channel, uid: 'artist-1', role: 'host', token: await tokenOf(artist) })).toEqual({ type: 'joined' });
  // Three joins have succeeded by now, two of them with the same uid and one by the artist, and
  // the count is still one.
  expect((await rich(`{ liveStream(id: "${channel}") { subscriberCount } }`)).liveStream.subscriberCount).toBe(1);

  // Nobody calls endLiveStream here: the passing of two hours alone both voids the token and turns
  // the status to ended.
  await platform.control('clock', { advanceMs: 2 * hour });
  expect(await join(fan)).toEqual(refused);
  expect(await rich(`{ liveStream(id: "${channel}") { status } }`)).toEqual({ liveStream: { status: 'ended' } });
});

test('there is one stream at a time, and one that never began is soon forgotten', async () => {
  expect(await readCurrentLive()).toBeNull();
  const first = await startStream();
  const { createLiveStream: second } = await artist('mutation { createLiveStream(inputs: {}) { id } }');
  // The newer stream is the current one although it is only ready and the first had already been
  // started.
  expect(await readCurrentLive()).toEqual({ id: second.id, status: 'ready' });
  expect((await artist(`mutation { endLiveStream(id: "${first}") { status } }`)).endLiveStream.status).toBe('ended');
  // A little over a minute without a start is enough for the ready stream to disappear from
  // currentLive.
  await platform.control('clock', { advanceMs: 61_000 });
  expect(await readCurrentLive()).toBeNull();
  await expect(rich(`mutation { startLiveStream(id: "${second.id}") { id } }`)).rejects.toThrow();
});

test('a gift takes the points of its sender, or nothing happens at all', async () => {
  const id = await startStream();
  const read = `{ prepaidPointBalance { balance } liveStream(id: "${id}") { tipTotal commentCount } }`;
  const before = (await rich(read)).prepaidPointBalance.balance;
  await rich(commentMutation(id, 500));
  // 0 and -5 fail the check for a positive number. The old balance fails because 500 points are
  // gone: with 3000 before, 2500 are left, which is less than 3000.
  for (const points of [0, -5, before]) await expect(rich(commentMutation(id, points))).rejects.toThrow();
  // The resolver creates the comment before it takes the points, so a commentCount of 1 also
  // proves that the three refused gifts left no comment behind.
  expect(await rich(read)).toEqual({
    prepaidPointBalance: { balance: before - 500 },
    liveStream: { tipTotal: 500, commentCount: 1 },
  });
  const { prepaidPointTransactions } = await rich(
    '{ prepaidPointTransactions(pageInput: { limit: 1 }) { edges { node { ... on PrepaidPointTransaction { type transactionPrepaidPoint } } } } }',
  );
  expect(prepaidPointTransactions.edges[0].node).toEqual({ type: 'consume:tip', transactionPrepaidPoint: -500 });
  await artist(`mutation { endLiveStream(id: "${id}") { id } }`);
  // Sent without a tip, so it is the ended stream that causes the refusal and not the points.
  await expect(rich(commentMutation(id))).rejects.toThrow();
});
