import { useMutation } from '~/data/client/useMutation';
import { balanceQuery } from '~/features/gachas/shared/balanceQuery';
import { AnswerItemCollectMissionDocument } from './AnswerItemCollectMission.generated';

/** Asks for the reward of an item mission. Gives how many items are missing for it, or nothing once it is the fan's. */
export function useCollectReward() {
  const [answer] = useMutation(AnswerItemCollectMissionDocument);
  return async (missionId: string) => {
    const result = (await answer({ variables: { missionId }, affectedQuery: balanceQuery })).data.answerItemCollectMission;
    if (!result?.correct) return (result?.lackItems ?? []).reduce((sum, { requiredCount }) => sum + (requiredCount ?? 0), 0);
  };
}
