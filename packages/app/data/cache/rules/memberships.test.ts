import { gql } from '@apollo/client';
import { expect, test } from 'vitest';
import { createCache } from '../createCache';
import { day, list, type Merge, nodes, now, record, ref, root, testFields, testMerges, viewer } from './testing';

testFields([['Patron', 'continueMonth', { createdAt: now - 62 * day }, 2]]);

const unlock = (mutation: string): Merge => ({
  start: { ...root({ 'artist({"id":"x"})': ref('Artist:x') }), ...record('Artist:x', { 'posts:{}': list() }) },
  mutation: `${mutation}(artistId: "x", planId: "p") { id artistId }`,
  answer: { __typename: 'Patron', id: 'm', artistId: 'x' },
  query: `{ artist(id: "x") { id posts ${nodes} } }`,
  shows: { artist: expect.not.objectContaining({ posts: expect.anything() }) },
});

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
  'posts that were locked, once somebody has joined': unlock('startSubscription'),
  'posts that were locked, once somebody has joined in a phone’s store': unlock('createIapSubscription'),
  'posts that were locked, once a dearer plan may open them': unlock('upgradeSubscriptionPlan'),
});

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
  const joined = patron && { __typename: 'Patron', subscription: { planId: 'plan', amount: 300 }, ...patron };
  cache.restore({
    ROOT_QUERY: { __typename: 'Query', plan: { __typename: 'MembershipSubscriptionPlan', planId: 'plan', amount } },
    'Artist:x': { __typename: 'Artist', id: 'x', patron: joined },
  });
  expect(
    cache.read({ query: gql`{ plan { planRelationship @client } }`, variables: { id: 'x' }, optimistic: false }),
  ).toMatchObject({ plan: { planRelationship: shown } });
});
