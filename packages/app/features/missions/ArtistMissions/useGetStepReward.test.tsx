/*
 * Checks how `useGetStepReward` settles when the API refuses a claim. If the list of step missions
 * shows the reward as received, the claim must resolve; if not, it must reject with the refusal. A
 * stubbed `fetch` plays the API, so the hook runs with its real client code.
 */
import { renderHook } from '@testing-library/react';
import { afterAll, expect, test, vi } from 'vitest';
import { handSessionAccess } from '~/data/client/sessionAccess';
import { StepMissionType } from '~/data/types/schema.generated';
import { useGetStepReward } from './useGetStepReward';

const preferences = { get: async () => ({ value: null }), set: async () => {}, remove: async () => {} };
// Runs at module level, so the session access is in place before a test renders the hook.
handSessionAccess({ getAccessToken: async () => 'token', preferences });
afterAll(() => vi.unstubAllGlobals());

const refusal = 'This reward cannot be claimed.';

test.each([
  ['has arrived', true],
  ['is not the fan’s', false],
])('a refused reward that %s', async (_, isRewardReceived) => {
  const times = { accomplishedAt: 1, createdAt: 1, updatedAt: 1 };
  // The mission is accomplished in both cases; just `isRewardReceived` differs, so that flag alone
  // decides the outcome.
  const state = { isAccomplished: true, isRewardReceived, progress: 1, step: null, type: 'sum_comments', ...times };
  const node = { __typename: 'UserStepMission', id: 'step', artistId: 'artist', organizationId: 'all', ...state };
  const pageInfo = { __typename: 'PageInfo', hasNextPage: false, endCursor: 'step' };
  const artistStepMissions = { __typename: 'PageResult', edges: [{ node, cursor: 'step' }], pageInfo };
  // Answers by the text in the request body: the claim gets a GraphQL error, the list query gets
  // the mission. Other requests fail as they would without a network, so the claim has to settle
  // without them.
  vi.stubGlobal('fetch', async (_url: string, { body }: { body: string }) => {
    if (body.includes('GetStepMissionReward'))
      return { json: async () => ({ errors: [{ message: refusal, extensions: { userMessage: refusal } }] }) };
    if (body.includes('StepMissions')) return { json: async () => ({ data: { artistStepMissions } }) };
    throw new TypeError('Failed to fetch');
  });
  const { result } = renderHook(useGetStepReward);
  const claimed = result.current({ id: 'step', artistId: 'artist', type: StepMissionType.SumComments });
  // A plain await is enough for the first case, because a rejection would fail the test.
  await (isRewardReceived ? claimed : expect(claimed).rejects.toThrow(refusal));
});
