import { NetworkStatus } from '@apollo/client';
import { useRouter } from '~/core/router/useRouter';
import { useQuery } from '~/data/client/useQuery';
import { fetchUntilShown } from '../shared/fetchUntilShown';
import { ItemInformationDocument, PortfolioDetailDocument } from '../shared/ItemInformation.generated';
import { isNotAmong } from '../shared/listOwnerRows';

const limit = 20;

export function useItemInformation() {
  const { itemId: id = '', userId } = useRouter().router.query;
  const information = useQuery(ItemInformationDocument, {
    variables: { id, userId, pageInput: { limit } },
    notifyOnNetworkStatusChange: true,
  });
  const holding = useQuery(PortfolioDetailDocument, { variables: { id, userId } });
  const { item, user } = information.data ?? {};
  const portfolio = holding.data?.portfolio;
  const { hasNextPage = false, endCursor } = item?.serials?.pageInfo ?? {};
  const loading = (information.loading && !information.data) || holding.loading;
  const failed = [information, holding].some(({ data, error }) => error && !data);

  return {
    state: {
      loading,
      fetching: information.networkStatus === NetworkStatus.fetchMore,
      failure: failed ? ('failed' as const) : loading || item ? undefined : ('notFound' as const),
      item,
      user,
      number: portfolio?.number,
      serials: portfolio?.serials,
      hasNextPage,
      userId,
    },
    actions: {
      // A page may hold nothing but copies that stand first already.
      onFetchMore: () =>
        fetchUntilShown(
          async (cursor) => (await information.fetchMore({ variables: { pageInput: { limit, cursor } } })).data?.item?.serials,
          endCursor,
          ({ node }) => isNotAmong(portfolio?.serials)(node),
        ),
    },
  };
}
