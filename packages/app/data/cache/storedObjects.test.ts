/*
 * Checks how the cache keeps objects apart and how it merges them. The first test writes one item
 * for two holders and expects two records. The table then writes a large selection and a smaller
 * one for the same artist, and reads the large one again to see which fields of the first write
 * survived.
 */
import { gql } from '@apollo/client';
import { expect, test } from 'vitest';
import { createCache } from './createCache';

test('two holders of one item keep their own copies', () => {
  const cache = createCache();
  const query = gql`query ($userId: ID) { portfolio(userId: $userId) { id number user { id } } }`;
  const write = (id: string, number: number) =>
    cache.writeQuery({
      query,
      variables: { userId: id },
      data: { portfolio: { __typename: 'UserItem', id: 'item', number, user: { __typename: 'User', id } } },
    });
  write('ann', 1);
  write('bob', 2);
  // Bob's copy was written last, so a record shared by both would show 2 here.
  expect(cache.readQuery({ query, variables: { userId: 'ann' } })).toMatchObject({ portfolio: { number: 1 } });
  // The holder is given as a reference this time, and the key must still join both ids.
  expect(cache.identify({ __typename: 'UserItem', id: 'item', user: { __ref: 'User:bob' } })).toBe('UserItem:item-bob');
});

const avatar = (fields: object) => ({ avatar: { __typename: 'Avatar', ...fields } });
const plans = (...fields: object[]) => ({
  subscription: {
    __typename: 'PlansOfArtist',
    plans: fields.map((plan) => ({ __typename: 'MembershipSubscriptionPlan', ...plan })),
  },
});

// Each row holds a name, the two selections, the data written for each, and what the large
// selection shows afterwards. A picture written again with uri `a` keeps its `a-s`, but with `b`
// its small size reads as `b`. The second write of the plans swaps their order: `content` must
// follow the `planId`, not the position, while the order is that of the newer write.
test.each<[string, selections: [string, string], written: [object, object], shown: object]>([
  [
    'a small selection takes nothing away',
    ['sns { twitter tiktok }', 'sns { twitter }'],
    [{ sns: { __typename: 'SocialLinks', twitter: 'a', tiktok: 'b' } }, { sns: { __typename: 'SocialLinks', twitter: 'c' } }],
    { sns: { twitter: 'c', tiktok: 'b' } },
  ],
  [
    'nor does one of a type that our schema names otherwise',
    ['sns { twitter tiktok }', 'sns { twitter }'],
    [{ sns: { __typename: 'SNS', twitter: 'a', tiktok: 'b' } }, { sns: { __typename: 'SNS', twitter: 'c' } }],
    { sns: { twitter: 'c', tiktok: 'b' } },
  ],
  [
    'the same picture keeps its sizes',
    ['avatar { uri smallUri }', 'avatar { uri }'],
    [avatar({ uri: 'a', smallUri: 'a-s' }), avatar({ uri: 'a' })],
    avatar({ smallUri: 'a-s' }),
  ],
  [
    'a new picture has no old thumbnail',
    ['avatar { uri smallUri }', 'avatar { uri }'],
    [avatar({ uri: 'a', smallUri: 'a-s' }), avatar({ uri: 'b' })],
    avatar({ smallUri: 'b' }),
  ],
  [
    'plans merge one by one',
    ['subscription { plans { planId title content } }', 'subscription { plans { planId title } }'],
    [
      plans({ planId: 'a', title: 'A', content: 'aa' }, { planId: 'b', title: 'B', content: 'bb' }),
      plans({ planId: 'b', title: 'B2' }, { planId: 'a', title: 'A' }),
    ],
    plans({ planId: 'b', title: 'B2', content: 'bb' }, { planId: 'a', title: 'A', content: 'aa' }),
  ],
])('%s, after a refetch either', (_, [large, small], [first, second], shown) => {
  // With `overwrite`, Apollo Client gives merge functions no existing value, as it does by default
  // for a refetch. The stored fields have to survive that as well.
  for (const overwrite of [false, true]) {
    const cache = createCache();
    const ask = (selection: string) => gql`{ artist { id ${selection} } }`;
    const artist = { __typename: 'Artist', id: 'x' };
    cache.writeQuery({ query: ask(large), data: { artist: { ...artist, ...first } } });
    cache.writeQuery({ query: ask(small), data: { artist: { ...artist, ...second } }, overwrite });
    expect(cache.readQuery({ query: ask(large) })).toMatchObject({ artist: shown });
  }
});
