import { useMutation } from '~/data/client/useMutation';
import { AnswerItemCollectMissionDocument } from './AnswerItemCollectMission.generated';
import { useSolveMission } from './useSolveMission';

/** Asks for the reward of an item mission. Gives how many items are missing for it, or nothing once it is the fan's. */
export function useCollectReward() {
  const [answer] = useMutation(AnswerItemCollectMissionDocument);
  const solve = useSolveMission(async ({ missionId }, requestId) => {
    const result = (await answer({ variables: { missionId }, requestId })).data.answerItemCollectMission;
    if (!result?.correct) return (result?.lackItems ?? []).reduce((sum, { requiredCount }) => sum + (requiredCount ?? 0), 0);
  });
  return (missionId: string) => solve({ missionId });
}
