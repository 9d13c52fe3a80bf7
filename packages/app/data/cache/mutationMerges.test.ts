import { gql, type NormalizedCacheObject } from '@apollo/client';
import { expect, test } from 'vitest';
import { createCache } from './createCache';

const ref = (id: string) => ({ __ref: id });
const list = (...ids: string[]) => ({
  __typename: 'PageResult',
  edges: ids.map((id) => ({ __typename: 'Edge', node: ref(id) })),
  pageInfo: {},
});
const record = (id: string, fields: object = {}) => ({ [id]: { __typename: id.split(':')[0], id: id.split(':')[1], ...fields } });
const root = (fields: object) => ({ ROOT_QUERY: { __typename: 'Query', ...fields } });
const viewer = { user: ref('User:me') };
const balance = (points: number | null) => ({ prepaidPointBalance: { __typename: 'PrepaidPointBalance', balance: points } });

interface Case {
  start: object;
  mutation: string;
  answer: object | object[] | null;
  /** What a screen reads afterwards. */
  query: string;
  shows: object;
}

const nodes = '{ edges { node { id } } }';
const showing = (...ids: string[]) => ({ edges: ids.map((id) => ({ node: { id } })) });
const comment = (id: string, fields: object = {}) => ({ __typename: 'Comment', id, parentComment: null, ...fields });
const byUser = (id: string) => ({ commenter: { __typename: 'User', id } });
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

const cases: Record<string, Case> = {
  'tickets for points': {
    start: {
      ...root({ ...viewer, ...balance(500) }),
      ...record('User:me', { 'gachaTicket({"id":"a"})': { __typename: 'UserGachaTicket', available: 2 } }),
    },
    mutation: 'purchaseGachaTicketByPoint(gachaTicketId: "a", inputs: { count: 1, point: 600 }) { gachaTicketId count }',
    answer: { __typename: 'Purchase', gachaTicketId: 'a', count: 3 },
    query: '{ prepaidPointBalance { balance } user { gachaTicket(id: "a") { available } } }',
    shows: { prepaidPointBalance: { balance: -100 }, user: { gachaTicket: { available: 5 } } },
  },
  'charged points replace the balance': {
    start: root(balance(null)),
    mutation: 'chargePrepaidPoint(inputs: {}) { id prepaidPointBalance }',
    answer: { __typename: 'PrepaidPointTransaction', id: 'x', prepaidPointBalance: 900 },
    query: '{ prepaidPointBalance { balance } }',
    shows: { prepaidPointBalance: { balance: 900 } },
  },
  'three copies cost three prices, and stand once among the holdings': {
    start: {
      ...root({ ...viewer, ...balance(1000) }),
      ...record('User:me', {
        'organizationPortfolios:{}': { ...list('UserItem:a-me', 'UserItem:b-me') },
        'organizationPortfolios:{"type":"ticket"}': list('UserItem:b-me'),
      }),
      ...record('UserItem:a-me', { item: ref('Item:a') }),
      ...record('UserItem:b-me', { item: ref('Item:b') }),
      ...record('Item:a', { type: 'image' }),
      ...record('Item:b', { type: 'ticket' }),
    },
    mutation: 'purchaseItemByPoint(itemId: "a", purchaseNumber: 3, prepaidPoint: 100) { id userId item { id type } }',
    answer: { __typename: 'ItemOrder', id: 'o', userId: 'me', item: { __typename: 'Item', id: 'a', type: 'image' } },
    query: `{ prepaidPointBalance { balance } user { all: organizationPortfolios { edges { node { item { id } } } } tickets: organizationPortfolios(type: ticket) { edges { node { item { id } } } } } }`,
    shows: {
      prepaidPointBalance: { balance: 700 },
      user: {
        all: { edges: [{ node: { item: { id: 'a' } } }, { node: { item: { id: 'b' } } }] },
        tickets: { edges: [{ node: { item: { id: 'b' } } }] },
      },
    },
  },
  'a login bonus of points': {
    start: root(balance(10)),
    mutation: 'obtainLoginBonus(inputs: {}) { id loginBonusUser { id obtainedBonuses { type metadata { point } } } }',
    answer: {
      __typename: 'LoginBonus',
      id: 'l',
      loginBonusUser: {
        __typename: 'LoginBonusUser',
        id: 'u',
        obtainedBonuses: [
          { __typename: 'Bonus', type: 'point', metadata: { __typename: 'BonusMetadata', point: 7 } },
          { __typename: 'Bonus', type: 'point', metadata: { __typename: 'BonusMetadata', point: 5 } },
        ],
      },
    },
    query: '{ prepaidPointBalance { balance } }',
    shows: { prepaidPointBalance: { balance: 15 } },
  },
  'a deleted card': {
    start: { ...root({ paymentSource: ref('CreditCard:c') }), ...record('CreditCard:c') },
    mutation: 'deletePaymentSource { id }',
    answer: { __typename: 'CreditCard', id: 'c' },
    query: '{ paymentSource { id } }',
    shows: { paymentSource: null },
  },
  'following twice makes one row': {
    start: {
      ...root(viewer),
      ...record('User:me', { 'organizationFollowees({"pageInput":{"limit":30}})': list('Follower:b', 'Follower:a') }),
      ...record('Follower:a'),
      ...record('Follower:b'),
    },
    mutation: 'follow(artistId: "x") { id user { id } }',
    answer: { __typename: 'Follower', id: 'a', user: { __typename: 'User', id: 'me' } },
    query: `{ user { organizationFollowees(pageInput: { limit: 30 }) ${nodes} } }`,
    shows: { user: { organizationFollowees: showing('a', 'b') } },
  },
  'a blocked artist is no longer followed': {
    start: {
      ...root(viewer),
      ...record('User:me', { organizationFollowees: list('Follower:a', 'Follower:b') }),
      ...record('Follower:a', { artist: ref('Artist:x') }),
      ...record('Follower:b', { artist: ref('Artist:y') }),
    },
    mutation: 'blockUser(id: "x") { id blockedUsers }',
    answer: { __typename: 'User', id: 'me', blockedUsers: ['x'] },
    query: `{ user { blockedUsers organizationFollowees ${nodes} } }`,
    shows: { user: { blockedUsers: ['x'], organizationFollowees: showing('b') } },
  },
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
  'an accepted trade changes lists': {
    start: {
      ...root({
        'tradeMyCandidates:{"status":["in_progress"]}': {
          __typename: 'PageResult',
          edges: [{ node: { __typename: 'TradeCandidate', tradeNegotiation: ref('TradeNegotiation:n') } }],
        },
        'tradeMyCandidates:{"status":["accepted"]}': { __typename: 'PageResult', edges: [] },
        'tradeMyCandidates:{"status":["rejected"]}': { __typename: 'PageResult', edges: [] },
      }),
      ...record('TradeNegotiation:n'),
    },
    mutation: 'acceptTradeRequest(inputs: {}) { id }',
    answer: { __typename: 'TradeNegotiation', id: 'n' },
    query: `{
      running: tradeMyCandidates(status: [in_progress]) { edges { node { tradeNegotiation { id } } } }
      accepted: tradeMyCandidates(status: [accepted]) { edges { node { tradeNegotiation { id } } } }
      rejected: tradeMyCandidates(status: [rejected]) { edges { node { tradeNegotiation { id } } } }
    }`,
    shows: {
      running: { edges: [] },
      accepted: { edges: [{ node: { tradeNegotiation: { id: 'n' } } }] },
      rejected: { edges: [] },
    },
  },
  'applied deliveries leave their list': {
    start: {
      ...root({ 'deliveryItems:{"statusFilter":["unapplied"]}': list('DeliveryItem:a', 'DeliveryItem:b') }),
      ...record('DeliveryItem:a'),
      ...record('DeliveryItem:b'),
    },
    mutation: 'applyMerchItemDelivery(ids: ["a"]) { id }',
    answer: [{ __typename: 'DeliveryItem', id: 'a' }],
    query: `{ deliveryItems(statusFilter: [unapplied]) ${nodes} }`,
    shows: { deliveryItems: showing('b') },
  },
  'a used ticket': {
    start: {
      ...root({ held: ref('UserItemSerial:s') }),
      ...record('UserItemSerial:s', { isUsed: false, obtainedDate: 1, serial: ref('Serial:s') }),
      ...record('Serial:s', { ticketStatus: null }),
    },
    mutation: 'useTicket(inputs: { serialId: "s" }) { id obtainedDate ticketStatus { isUsed } }',
    answer: {
      __typename: 'UseTicketResult',
      id: 'r',
      obtainedDate: 2,
      ticketStatus: { __typename: 'TicketStatus', isUsed: true },
    },
    query: '{ held { isUsed obtainedDate serial { ticketStatus { isUsed } } } }',
    shows: { held: { isUsed: true, obtainedDate: 2, serial: { ticketStatus: { isUsed: true } } } },
  },
  'a new video is no picture': {
    start: {
      ...root({ 'artist({"id":"x"})': ref('Artist:x') }),
      ...record('Artist:x', {
        'posts:{}': list(),
        'posts:{"resourceType":"image"}': list(),
        'posts:{"resourceType":"video","status":["published"]}': list(),
      }),
    },
    mutation: 'createPost(inputs: {}) { id artistId resourceType status }',
    answer: { __typename: 'Post', id: 'p', artistId: 'x', resourceType: 'video', status: 'published' },
    query: `{ artist(id: "x") { all: posts ${nodes} images: posts(resourceType: image) ${nodes} videos: posts(resourceType: video, status: [published]) ${nodes} } }`,
    shows: { artist: { all: showing('p'), images: showing(), videos: showing('p') } },
  },
  'a removed item leaves every list': {
    start: { ...root({ artistItems: list('Item:a', 'Item:b') }), ...record('Item:a'), ...record('Item:b') },
    mutation: 'artistRemoveItem(id: "a") { id }',
    answer: { __typename: 'Item', id: 'a' },
    query: `{ artistItems ${nodes} }`,
    shows: { artistItems: showing('b') },
  },
  'a new membership': {
    start: { ...root(viewer), ...record('User:me', { organizationPatrons: null }) },
    mutation: 'startSubscription(artistId: "x", planId: "p") { id user { id } }',
    answer: { __typename: 'Patron', id: 'm', user: { __typename: 'User', id: 'me' } },
    query: '{ user { organizationPatrons { id } } }',
    shows: { user: { organizationPatrons: [{ id: 'm' }] } },
  },
  'nothing is made up': {
    start: root({}),
    mutation: 'createItemComment(id: "i", inputs: {}) { id }',
    answer: comment('a'),
    query: '{ item { commentCount } }',
    shows: {},
  },
};

test.each(Object.entries(cases))('%s', (_, { start, mutation, answer, query, shows }) => {
  const { cache } = createCache();
  cache.restore(start as NormalizedCacheObject);
  const field = mutation.slice(0, mutation.search(/\W/));
  cache.write({ dataId: 'ROOT_MUTATION', query: gql`mutation { ${mutation} }`, result: { [field]: answer } });
  expect(cache.read({ query: gql(query), optimistic: false, returnPartialData: true }) ?? {}).toMatchObject(shows);
});

test('an expected result that fails leaves no trace', () => {
  const { cache } = createCache();
  cache.restore({
    ...root(viewer),
    ...record('User:me', { organizationFollowees: list('Follower:a') }),
    ...record('Follower:a'),
  } as NormalizedCacheObject);
  const query = gql(`{ user { organizationFollowees ${nodes} } }`);
  const result = { follow: { __typename: 'Follower', id: 'soon', user: { __typename: 'User', id: 'me' } } };
  const show = () => cache.read({ query, optimistic: true });
  cache.recordOptimisticTransaction(
    (layer) => layer.write({ dataId: 'ROOT_MUTATION', query: gql`mutation { follow { id user { id } } }`, result }),
    'follow',
  );
  expect(show()).toMatchObject({ user: { organizationFollowees: showing('soon', 'a') } });
  cache.removeOptimistic('follow');
  expect(show()).toMatchObject({ user: { organizationFollowees: showing('a') } });
});
