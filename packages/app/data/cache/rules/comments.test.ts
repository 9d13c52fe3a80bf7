/*
 * Checks that comments and replies touch different places in the cache. A reply changes the
 * `replies` and `replyCount` of its parent and leaves the item's count alone, while a deleted
 * top-level comment leaves the list and count of its owner. Each merge case gives the starting
 * records, a mutation with its answer, and what a query should show afterwards. The last case
 * starts empty and expects no count to appear.
 */
import { hour, list, nodes, now, record, ref, root, showing, testFields, testMerges } from './testing';

/**
 * A top-level comment unless `fields` names a parent, since they are spread last.
 */
const comment = (id: string, fields: object = {}) => ({ __typename: 'Comment', id, parentComment: null, ...fields });

// A time slightly ahead of `now` must still read as past, not as something to come.
testFields([
  ['Comment', 'formattedCreatedAt', { createdAt: now - 3 * hour }, '3 hours ago'],
  // The device's clock is behind.
  ['Comment', 'formattedCreatedAt', { createdAt: now + 20_000 }, 'a few seconds ago'],
]);

// With a reply, `commentCount` stays at 1 while `replyCount` goes from 0 to 1, and from 1 back to
// 0 when the reply is deleted.
testMerges({
  'an answer to a comment': {
    start: {
      ...root({ item: ref('Item:i') }),
      ...record('Item:i', { commentCount: 1, comments: list('Comment:a') }),
      ...record('Comment:a', { replyCount: 0, replies: list() }),
    },
    mutation: 'createItemComment(id: "i", inputs: { replyToId: "a" }) { id parentComment { id } }',
    answer: comment('b', { parentComment: { __typename: 'Comment', id: 'a' } }),
    query: `{ item { commentCount comments { edges { node { id replyCount replies ${nodes} } } } } }`,
    shows: { item: { commentCount: 1, comments: { edges: [{ node: { id: 'a', replyCount: 1, replies: showing('b') } }] } } },
  },
  'a deleted answer': {
    start: {
      ...root({ item: ref('Item:i') }),
      ...record('Item:i', { commentCount: 1, comments: list('Comment:a') }),
      ...record('Comment:a', { replyCount: 1, replies: list('Comment:b') }),
      ...record('Comment:b'),
    },
    mutation: 'deleteItemComment(id: "i", commentId: "b") { id parentComment { id } }',
    answer: comment('b', { parentComment: { __typename: 'Comment', id: 'a' } }),
    query: `{ item { commentCount comments { edges { node { replyCount replies ${nodes} } } } } }`,
    shows: { item: { commentCount: 1, comments: { edges: [{ node: { replyCount: 0, replies: showing() } }] } } },
  },
  'a deleted comment leaves every list': {
    start: {
      ...root({ mission: ref('Mission:m') }),
      ...record('Mission:m', { commentCount: 2, comments: list('Comment:a', 'Comment:b') }),
      ...record('Comment:a'),
      ...record('Comment:b'),
    },
    mutation: 'deleteMissionComment(id: "m", commentId: "a") { id parentComment { id } }',
    answer: comment('a'),
    query: `{ mission { commentCount comments ${nodes} } }`,
    shows: { mission: { commentCount: 1, comments: showing('b') } },
  },
  'lists and counts that are not cached are not created': {
    start: root({}),
    mutation: 'createItemComment(id: "i", inputs: {}) { id }',
    answer: comment('a'),
    query: '{ item { commentCount } }',
    shows: {},
  },
});
