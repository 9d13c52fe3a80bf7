import { gql, type TypedDocumentNode } from '@apollo/client';
import { act, renderHook, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setCacheAccount } from '~/data/client/account';
import { handSessionAccess } from '~/data/client/sessionAccess';
import { openGraphqlClient } from '~/data/client/useGraphqlClient';
import { transportError } from '~/data/client/OperationError';
import { useQuery } from '~/data/client/useQuery';
import { usePayment } from './usePayment';

const query: TypedDocumentNode<{ points: number }, Record<string, never>> = gql`query Points { points }`;
const preferences = { get: async () => ({ value: null }), set: async () => {}, remove: async () => {} };
handSessionAccess({ getAccessToken: async () => 'token', preferences });

const lost = transportError(undefined);

/** Answers a look at the points, in the test's own time. */
let tell: (points: number) => void;
const look = vi.fn(
  () =>
    new Promise((resolve) => {
      tell = (points) => resolve({ json: async () => ({ data: { points } }) });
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

test('all buttons that buy the same thing wait until it is known what became of it', async () => {
  const pay = () => Promise.reject(lost);
  const open = (about: 'gacha 1' | 'gacha 2') => renderHook(() => usePayment({ about, pay, holdings: { query, variables: {} } }));
  const sheet = open('gacha 1');
  const page = open('gacha 1');
  const other = open('gacha 2');
  await act(async () => void (await expect(sheet.result.current[0](1)).rejects.toBe(lost)));
  sheet.unmount();
  expect([page.result.current[1], other.result.current[1]]).toEqual(['inDoubt', undefined]);

  await waitFor(() => expect(look).toHaveBeenCalled());
  await act(async () => tell(300));
  await waitFor(() => expect(page.result.current[1]).toBeUndefined());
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
