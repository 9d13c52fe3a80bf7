import { useMutation } from '~/data/client/useMutation';
import { balanceQuery } from '~/features/gachas/shared/balanceQuery';
import { AnswerItemCollectMissionDocument } from './AnswerItemCollectMission.generated';

/** Claims the reward of an item mission. Resolves with the number of missing items, or with nothing once the fan has the reward. */
export function useCollectReward() {
  const [answer] = useMutation(AnswerItemCollectMissionDocument);
  return async (missionId: string) => {
    const result = (await answer({ variables: { missionId }, affectedQuery: balanceQuery })).data.answerItemCollectMission;
    if (!result?.correct) return (result?.lackItems ?? []).reduce((sum, { requiredCount }) => sum + (requiredCount ?? 0), 0);
  };
}
