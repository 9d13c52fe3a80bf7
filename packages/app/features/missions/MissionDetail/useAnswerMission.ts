/*
 * Sends a quiz answer or claims the reward for items, and brings both to the same end. Each action
 * works out whether it succeeded and passes that to `showResult`, which tracks the outcome and
 * then opens the dialog or moves to the reward's page. The pending flags of both actions are
 * merged into one, so the screen needs a single loading state.
 */
import { useState } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useMessage } from '~/core/messages/useMessage';
import { useActiveScreen } from '~/core/router/useActiveScreen';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import { balanceQuery } from '~/features/gachas/shared/balanceQuery';
import { useCollectReward } from '../shared/useCollectReward';
import { AnswerQuizMissionDocument } from './MissionDetail.generated';

const { applicationKey } = EnvironmentConfig;

interface AnswerMissionOptions {
  missionId: string;
  artistId: string | undefined;
}

/** Answers a quiz, or claims the reward for owned items. A right answer opens the reward's page, a wrong one a dialog. */
export function useAnswerMission({ missionId, artistId }: AnswerMissionOptions) {
  const { router, routerPages, generatePath } = useRouter();
  const { isStillActive } = useActiveScreen();
  const { analytics } = useAnalytics();
  const { showError } = useMessage();
  const [answerQuiz] = useMutation(AnswerQuizMissionDocument);
  const collectReward = useCollectReward();
  const [openModal, setOpenModal] = useState(false);
  /** How many items are missing. */
  const [sheet, setSheet] = useState<number>();
  const event = { applicationKey, missionId, artistId };

  function showResult(isCorrect: boolean) {
    analytics?.track(isCorrect ? 'impression_correct' : 'impression_incorrect', event);
    if (!isCorrect) setOpenModal(true);
    // A fan who has left the screen in the meantime finds the reward among what they own.
    else if (isStillActive()) router.push(generatePath(routerPages.MissionAccomplished, { missionId }));
  }

  // Errors aren't caught here: the quiz form awaits this promise and shows them itself.
  const [onSubmitAnswer, sendingAnswer] = useAsyncAction(async ({ answer }: { answer?: string | null }) => {
    analytics?.track('click_answerMission', event);
    const variables = { answerQuizMissionMissionId: missionId, answerQuizMissionAnswer: answer ?? '' };
    const { data } = await answerQuiz({ variables, affectedQuery: balanceQuery });
    // A response without a result counts as a wrong answer.
    showResult(!!data.answerQuizMission?.correct);
  });

  const [submitItems, sendingItems] = useAsyncAction(async () => {
    // Undefined means that nothing is missing. If 2 comes back, `sheet` becomes 2 and the dialog
    // opens; on undefined the reward's page follows.
    const missing = await collectReward(missionId);
    setSheet(missing);
    showResult(missing === undefined);
  });

  return {
    state: { submittingAnswer: sendingAnswer || sendingItems, openModal, sheet },
    actions: {
      onSubmitAnswer,
      // There is no form to show errors for items, so they are reported as a message here.
      onSubmitAnswerItem: () => submitItems().catch(showError),
      onCloseModal: () => setOpenModal(false),
    },
  };
}
