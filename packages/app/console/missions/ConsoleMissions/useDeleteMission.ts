import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { DeleteMissionDocument, MissionExistsDocument } from './DeleteMission.generated';

/** Deletes a mission. It rejects only while the mission is there: after a lost answer the next try would be refused. */
export function useDeleteMission() {
  const client = useGraphqlClient();
  const [remove] = useMutation(DeleteMissionDocument);

  return async (id: string) => {
    const variables = { id };
    try {
      await remove({ variables });
    } catch (error) {
      const { data } = await client.query({ query: MissionExistsDocument, variables, fetchPolicy: 'network-only' });
      if (!data || data.mission) throw error;
      client.cache.evict({ id: client.cache.identify({ __typename: 'Mission', id }) });
    }
  };
}
