/*
 * Claims a step's reward and copes with an answer that got lost on the way. After a transport
 * failure it reads the steps again to learn whether the claim went through.
 */
import { isTransportFailure } from '~/data/client/OperationError';
import { useLazyQuery } from '~/data/client/useLazyQuery';
import { useMutation } from '~/data/client/useMutation';
import type { UserStepMissionBoxFragment } from '~/data/documents/fragments/UserStepMissionBox.generated';
import { useMissionReward } from '../shared/missions/useMissionReward';
import { GetStepMissionRewardDocument, StepMissionsDocument } from './ArtistMissions.generated';

/** Claims the reward of a step. Rejects only when it isn't the fan's. */
export function useGetStepReward() {
  const [getReward] = useMutation(GetStepMissionRewardDocument);
  // A cached answer could date from before the claim, so this has to ask the server.
  const [read] = useLazyQuery(StepMissionsDocument, { fetchPolicy: 'network-only' });
  const { readPurse } = useMissionReward();

  /** Nothing gives a single step; it stands among those of its kind. */
  async function isReceived({ id, artistId, type }: UserStepMissionBoxFragment) {
    // A failed reading counts as not received, so the caller gets the failure of the claim itself.
    const answer = await read({ variables: { artistId: artistId ?? '', type, pageInput: { limit: 100 } } }).catch(
      () => undefined,
    );
    return answer?.data?.artistStepMissions?.edges.some(({ node }) => node.id === id && node.isRewardReceived) ?? false;
  }

  return async (mission: UserStepMissionBoxFragment) => {
    try {
      await getReward({ variables: { stepMissionId: mission.id } });
    } catch (failure) {
      // The check runs only after a transport failure; any other failure is thrown at once.
      if (!isTransportFailure(failure) || !(await isReceived(mission))) throw failure;
    }
    readPurse();
  };
}
