import { useMemo } from 'react';
import { whyMissing } from '~/core/frame/whyMissing';
import { useMessage } from '~/core/messages/useMessage';
import { useOnScreen } from '~/core/router/useOnScreen';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { useTranslator } from '~/locales/useTranslator';
import type { ConsoleMissionForm } from '../shared/missionForm';
import { toMissionInput } from '../shared/missionInput';
import { ConsoleMissionEditDocument } from './ConsoleMissionEdit.generated';
import { toMissionForm } from './toMissionForm';
import { UpdateMissionDocument } from '../shared/UpdateMission.generated';

export function useConsoleMissionEdit() {
  const { t } = useTranslator('consoleMissionEdit');
  const { showMessage } = useMessage();
  const { router, routerPages } = useRouter();
  const { missionId: id = '' } = router.query;
  const { isOnScreen } = useOnScreen();
  const answer = useQuery(ConsoleMissionEditDocument, { variables: { id } });
  const [update] = useMutation(UpdateMissionDocument);
  const mission = answer.data?.mission;
  const stored = useMemo(() => mission && toMissionForm(mission), [mission]);

  return {
    state: { stored, rewardItem: mission?.reward?.item?.item, failure: whyMissing(answer, stored) },
    actions: {
      async onSubmit(form: ConsoleMissionForm) {
        const inputs = toMissionInput(form);
        if (stored && JSON.stringify(inputs) !== JSON.stringify(toMissionInput(stored))) {
          await update({ variables: { id, inputs } });
          showMessage(t('editMissionComplete'), 'success');
        }
        if (isOnScreen()) router.goBack(routerPages.ConsoleMissions);
      },
    },
  };
}
