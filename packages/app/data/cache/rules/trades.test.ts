/*
 * Checks what accepted and cancelled trades do to cached lists. The table cases hand `testMerges`
 * a starting cache, a mutation with its answer, and a query with the data it should then show. The
 * last test fills a cache through a query, writes a mutation result into it and reads what is
 * left.
 */
import { gql } from '@apollo/client';
import { expect, test } from 'vitest';
import { createCache } from '../createCache';
import { list, nodes, record, ref, root, showing, testMerges } from './testing';

/**
 * The mutations answer with a negotiation, but the rows of `tradeMyCandidates` are candidates;
 * this reference joins the two.
 */
const candidate = {
  ...record('TradeNegotiation:n'),
  ...record('TradeCandidate:n', { tradeNegotiation: ref('TradeNegotiation:n') }),
};
/**
 * Builds one stored field per status list, named by its arguments. Lists that include
 * `in_progress` start with the trade, the others start empty.
 */
const lists = (...statuses: string[][]) =>
  Object.fromEntries(
    statuses.map((status) => [
      `tradeMyCandidates:{"status":${JSON.stringify(status)}}`,
      status.includes('in_progress') ? list('TradeCandidate:n') : list(),
    ]),
  );
const rows = '{ edges { node { tradeNegotiation { id } } } }';
const trade = { edges: [{ node: { tradeNegotiation: { id: 'n' } } }] };
const answer = { __typename: 'TradeNegotiation', id: 'n' };

// Lists that ask for both the old and the new status must come out unchanged, since the trade
// belongs there before and after.
testMerges({
  'an accepted trade changes lists': {
    start: { ...root(lists(['in_progress'], ['accepted'], ['rejected'], ['in_progress', 'accepted'])), ...candidate },
    mutation: 'acceptTradeRequest(inputs: {}) { id }',
    answer,
    query: `{
      running: tradeMyCandidates(status: [in_progress]) ${rows}
      accepted: tradeMyCandidates(status: [accepted]) ${rows}
      rejected: tradeMyCandidates(status: [rejected]) ${rows}
      both: tradeMyCandidates(status: [in_progress, accepted]) ${rows}
    }`,
    shows: { running: { edges: [] }, accepted: trade, rejected: { edges: [] }, both: trade },
  },
  'a cancelled trade is removed from the lists of running trades only': {
    start: {
      ...root({
        'tradeNegotiationsMyRequests:{"status":["in_progress"]}': list('TradeNegotiation:n'),
        'tradeNegotiationsMyRequests:{"status":["in_progress","dropped"]}': list('TradeNegotiation:n'),
      }),
      ...candidate,
    },
    mutation: 'cancelTradeRequest(inputs: {}) { id }',
    answer,
    query: `{
      running: tradeNegotiationsMyRequests(status: [in_progress]) ${nodes}
      both: tradeNegotiationsMyRequests(status: [in_progress, dropped]) ${nodes}
    }`,
    shows: { running: showing(), both: showing('n') },
  },
});

/**
 * `organizationPortfolios` is asked for with and without a type, because each set of arguments is
 * stored separately and both must go.
 */
const holdings = gql`
  query ($id: ID = "given", $userId: String) {
    portfolio(id: $id, userId: $userId) { id user { id } }
    userCollections { edges { node { id } } }
    ownedUserCollections { edges { node { id } } }
    user {
      id
      organizationPortfolios { edges { node { id } } }
      wallpapers: organizationPortfolios(type: wallpaper) { edges { node { id } } }
    }
  }
`;

test('an accepted trade evicts all lists of what the fan owns', () => {
  const cache = createCache();
  const me = { __typename: 'User', id: 'me' };
  const given = { __typename: 'UserItem', id: 'given', user: me };
  const held = { __typename: 'PageResult', edges: [{ __typename: 'Edge', node: given }] };
  cache.writeQuery({
    query: holdings,
    data: {
      portfolio: given,
      userCollections: held,
      ownedUserCollections: held,
      user: { ...me, organizationPortfolios: held, wallpapers: held },
    },
  });
  // Proves that the query could be answered in full before the trade; otherwise the last check
  // could pass on data that was never stored.
  expect(cache.readQuery({ query: holdings })).not.toBeNull();
  cache.write({
    dataId: 'ROOT_MUTATION',
    query: gql`mutation { acceptTradeRequest(inputs: {}) { id } }`,
    result: { acceptTradeRequest: answer },
  });
  // `returnPartialData` makes the read return whatever remains, which is the user without any
  // holdings.
  expect(cache.read({ query: holdings, optimistic: false, returnPartialData: true })).toEqual({ user: me });
});
