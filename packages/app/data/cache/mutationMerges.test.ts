/*
 * Checks that what a mutation's merge function adds to a list goes away again when its optimistic
 * layer is removed.
 */
import { gql } from '@apollo/client';
import { expect, test } from 'vitest';
import { createCache } from './createCache';
import { list, nodes, record, root, showing, viewer } from './rules/testing';

test('an optimistic result that fails leaves no trace', () => {
  const cache = createCache();
  cache.restore({
    ...root(viewer),
    ...record('User:me', { organizationFollowees: list('Follower:a') }),
    ...record('Follower:a'),
  });
  const query = gql(`{ user { organizationFollowees ${nodes} } }`);
  const result = { follow: { __typename: 'Follower', id: 'soon', user: { __typename: 'User', id: 'me' } } };
  const show = () => cache.read({ query, optimistic: true });
  // Writing to ROOT_MUTATION is what runs the merge function of follow. The new row has to land in
  // the layer named follow, so that removing that layer by name restores the old list.
  cache.recordOptimisticTransaction(
    (layer) => layer.write({ dataId: 'ROOT_MUTATION', query: gql`mutation { follow { id user { id } } }`, result }),
    'follow',
  );
  expect(show()).toMatchObject({ user: { organizationFollowees: showing('soon', 'a') } });
  cache.removeOptimistic('follow');
  expect(show()).toMatchObject({ user: { organizationFollowees: showing('a') } });
});
