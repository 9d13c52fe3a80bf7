import { useMutation } from '~/data/client/useMutation';
import { AnswerItemCollectMissionDocument } from './AnswerItemCollectMission.generated';
import { useMissionReward } from './useMissionReward';

/** Asks for the reward of an item mission. Gives how many items are missing for it, or nothing once it is the fan's. */
export function useCollectReward() {
  const [answer] = useMutation(AnswerItemCollectMissionDocument);
  const { readPurse, isAccomplished } = useMissionReward();

  return async (missionId: string): Promise<number | undefined> => {
    try {
      const result = (await answer({ variables: { missionId } })).data.answerItemCollectMission;
      if (!result?.correct) return (result?.lackItems ?? []).reduce((sum, { requiredCount }) => sum + (requiredCount ?? 0), 0);
    } catch (failure) {
      if (!(await isAccomplished(missionId, failure))) throw failure;
    }
    readPurse();
  };
}
