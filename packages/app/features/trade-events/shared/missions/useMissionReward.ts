import { isTransportFailure } from '~/data/client/OperationError';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { gachaTicketId } from '~/features/gacha-store-wallet/shared/gachaTicketId';
import { PurseDocument } from '~/features/gacha-store-wallet/shared/Purse.generated';
import { MissionStateDocument } from './RewardState.generated';

const fetchPolicy = 'network-only';

/** What no answer to a mission says by itself. The screen may be gone when it comes; the cache has it then. */
export function useMissionReward() {
  const client = useGraphqlClient();
  return {
    /** The fan's tickets and points, now that there are more. Nobody waits for them. */
    readPurse() {
      client.query({ query: PurseDocument, variables: { gachaTicketId }, fetchPolicy }).catch(() => undefined);
    },
    /** Whether a failed answer was right all the same, and only its reply got lost. */
    async isAccomplished(missionId: string, failure: unknown) {
      if (!isTransportFailure(failure)) return false;
      const answer = await client
        .query({ query: MissionStateDocument, variables: { missionId }, fetchPolicy })
        .catch(() => undefined);
      return answer?.data?.mission?.isAccomplished ?? false;
    },
  };
}
