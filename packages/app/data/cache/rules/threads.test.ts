/*
 * Checks what a thread shows after a comment is added or deleted, and which cached lists a new
 * thread enters. The start is built from pairs of comment and author, then one mutation is
 * answered and the thread is read back. The rows, the count, the latest comment and the authors
 * have to agree with one another afterwards.
 */
import { list, nodes, record, ref, root, showing, testMerges } from './testing';

/**
 * A comment in the form a mutation answers it. Its parent is null, so it belongs to the thread
 * itself and is not a reply, unless the given fields say otherwise.
 */
const comment = (id: string, fields: object = {}) => ({ __typename: 'Comment', id, parentComment: null, ...fields });
const byUser = (id: string) => ({ commenter: { __typename: 'User', id } });
/**
 * Pairs go from newest to oldest, since the first becomes latestComment. An author of several
 * comments is listed once: "c" by ann, "b" by bob and "a" by ann give a count of 3 and the users
 * ann and bob.
 */
const thread = (...comments: [id: string, author: string][]) => ({
  ...root({ 'artistThreadChannel({"id":"t"})': ref('ArtistThreadChannel:t') }),
  ...record('ArtistThreadChannel:t', {
    comments: list(...comments.map(([id]) => `Comment:${id}`)),
    commentCount: comments.length,
    latestComment: comments[0] ? ref(`Comment:${comments[0][0]}`) : null,
    commentUsers: [...new Set(comments.map(([, author]) => author))].map((author) => ref(`User:${author}`)),
    userUnread: ref('UserUnread:u'),
  }),
  ...record('UserUnread:u', { lastReadAt: 1 }),
  ...Object.assign(
    {},
    ...comments.map(([id, author]) => ({
      ...record(`Comment:${id}`, { commenter: ref(`User:${author}`) }),
      ...record(`User:${author}`),
    })),
  ),
});
const threadQuery = `{ artistThreadChannel(id: "t") { comments ${nodes} commentCount latestComment { id } commentUsers { id } userUnread { lastReadAt } } }`;

// The new comment, created at 50, moves lastReadAt just past itself to 51. Deleting "c" makes "b"
// the latest, and ann stays among the users because "a" is hers too. With the only comment gone,
// the latest is null and no users remain. A new thread enters its artist's list by creation date,
// but not the lists for events, by likes or of another artist. A null filter and another order of
// the inputs still lead to the same stored list.
testMerges({
  'a comment in a thread': {
    start: thread(['a', 'ann']),
    mutation: 'createArtistThreadComment(id: "t", inputs: {}) { id createdAt commenter { id } }',
    answer: comment('b', { createdAt: 50, ...byUser('bob') }),
    query: threadQuery,
    shows: {
      artistThreadChannel: {
        comments: showing('b', 'a'),
        commentCount: 2,
        latestComment: { id: 'b' },
        commentUsers: [{ id: 'ann' }, { id: 'bob' }],
        userUnread: { lastReadAt: 51 },
      },
    },
  },
  'the latest comment of a thread, its author there again': {
    start: thread(['c', 'ann'], ['b', 'bob'], ['a', 'ann']),
    mutation: 'deleteArtistThreadComment(id: "t", commentId: "c") { id parentComment { id } commenter { id } }',
    answer: comment('c', byUser('ann')),
    query: threadQuery,
    shows: {
      artistThreadChannel: {
        comments: showing('b', 'a'),
        commentCount: 2,
        latestComment: { id: 'b' },
        commentUsers: [{ id: 'ann' }, { id: 'bob' }],
      },
    },
  },
  'the only comment of a thread': {
    start: thread(['a', 'ann']),
    mutation: 'deleteArtistThreadComment(id: "t", commentId: "a") { id parentComment { id } commenter { id } }',
    answer: comment('a', byUser('ann')),
    query: threadQuery,
    shows: { artistThreadChannel: { comments: showing(), commentCount: 0, latestComment: null, commentUsers: [] } },
  },
  'a new thread goes where it would be found': {
    start: root({
      'artistThreadChannels:{"inputs":{"artistId":"x","options":{"orderBy":"created_at"}}}': list(),
      'artistThreadChannels:{"inputs":{"artistId":"x","options":{"filter":"event","orderBy":"created_at"}}}': list(),
      'artistThreadChannels:{"inputs":{"artistId":"x","options":{"orderBy":"like_count"}}}': list(),
      'artistThreadChannels:{"inputs":{"artistId":"y","options":{"orderBy":"created_at"}}}': list(),
    }),
    mutation: 'createArtistThreadChannel(inputs: { artistId: "x", status: published, category: faq }) { id }',
    answer: { __typename: 'ArtistThreadChannel', id: 't' },
    query: `{
      all: artistThreadChannels(inputs: { options: { orderBy: created_at, filter: null }, artistId: "x" }) ${nodes}
      events: artistThreadChannels(inputs: { artistId: "x", options: { filter: event, orderBy: created_at } }) ${nodes}
      liked: artistThreadChannels(inputs: { artistId: "x", options: { orderBy: like_count } }) ${nodes}
      others: artistThreadChannels(inputs: { artistId: "y", options: { orderBy: created_at } }) ${nodes}
    }`,
    shows: { all: showing('t'), events: showing(), liked: showing(), others: showing() },
  },
});
