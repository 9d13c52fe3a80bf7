import { useSettle } from '~/core/forms/useSettle';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { MissionStateDocument } from './RewardState.generated';
import { useReadPurse } from './useReadPurse';

interface Attempt {
  missionId: string;
  /** To a quiz. */
  answer?: string;
}

/**
 * Solves a mission. `send` gives what is wrong with the attempt, or nothing when it is right, and so does the function: also
 * where the answer to a right one got lost, or a second one is refused.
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
