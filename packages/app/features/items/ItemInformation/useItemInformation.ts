/*
 * Combines two queries for one item: its information with the paged serials, and the portfolio
 * entry that holds the number owned. Both take the id and the optional user from the route.
 */
import { NetworkStatus } from '@apollo/client';
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { usePages } from '~/core/widgets/usePagedList';
import { useQuery } from '~/data/client/useQuery';
import { ItemInformationDocument, PortfolioDetailDocument } from '../shared/ItemInformation.generated';

export function useItemInformation() {
  const { itemId: id = '', userId } = useRouter().router.query;
  // Shared with `usePages`, so that the pager works from the same values as the first query.
  const variables = { id, userId, pageInput: { limit: 20 } };
  const information = useQuery(ItemInformationDocument, { variables, notifyOnNetworkStatusChange: true });
  const { list } = usePages(information, (data) => data.item?.serials, { variables });
  const holding = useQuery(PortfolioDetailDocument, { variables: { id, userId } });
  const { item, user } = information.data ?? {};
  const portfolio = holding.data?.portfolio;
  // Remains true if the item doesn't arrive, so `failure` has to be looked at as well.
  const loading = !item || holding.loading;

  // The information query's failure comes first, then the holding's. `list.loading` follows the
  // spread to replace the pager's own flag.
  return {
    state: {
      loading,
      failure: getLoadFailure(information, item) ?? getLoadFailure(holding, holding.data),
      item,
      user,
      number: portfolio?.number,
      serials: portfolio?.serials,
      list: { ...list, loading: loading || information.networkStatus === NetworkStatus.fetchMore },
      userId,
    },
    actions: {},
  };
}
