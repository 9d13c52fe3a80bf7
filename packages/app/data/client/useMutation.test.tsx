/*
 * Checks when the mutation hook resolves, rejects or stays silent, with a stubbed `fetch` in place
 * of the server. Session access is registered once for all tests and reads the `token` variable at
 * each call, so a test can hold requests back by putting a pending promise there. Each test sets
 * the cache account before it renders the hook.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';
import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { setCacheAccount } from './account';
import { setSessionAccess } from './sessionAccess';
import { getGraphqlClient } from './useGraphqlClient';
import { useMutation } from './useMutation';

const preferences = { get: async () => ({ value: null }), set: async () => {}, remove: async () => {} };
let token = Promise.resolve('token');
setSessionAccess({ getAccessToken: () => token, preferences });

const rollGacha: TypedDocumentNode<object, Record<string, never>> = gql`
  mutation RollGacha { rollGacha { gachaOrder { id gachaId } } }
`;
/**
 * The mutation's own field is filled and only the nested `gachaId` is null, as when the roll was
 * done but a look-up for its answer failed.
 */
const order = { rollGacha: { __typename: 'RollGacha', gachaOrder: { __typename: 'GachaOrder', id: 'order-1', gachaId: null } } };
const internal = { message: 'Internal server error' };
const refusal = { message: 'No', extensions: { userMessage: 'No' } };

// The second and last rows have the same data and refusal, and differ only in `path`. An error on
// a nested field leaves the mutation done, while a refusal without a path makes the call reject,
// whatever data came with it.
test.each<[string, answer: object, isDone: boolean]>([
  ['a look-up for its answer has failed', { data: order, errors: [internal] }, true],
  [
    'a look-up for its answer was refused',
    { data: order, errors: [{ ...refusal, path: ['rollGacha', 'gachaOrder', 'gachaId'] }] },
    true,
  ],
  ['there is nothing at all', { data: { rollGacha: null }, errors: [internal] }, false],
  ['it was refused', { data: order, errors: [refusal] }, false],
])('a mutation counts as done or not where %s', async (_, answer, isDone) => {
  vi.stubGlobal('fetch', async () => ({ json: async () => answer }));
  await setCacheAccount('ann');
  const { result } = renderHook(() => useMutation(rollGacha));
  await act(async () => {
    const rolled = result.current[0]();
    await (isDone ? expect(rolled).resolves.toMatchObject({ data: order }) : expect(rolled).rejects.toThrow());
  });
});

test.each([
  ['what a screen of a signed-out account still sends is dropped silently', 'ann', 0],
  ['a guest who signs in keeps the screen, and its mutations are sent', null, 2],
])('%s', async (_, account, sent) => {
  const fetch = vi.fn(async () => ({ json: async () => ({ data: order }) }));
  vi.stubGlobal('fetch', fetch);
  await setCacheAccount(account);
  const { result, unmount } = renderHook(() => useMutation(rollGacha));
  const [roll] = result.current;
  // Passed for both outcomes, so zero calls prove that the promise neither resolved nor rejected.
  const onSettled = vi.fn();
  await act(async () => {
    let resolveToken = (_token: string) => {};
    // Keeps the first call waiting for its token while the account changes, so it would reach
    // `fetch` under the next account.
    token = new Promise((resolve) => (resolveToken = resolve));
    void roll().then(onSettled, onSettled);
    if (account) unmount();
    await setCacheAccount('bea');
    resolveToken('token');
    void roll().then(onSettled, onSettled);
    // Calls that should not happen can't be waited for, so this gives them 50 ms to appear.
    await new Promise((resolve) => setTimeout(resolve, 50));
  });
  expect(fetch).toHaveBeenCalledTimes(sent);
  expect(onSettled).toHaveBeenCalledTimes(sent);
});

test('the first function that a row was given sends with the latest options, and no call renders the screen', async () => {
  vi.stubGlobal('fetch', async () => ({ json: async () => ({ data: order }) }));
  await setCacheAccount('ann');
  const rendered = vi.fn();
  const { result, rerender } = renderHook(
    (options: { fetchPolicy?: 'no-cache' }) => {
      rendered();
      return useMutation(rollGacha, options);
    },
    { initialProps: {} },
  );
  const [roll] = result.current;
  rerender({ fetchPolicy: 'no-cache' });
  await act(async () => void (await roll()));
  // With the options of the first render, the answer would have been stored under its type and id.
  expect(getGraphqlClient().cache.extract()).not.toHaveProperty('GachaOrder:order-1');
  // The two renders are the first one and `rerender`; a third would come from the call itself.
  expect([result.current[0] === roll, rendered.mock.calls.length]).toEqual([true, 2]);
});
