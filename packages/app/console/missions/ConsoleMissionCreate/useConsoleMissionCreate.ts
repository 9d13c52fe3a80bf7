/*
 * Prepares the form for a new mission and saves it. The type in the route decides the initial
 * form, and a submitted form is turned into the mutation's input by toMissionInput.
 */
import { useMemo } from 'react';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import { MissionType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { type ConsoleMissionForm, newMissionForm } from '../shared/missionForm';
import { toMissionInput } from '../shared/missionInput';
import { CreateMissionDocument } from './CreateMission.generated';

/**
 * Typed as strings so that `includes` accepts any text from the URL.
 */
const types: string[] = Object.values(MissionType);

export function useConsoleMissionCreate() {
  const { t } = useTranslator('consoleMissionCreate');
  const { showMessage } = useMessage();
  const { router, routerPages } = useRouter();
  const { missionType = '' } = router.query;
  // The type comes from the URL, which may name one that doesn't exist.
  const type = types.includes(missionType) ? (missionType as MissionType) : undefined;
  // Memoized so that the editor gets the same object on each render until the type changes.
  const initialForm = useMemo(() => type && newMissionForm(type), [type]);

  const [create] = useMutation(CreateMissionDocument);

  return {
    state: { initialForm },
    actions: {
      async onSubmit(form: ConsoleMissionForm) {
        // Awaited first: if it rejects, neither the success message nor the way back is reached.
        await create({ variables: { inputs: toMissionInput(form) } });
        showMessage(t('createMissionSuccess'), 'success');
        router.goBack(routerPages.ConsoleMissions);
      },
    },
  };
}
