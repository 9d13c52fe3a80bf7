/*
 * Checks that an accepted trade moves from the list of running trades to that of accepted ones,
 * and that the list of rejected trades stays empty.
 */
import { record, ref, root, testMerges } from './testing';

// The candidate lies inside its row and has no id of its own, so its negotiation is all that can
// identify it when the answer arrives.
testMerges({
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
});
