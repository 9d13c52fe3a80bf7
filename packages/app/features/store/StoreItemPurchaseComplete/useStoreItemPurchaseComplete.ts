/*
 * Loads the fan's holding of the item named in the route and turns the answer into the flags that
 * the completion screen chooses its content by.
 */
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useQuery } from '~/data/client/useQuery';
import { StoreItemPurchaseCompleteDocument } from './StoreItemPurchaseComplete.generated';

export function useStoreItemPurchaseComplete() {
  const { artistId = EnvironmentConfig.artistId, itemId = '' } = useRouter().router.query;
  const { showError } = useMessage();
  const { data, loading } = useQuery(StoreItemPurchaseCompleteDocument, {
    variables: { id: itemId },
    // The cached data is from before the purchase.
    fetchPolicy: 'network-only',
    notifyOnNetworkStatusChange: true,
    onError: showError,
  });
  const portfolio = data?.portfolio;

  // Only a missing answer counts as failed, not an answer without a portfolio. The strict
  // comparison keeps an unknown price from passing as free.
  return {
    state: { artistId, itemId, loading, portfolio, failed: !loading && !data, isFreeItem: portfolio?.item?.price === 0 },
    actions: {},
  };
}
