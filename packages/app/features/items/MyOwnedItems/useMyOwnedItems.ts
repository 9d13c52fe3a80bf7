import { usePagedList } from '~/core/widgets/usePagedList';
import {
  FetchNewPortfolioItemsDocument,
  PortfolioItemsDetailFragmentDoc,
  PortfolioItemsDocument,
} from './PortfolioItems.generated';

const variables = { pageInput: { limit: 24 } };

export function useMyOwnedItems() {
  const { page, list } = usePagedList(PortfolioItemsDocument, (data) => data.user?.organizationPortfolios, {
    variables,
    furtherLimit: 15,
    fetchNew: {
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
    },
  });
  return { state: { portfolios: page, list }, actions: {} };
}
