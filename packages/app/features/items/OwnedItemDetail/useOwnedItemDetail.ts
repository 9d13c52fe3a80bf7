import { useRouter } from '~/core/router/useRouter';
import { useQuery } from '~/data/client/useQuery';
import { PortfolioDocument } from '../shared/ownedItem/portfolio.generated';
import { useOwnedItemActions } from '../shared/ownedItem/useOwnedItemActions';

export function useOwnedItemDetail() {
  const { itemId = '' } = useRouter().router.query;
  const { data, loading, error } = useQuery(PortfolioDocument, { variables: { id: itemId } });
  const portfolio = data?.portfolio;
  const { customProfileUpdating, actions } = useOwnedItemActions(portfolio);

  return {
    state: { loading, customProfileUpdating, portfolio, failure: error && !data ? ('failed' as const) : undefined },
    actions,
  };
}
