/*
 * Deletes a mission and gives `useSettle` a way to ask the server whether the mission is really
 * gone.
 */
import { useSettle } from '~/core/forms/useSettle';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { DeleteMissionDocument, MissionExistsDocument } from './DeleteMission.generated';

export function useDeleteMission() {
  const client = useGraphqlClient();
  const [remove] = useMutation(DeleteMissionDocument);

  return useSettle({
    act: (id: string, requestId) => remove({ variables: { id }, requestId }),
    async isDone(id) {
      // A cached answer could still contain the mission, hence `network-only`.
      const { data } = await client.query({ query: MissionExistsDocument, variables: { id }, fetchPolicy: 'network-only' });
      // A reply without data proves nothing; only data without a mission counts as deleted.
      if (!data || data.mission) return false;
      client.cache.evict({ id: client.cache.identify({ __typename: 'Mission', id }) });
      return true;
    },
  });
}
