/*
 * Loads a mission for editing and saves the changes. useStoredRecord runs the query and turns its
 * answer into a form with toMissionForm; onSubmit turns the form back into the mutation's input.
 */
import { differs } from '~/core/forms/differs';
import { useStoredRecord } from '~/core/forms/useStoredRecord';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import { useTranslator } from '~/locales/useTranslator';
import type { ConsoleMissionForm } from '../shared/missionForm';
import { toMissionInput } from '../shared/missionInput';
import { UpdateMissionDocument } from '../shared/UpdateMission.generated';
import { ConsoleMissionEditDocument } from './ConsoleMissionEdit.generated';
import { toMissionForm } from './toMissionForm';

export function useConsoleMissionEdit() {
  const { t } = useTranslator('consoleMissionEdit');
  const { showMessage } = useMessage();
  const { router, routerPages } = useRouter();
  const { missionId: id = '' } = router.query;
  const { data, record, failure } = useStoredRecord(
    ConsoleMissionEditDocument,
    { id },
    ({ mission }) => mission && toMissionForm(mission),
  );
  const [update] = useMutation(UpdateMissionDocument);

  return {
    state: { record, rewardItem: data?.mission?.reward?.item?.item, failure },
    actions: {
      // Both forms are converted before they are compared, so a difference that doesn't reach the
      // input, such as in a switch of the form alone, causes no update.
      async onSubmit(form: ConsoleMissionForm, latest: ConsoleMissionForm) {
        const inputs = toMissionInput(form);
        if (differs(inputs, toMissionInput(latest))) {
          await update({ variables: { id, inputs } });
          showMessage(t('editMissionComplete'), 'success');
        }
        // Also reached when nothing changed; then there is neither a request nor a message. If the
        // update rejects, the user stays on the form.
        router.goBack(routerPages.ConsoleMissions);
      },
    },
  };
}
