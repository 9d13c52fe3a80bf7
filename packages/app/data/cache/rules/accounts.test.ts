/*
 * Covers what the cache derives for accounts: texts computed from a record's own fields, and the
 * records and lists that change when a mutation's answer arrives. The first table pairs given
 * fields with the text expected. In the second, each case describes a normalized cache, a mutation
 * with its answer, and a query with the result it should then give. That query asks for data the
 * answer doesn't contain in that place, so it shows the effect of the merge and not just the
 * stored answer.
 */
import { list, nodes, record, ref, root, showing, testFields, testMerges, viewer } from './testing';

// An empty account id gives null and not a bare "@". Seven digits of a postal code are split as
// 123-4567, while five stay as they are. The spaces are part of the expected text: one follows the
// prefecture and one precedes line2, even if these are absent, which leaves a trailing space in
// the first address and two spaces in the second.
testFields([
  ['User', 'formattedAccountId', { accountId: 'ann' }, '@ann'],
  ['User', 'formattedAccountId', { accountId: '' }, null],
  [
    'UserAddress',
    'fullAddress',
    { postalCode: '1234567', prefecture: 'Tokyo', city: 'Minato', line1: '1-2', line2: null },
    '〒123-4567\nTokyo Minato1-2 ',
  ],
  ['UserAddress', 'fullAddress', { postalCode: '12345' }, '〒12345\n  '],
]);

// Keys in the start data must equal the names under which Apollo stores a field. Lists with key
// arguments in pagedFields, such as artistThreadChannels, have a colon and those arguments; others
// have all arguments in parentheses. Following again moves the known row to the front: b, a
// becomes a, b. The id given to blockUser may belong to an artist or a fan, and rows are matched
// through the record they refer to: artist, createdByUser, commenter or responder. Comment:a is in
// two lists on purpose: it leaves the item's but stays in the trade's, so the record itself must
// survive.
testMerges({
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
  'a linked wallet is known to the fan’s other screens': {
    start: { ...root(viewer), ...record('User:me', { cryptoWallet: null }) },
    mutation: 'authorizeWallet(inputs: {}) { address authToken { nonce } }',
    answer: { __typename: 'CryptoWallet', address: '0x1', authToken: { __typename: 'WalletAuthToken', nonce: 'n' } },
    query: '{ user { cryptoWallet { address } } }',
    shows: { user: { cryptoWallet: { address: '0x1' } } },
  },
  'an artist’s to the console': {
    start: { ...root({ artist: ref('Artist:me') }), ...record('Artist:me', { cryptoWallet: null }) },
    mutation: 'artistAuthorizeWallet(inputs: {}) { address }',
    answer: { __typename: 'CryptoWallet', address: '0x2' },
    query: '{ artist { cryptoWallet { address } } }',
    shows: { artist: { cryptoWallet: { address: '0x2' } } },
  },
  'a blocked artist is no longer followed, and known as blocked': {
    start: {
      ...root({ ...viewer, 'artist({"id":"x"})': ref('Artist:x') }),
      ...record('Artist:x', { isBlocked: false }),
      ...record('User:me', { organizationFollowees: list('Follower:a', 'Follower:b') }),
      ...record('Follower:a', { artist: ref('Artist:x') }),
      ...record('Follower:b', { artist: ref('Artist:y') }),
    },
    mutation: 'blockUser(id: "x") { id blockedUsers }',
    answer: { __typename: 'User', id: 'me', blockedUsers: ['x'] },
    query: `{ user { blockedUsers organizationFollowees ${nodes} } artist(id: "x") { isBlocked } }`,
    shows: { user: { blockedUsers: ['x'], organizationFollowees: showing('b') }, artist: { isBlocked: true } },
  },
  'a blocked fan’s threads are gone from every list': {
    start: {
      ...root({
        ...viewer,
        'artistThreadChannels:{"inputs":{"artistId":"x"}}': list('ArtistThreadChannel:a', 'ArtistThreadChannel:b'),
        'artistThreadChannels:{"inputs":{"artistId":"x","options":{"filter":"faq"}}}': list('ArtistThreadChannel:a'),
      }),
      ...record('User:me'),
      ...record('ArtistThreadChannel:a', { createdByUser: ref('User:ann') }),
      ...record('ArtistThreadChannel:b', { createdByUser: ref('User:bob') }),
    },
    mutation: 'blockUser(id: "ann") { id }',
    answer: { __typename: 'User', id: 'me' },
    query: `{
      all: artistThreadChannels(inputs: { artistId: "x" }) ${nodes}
      questions: artistThreadChannels(inputs: { artistId: "x", options: { filter: faq } }) ${nodes}
    }`,
    shows: { all: showing('b'), questions: showing() },
  },
  'what a blocked fan has said is gone from every list, but not from a trade between the two': {
    start: {
      ...root({ ...viewer, item: ref('Item:i'), post: ref('Post:p'), trade: ref('TradeNegotiation:t') }),
      ...record('User:me'),
      ...record('Item:i', { comments: list('Comment:a', 'Comment:b') }),
      ...record('Post:p', { replies: list('PostReply:a') }),
      ...record('TradeNegotiation:t', { comments: list('Comment:a') }),
      ...record('Comment:a', { commenter: ref('User:ann') }),
      ...record('Comment:b', { commenter: ref('User:bob') }),
      ...record('PostReply:a', { responder: ref('User:ann') }),
    },
    mutation: 'blockUser(id: "ann") { id }',
    answer: { __typename: 'User', id: 'me' },
    query: `{ item { comments ${nodes} } post { replies ${nodes} } trade { comments ${nodes} } }`,
    shows: { item: { comments: showing('b') }, post: { replies: showing() }, trade: { comments: showing('a') } },
  },
});
