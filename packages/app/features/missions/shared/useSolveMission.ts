import { useSettle } from '~/core/forms/useSettle';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { MissionStateDocument } from './RewardState.generated';
import { useReadPurse } from './useReadPurse';

interface Attempt {
  missionId: string;
  /** The fan's answer to a quiz. */
  answer?: string;
}

/**
 * Solves a mission. `send` resolves with what is wrong with the attempt, or with nothing if it is right. So does the
 * returned function, even if the answer got lost or the mission had been solved before.
 */
export function useSolveMission<Wrong>(send: (attempt: Attempt, requestId: string) => Promise<Wrong | undefined>) {
  const client = useGraphqlClient();
  const readPurse = useReadPurse();
  const outcome: { wrong?: Wrong } = {};
  const solve = useSettle({
    async act(attempt: Attempt, requestId) {
      outcome.wrong = await send(attempt, requestId);
    },
    async isDone({ missionId }) {
      const { data } = await client.query({ query: MissionStateDocument, variables: { missionId }, fetchPolicy: 'network-only' });
      return data?.mission?.isAccomplished ?? false;
    },
  });

  return async (attempt: Attempt) => {
    outcome.wrong = undefined;
    await solve(attempt);
    if (outcome.wrong === undefined) readPurse();
    return outcome.wrong;
  };
}
