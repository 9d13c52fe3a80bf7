/*
 * Checks the texts that posts show for their dates, and what replies, new posts and a change of
 * status do to the cached lists and counts. The merge cases start from prepared records, write one
 * mutation's answer and read the result back with a query. Lists with different filters stand side
 * by side in some cases, to show that the right ones change and the others stay as they are.
 */
import { hour, list, nodes, now, record, ref, root, showing, testFields, testMerges } from './testing';

// A scheduled post looks ahead, so three hours from now is "in 3 hours". A published one reads as
// past even when its time is 20 seconds ahead, as can happen when the device's clock is slow.
testFields([
  ['Post', 'formattedPublishedAt', { publishedAt: now }, 'May 1, 2024PM00:30'],
  ['Post', 'formattedRelativePublishedAt', { status: 'scheduled', publishedAt: now + 3 * hour }, 'in 3 hours'],
  ['Post', 'formattedRelativePublishedAt', { status: 'published', publishedAt: now + 20_000 }, 'a few seconds ago'],
]);

// A null reply count is taken as 0, so one reply makes 1, and a count of 0 stays 0 when a reply
// goes instead of falling to -1. The list without filters is the one for fans: a scheduled post
// stays out of it, a published one goes to its front. Publishing takes the post out of the list of
// scheduled ones, but the list of both statuses keeps it.
testMerges({
  'a reply, whoever loaded the post': {
    start: {
      ...root({ consolePost: ref('Post:p') }),
      ...record('Post:p', { replyCount: null, replies: list('PostReply:a') }),
      ...record('PostReply:a'),
    },
    mutation: 'replyPost(inputs: { postId: "p" }) { id }',
    answer: { __typename: 'PostReply', id: 'b' },
    query: `{ consolePost { replyCount replies ${nodes} } }`,
    shows: { consolePost: { replyCount: 1, replies: showing('b', 'a') } },
  },
  'a deleted reply of a post that claims none': {
    start: {
      ...root({ post: ref('Post:p') }),
      ...record('Post:p', { replyCount: 0, replies: list('PostReply:a') }),
      ...record('PostReply:a'),
    },
    mutation: 'deletePostReply(id: "a") { id replyToId }',
    answer: { __typename: 'PostReply', id: 'a', replyToId: 'p' },
    query: `{ post { replyCount replies ${nodes} } }`,
    shows: { post: { replyCount: 0, replies: showing() } },
  },
  'a new scheduled video is in no list of images, and in none for fans': {
    start: {
      ...root({ 'artist({"id":"x"})': ref('Artist:x') }),
      ...record('Artist:x', {
        'posts:{}': list(),
        'posts:{"resourceType":"image","status":["published","scheduled"]}': list(),
        'posts:{"resourceType":"video","status":["scheduled"]}': list(),
      }),
    },
    mutation: 'createPost(inputs: {}) { id artistId resourceType status }',
    answer: { __typename: 'Post', id: 'p', artistId: 'x', resourceType: 'video', status: 'scheduled' },
    query: `{ artist(id: "x") { fans: posts ${nodes} images: posts(resourceType: image, status: [published, scheduled]) ${nodes} videos: posts(resourceType: video, status: [scheduled]) ${nodes} } }`,
    shows: { artist: { fans: showing(), images: showing(), videos: showing('p') } },
  },
  'a new post, published at once': {
    start: {
      ...root({ 'artist({"id":"x"})': ref('Artist:x') }),
      ...record('Artist:x', { 'posts:{}': list('Post:a') }),
      ...record('Post:a'),
    },
    mutation: 'createPost(inputs: {}) { id artistId resourceType status }',
    answer: { __typename: 'Post', id: 'p', artistId: 'x', resourceType: 'text', status: 'published' },
    query: `{ artist(id: "x") { posts ${nodes} } }`,
    shows: { artist: { posts: showing('p', 'a') } },
  },
  'a scheduled post that is published now': {
    start: {
      ...root({ 'artist({"id":"x"})': ref('Artist:x') }),
      ...record('Artist:x', {
        'posts:{"status":["scheduled"]}': list('Post:a', 'Post:p'),
        'posts:{"status":["scheduled","published"]}': list('Post:a', 'Post:p'),
      }),
      ...record('Post:a'),
    },
    mutation: 'updatePost(postId: "p", inputs: {}) { id artistId status }',
    answer: { __typename: 'Post', id: 'p', artistId: 'x', status: 'published' },
    query: `{ artist(id: "x") { toCome: posts(status: [scheduled]) ${nodes} all: posts(status: [scheduled, published]) ${nodes} } }`,
    shows: { artist: { toCome: showing('a'), all: showing('a', 'p') } },
  },
});
