import { gql, type TypedDocumentNode } from '@apollo/client';
import { act, renderHook, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setCacheAccount } from '~/data/client/account';
import { handSessionAccess } from '~/data/client/sessionAccess';
import { openGraphqlClient } from '~/data/client/useGraphqlClient';
import { OperationError, transportError } from '~/data/client/OperationError';
import { useQuery } from '~/data/client/useQuery';
import { usePayment } from './usePayment';

const query: TypedDocumentNode<{ points: number }, Record<string, never>> = gql`query Points { points }`;
const preferences = { get: async () => ({ value: null }), set: async () => {}, remove: async () => {} };
handSessionAccess({ getAccessToken: async () => 'token', preferences });

const lost = transportError(undefined);
const refusal = new OperationError('No', { graphQLErrors: [{ message: 'No' }] });

/** Answers a look at the points, in the test's own time. */
let tell: (points: number | null) => void;
const look = vi.fn(
  () =>
    new Promise((resolve, reject) => {
      tell = (points) =>
        points === null ? reject(new TypeError('no network')) : resolve({ json: async () => ({ data: { points } }) });
    }),
);

beforeEach(async () => {
  vi.stubGlobal('fetch', look);
  await setCacheAccount('ann');
  openGraphqlClient().writeQuery({ query, data: { points: 300 } });
});
afterEach(async () => {
  await setCacheAccount(null);
  vi.unstubAllGlobals();
});

test.each<[string, failure: Error, pointsAfter: number, isSameRequest: boolean]>([
  ['not paid as far as anybody knows: the next try may meet the first', lost, 300, true],
  ['paid: whoever pays again wants the same once more', lost, 200, false],
  ['refused: the next try is a new one', refusal, 300, false],
])('%s', async (_, failure, pointsAfter, isSameRequest) => {
  const sent: string[] = [];
  const pay = async (_input: number, requestId: string) => {
    sent.push(requestId);
    if (sent.length === 1) throw failure;
  };
  const holdings = { query, variables: {} };
  const open = (about: 'gacha 1' | 'gacha 2') => renderHook(() => usePayment({ about, pay, holdings }));
  const sheet = open('gacha 1');
  const page = open('gacha 1');
  const other = open('gacha 2');

  await act(async () => void (await expect(sheet.result.current[0](1)).rejects.toBe(failure)));
  sheet.unmount();
  expect([page.result.current[1], other.result.current[1]]).toEqual(['inDoubt', undefined]);

  await waitFor(() => expect(look).toHaveBeenCalled());
  await act(async () => tell(pointsAfter));
  await waitFor(() => expect(page.result.current[1]).toBeUndefined());
  await act(() => page.result.current[0](1));
  expect(sent[0] === sent[1]).toBe(isSameRequest);
});

test('a refusal between two tries doesn’t forget the lost one, which may still arrive', async () => {
  const sent: string[] = [];
  const pay = async (_input: number, requestId: string) => {
    sent.push(requestId);
    if (sent.length < 3) throw sent.length === 1 ? lost : refusal;
  };
  const { result } = renderHook(() => usePayment({ about: 'gacha 1', pay, holdings: { query, variables: {} } }));
  for (const failure of [lost, refusal]) {
    await act(async () => void (await expect(result.current[0](1)).rejects.toBe(failure)));
    await waitFor(() => expect(look).toHaveBeenCalled());
    await act(async () => tell(300));
    await waitFor(() => expect(result.current[1]).toBeUndefined());
    look.mockClear();
  }
  await act(() => result.current[0](1));
  expect(new Set(sent).size).toBe(1);
});

test('nothing can be bought again beside the old balance', async () => {
  const pay = () => Promise.reject(lost);
  const drawn: (string | number | undefined)[][] = [];
  const { result } = renderHook(() => {
    const [payOnce, stage] = usePayment({ about: 'gacha 1', pay, holdings: { query, variables: {} } });
    drawn.push([stage, useQuery(query, { fetchPolicy: 'cache-first' }).data?.points]);
    return payOnce;
  });
  await act(async () => void (await expect(result.current(1)).rejects.toBe(lost)));
  await waitFor(() => expect(look).toHaveBeenCalled());
  drawn.length = 0;
  tell(200);
  await waitFor(() => expect(drawn.at(-1)).toEqual([undefined, 200]));
  expect(drawn).not.toContainEqual([undefined, 300]);
});
