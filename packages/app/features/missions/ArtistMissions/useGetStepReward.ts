import { useSettle } from '~/core/forms/useSettle';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import type { UserStepMissionBoxFragment } from '~/data/documents/fragments/UserStepMissionBox.generated';
import { useReadPurse } from '../shared/useReadPurse';
import { GetStepMissionRewardDocument, StepMissionsDocument } from './ArtistMissions.generated';

type Step = Pick<UserStepMissionBoxFragment, 'id' | 'artistId' | 'type'>;

/** Claims the reward of a step. Rejects only when it isn't the fan's. */
export function useGetStepReward() {
  const client = useGraphqlClient();
  const [getReward] = useMutation(GetStepMissionRewardDocument);
  const readPurse = useReadPurse();
  const claim = useSettle({
    act: ({ id: stepMissionId }: Step, requestId) => getReward({ variables: { stepMissionId }, requestId }),
    /** The API can't look up a single step, so it is found in the list of its type. */
    async isDone({ id, artistId, type }) {
      const { data } = await client.query({
        query: StepMissionsDocument,
        variables: { artistId: artistId ?? '', type, pageInput: { limit: 100 } },
        fetchPolicy: 'network-only',
      });
      return data?.artistStepMissions?.edges.some(({ node }) => node.id === id && node.isRewardReceived) ?? false;
    },
  });

  return async ({ id, artistId, type }: Step) => {
    await claim({ id, artistId, type });
    readPurse();
  };
}
