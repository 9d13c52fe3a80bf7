/*
 * Loads the fan's portfolio as a paged list.
 */
import { usePagedList } from '~/core/widgets/usePagedList';
import { FetchNewPortfolioItemsDocument, PortfolioItemsDocument } from './PortfolioItems.generated';

/**
 * Used by both the list query and the query for new items, so the two keep the same limit of 24.
 */
const variables = { pageInput: { limit: 24 } };

export function useMyOwnedItems() {
  const { page, list } = usePagedList(PortfolioItemsDocument, (data) => data.user?.organizationPortfolios, {
    variables,
    furtherLimit: 15,
    fetchNew: { query: FetchNewPortfolioItemsDocument, variables },
  });
  return { state: { portfolios: page, list }, actions: {} };
}
