/*
 * Loads the items of the gacha that the URL names; loading and failed are true only while there is
 * no data, so a later refetch or error leaves the list in place.
 */
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useQuery } from '~/data/client/useQuery';
import { GachaItemListDocument } from './GachaItemList.generated';

export function useGachaItemList() {
  const { gachaId = '' } = useRouter().router.query;
  const { showError } = useMessage();
  const { data, loading, error } = useQuery(GachaItemListDocument, { variables: { gachaId }, onError: showError });

  return {
    state: {
      loading: loading && !data,
      failed: !!error && !data,
      rollAlgorithm: data?.gacha?.rollAlgorithm,
      items: data?.gacha?.items,
    },
    actions: {},
  };
}
