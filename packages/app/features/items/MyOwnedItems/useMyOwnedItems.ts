import { useMessage } from '~/core/messages/useMessage';
import { useQuery } from '~/data/client/useQuery';
import { useFetchNewItems } from '~/data/useFetchNewItems';
import {
  FetchNewPortfolioItemsDocument,
  PortfolioItemsDetailFragmentDoc,
  PortfolioItemsDocument,
} from './PortfolioItems.generated';

const variables = { pageInput: { limit: 24 } };

export function useMyOwnedItems() {
  const { showError } = useMessage();
  const { isFirstLoadRef } = useFetchNewItems({
    query: FetchNewPortfolioItemsDocument,
    variables,
    fields: [
      {
        fieldName: 'organizationPortfolios',
        responsePath: 'user.organizationPortfolios',
        fragment: PortfolioItemsDetailFragmentDoc,
      },
    ],
    identify: { __typename: 'User', id: ({ user }) => user?.id },
  });
  const { data, loading, error, fetchMore, refetch } = useQuery(PortfolioItemsDocument, {
    variables,
    fetchPolicy: 'cache-first',
    nextFetchPolicy: 'cache-first',
    notifyOnNetworkStatusChange: true,
    onCompleted: () => {
      isFirstLoadRef.current = false;
    },
    onError: showError,
  });
  const organizationPortfolios = data?.user?.organizationPortfolios;
  const { endCursor: cursor, hasNextPage = false } = organizationPortfolios?.pageInfo ?? {};

  return {
    state: { loading, failed: !!error && !data, hasNextPage: hasNextPage ?? false, organizationPortfolios },
    actions: {
      onFetchMore: () => fetchMore({ variables: { pageInput: { limit: 15, cursor } } }),
      onLoadAgain: () => refetch(),
    },
  };
}
