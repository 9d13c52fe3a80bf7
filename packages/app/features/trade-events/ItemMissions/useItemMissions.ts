/*
 * Reads an item's missions and offers the action that collects a reward.
 */
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useQuery } from '~/data/client/useQuery';
import { useCollectReward } from '../shared/missions/useCollectReward';
import { ItemMissionsDocument } from './ItemMissions.generated';

/** The missions for which an item counts. */
export function useItemMissions() {
  const { itemId = '' } = useRouter().router.query;
  const { showError } = useMessage();
  const { data, loading, error } = useQuery(ItemMissionsDocument, { variables: { itemId }, onError: showError });
  const onSubmitAnswerItem = useCollectReward();
  // While loading there is no failure yet. After that an error gives failed, besides the message
  // from onError, and an answer without the item gives notFound.
  return {
    state: {
      relatedMissions: data?.item?.relatedMissions,
      failure: data?.item || loading ? undefined : error ? ('failed' as const) : ('notFound' as const),
    },
    actions: { onSubmitAnswerItem },
  };
}
