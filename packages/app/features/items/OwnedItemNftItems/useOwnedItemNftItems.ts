import { useRouter } from '~/core/router/useRouter';
import { useQuery } from '~/data/client/useQuery';
import { PortfolioDocument } from '../shared/ownedItem/portfolio.generated';

export function useOwnedItemNftItems() {
  const { itemId = '' } = useRouter().router.query;
  const { data, loading, error } = useQuery(PortfolioDocument, { variables: { id: itemId } });
  const { item, serials } = data?.portfolio ?? {};
  return { state: { loading, item, serials, failure: error && !data ? ('failed' as const) : undefined }, actions: {} };
}
