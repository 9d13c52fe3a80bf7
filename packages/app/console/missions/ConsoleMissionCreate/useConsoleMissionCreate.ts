import { useMemo } from 'react';
import { useCreateListed } from '~/core/forms/useCreateListed';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import { type CreateMissionInput, MissionType, OrderBy } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleMissionsDocument } from '../shared/ConsoleMissions.generated';
import { type ConsoleMissionForm, newMissionForm } from '../shared/missionForm';
import { toMissionInput } from '../shared/missionInput';
import { UpdateMissionDocument } from '../shared/UpdateMission.generated';
import { CreateMissionDocument } from './CreateMission.generated';

const types: string[] = Object.values(MissionType);

export function useConsoleMissionCreate() {
  const { t } = useTranslator('consoleMissionCreate');
  const { showMessage } = useMessage();
  const { router, routerPages } = useRouter();
  const { missionType = '' } = router.query;
  // The type comes from the address, which may name one that doesn't exist.
  const type = types.includes(missionType) ? (missionType as MissionType) : undefined;
  const start = useMemo(() => type && newMissionForm(type), [type]);

  const [create] = useMutation(CreateMissionDocument);
  const [update] = useMutation(UpdateMissionDocument);
  const createMission = useCreateListed({
    create: async (inputs: CreateMissionInput, requestId: string) =>
      (await create({ variables: { inputs }, requestId })).data.createMission,
    list: { query: ConsoleMissionsDocument, variables: { orderBy: OrderBy.Desc } },
    readRows: ({ artistMissions }) => artistMissions?.edges,
    matchBy: ['title', 'description'],
    correction: { update: ({ id }, inputs) => update({ variables: { id, inputs } }) },
  });

  return {
    state: { start },
    actions: {
      async onSubmit(form: ConsoleMissionForm) {
        await createMission(toMissionInput(form));
        showMessage(t('createMissionSuccess'), 'success');
        router.goBack(routerPages.ConsoleMissions);
      },
    },
  };
}
