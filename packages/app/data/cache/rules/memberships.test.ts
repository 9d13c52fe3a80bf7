/*
 * Exercises the membership rules in a real cache: how long a membership has lasted, what a new one
 * changes on the viewer and the artist, what happens to the artist's loaded posts, and how a plan
 * relates to the viewer's own. Simple cases go through the shared helpers. The others build their
 * own cache, because they need several reads or a query variable.
 */
import { gql } from '@apollo/client';
import { expect, test } from 'vitest';
import { createCache } from '../createCache';
import { day, now, record, ref, root, showing, testFields, testMerges, viewer } from './testing';

// Counted back from 1 May 2024, 62 days lead to 29 February, so two months are full and the third
// is not.
testFields([['Patron', 'continueMonth', { createdAt: now - 62 * day }, 2]]);

// Both cases start from null: the viewer's list must become one that holds the new membership, and
// the artist's patron must become that membership.
testMerges({
  'a new membership': {
    start: { ...root(viewer), ...record('User:me', { organizationPatrons: null }) },
    mutation: 'startSubscription(artistId: "x", planId: "p") { id user { id } }',
    answer: { __typename: 'Patron', id: 'm', user: { __typename: 'User', id: 'me' } },
    query: '{ user { organizationPatrons { id } } }',
    shows: { user: { organizationPatrons: [{ id: 'm' }] } },
  },
  'the plans of somebody who has just joined': {
    start: { ...root({ 'artist({"id":"x"})': ref('Artist:x') }), ...record('Artist:x', { patron: null }) },
    mutation: 'startSubscription(artistId: "x", planId: "p") { id artistId user { id } }',
    answer: { __typename: 'Patron', id: 'm', artistId: 'x', user: { __typename: 'User', id: 'me' } },
    query: '{ artist(id: "x") { patron { id } } }',
    shows: { artist: { patron: { id: 'm' } } },
  },
});

test.each(['startSubscription', 'createIapSubscription', 'upgradeSubscriptionPlan'])(
  '%s keeps the artist’s posts until the next first page, which replaces them all: locked ones may be open now',
  (mutation) => {
    const cache = createCache();
    const query = gql`{ artist(id: "x") { id posts { edges { node { id } } pageInfo { hasNextPage endCursor } } } }`;
    // Writes a first page, with more pages to follow after its last id.
    const answer = (...ids: string[]) => {
      const edges = ids.map((id) => ({ __typename: 'Edge', node: { __typename: 'Post', id } }));
      const pageInfo = { __typename: 'PageInfo', hasNextPage: true, endCursor: ids.at(-1) };
      const posts = { __typename: 'PageResult', edges, pageInfo };
      cache.writeQuery({ query, data: { artist: { __typename: 'Artist', id: 'x', posts } } });
    };
    answer('a', 'b', 'c');
    const result = { [mutation]: { __typename: 'Patron', id: 'm', artistId: 'x' } };
    // Writing to ROOT_MUTATION runs the merge rule, as the answer to a real mutation would.
    cache.write({ dataId: 'ROOT_MUTATION', query: gql`mutation { ${mutation} { id artistId } }`, result });
    // Invalidating must not empty the list: a screen still shows all three posts here.
    expect(cache.readQuery({ query })).toMatchObject({ artist: { posts: showing('a', 'b', 'c') } });
    // The shorter page proves the replacement: "c" must be gone, not kept behind "a" and "b".
    answer('a', 'b');
    expect(cache.readQuery({ query })).toMatchObject({ artist: { posts: showing('a', 'b') } });
  },
);

// Each row gives what differs from a membership of "plan" at 300, then the amount of the plan
// shown, then the expected relation. Null means no membership at all.
test.each([
  ['no membership', null, 300, 'unjoined'],
  ['the same plan', {}, 300, 'joined'],
  ['a dearer plan', {}, 500, 'upper'],
  ['a cheaper plan', {}, 100, 'lower'],
  ['the plan that ends', { cancelAtPeriodEnd: true }, 300, 'stopping'],
  [
    'the plan to come',
    { downgradeAtNextPeriod: true, subscription: { planId: 'old', downgradePlanId: 'plan', amount: 900 } },
    300,
    'forJoined',
  ],
  ['the plan to leave', { downgradeAtNextPeriod: true }, 300, 'forLeave'],
])('%s', (_, patron, amount, shown) => {
  const cache = createCache();
  // The row's fields are spread last, so a row with its own subscription replaces the default one
  // as a whole.
  const joined = patron && { __typename: 'Patron', subscription: { planId: 'plan', amount: 300 }, ...patron };
  cache.restore({
    ROOT_QUERY: { __typename: 'Query', plan: { __typename: 'MembershipSubscriptionPlan', planId: 'plan', amount } },
    'Artist:x': { __typename: 'Artist', id: 'x', patron: joined },
  });
  // The query text does not use the variable, but planRelationship finds the artist by it.
  expect(
    cache.read({ query: gql`{ plan { planRelationship @client } }`, variables: { id: 'x' }, optimistic: false }),
  ).toMatchObject({ plan: { planRelationship: shown } });
});
