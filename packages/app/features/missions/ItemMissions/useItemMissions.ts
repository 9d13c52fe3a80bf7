/*
 * Loads the item named by the route with its related missions, and pairs them with the shared
 * action for collecting a reward.
 */
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { useQuery } from '~/data/client/useQuery';
import { useCollectReward } from '../shared/useCollectReward';
import { ItemMissionsDocument } from './ItemMissions.generated';

/** The missions for which an item counts. */
export function useItemMissions() {
  const { itemId = '' } = useRouter().router.query;
  const { showError } = useMessage();
  const answer = useQuery(ItemMissionsDocument, { variables: { itemId }, onError: showError });
  const item = answer.data?.item;
  const onSubmitAnswerItem = useCollectReward();
  // A missing item stays null or undefined, which the view draws as a skeleton, while a loaded
  // item with null missions becomes an empty list.
  return {
    state: { relatedMissions: item && (item.relatedMissions ?? []), failure: getLoadFailure(answer, item) },
    actions: { onSubmitAnswerItem },
  };
}
