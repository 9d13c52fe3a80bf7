/*
 * Loads the fan's collections page by page, along with the user data for the side menu, which
 * comes from the same answer. Until the first page arrives, `collections` is undefined rather than
 * empty, so that the list can tell loading from having none.
 */
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useSideMenuData } from '~/core/frame/useSideMenuData';
import { usePagedList } from '~/core/widgets/usePagedList';
import { FetchNewGlobalCollectionsDocument, GlobalCollectionsDocument } from './GlobalCollections.generated';

const { applicationKey } = EnvironmentConfig;

export function useGlobalCollections() {
  const { analytics } = useAnalytics();
  const { data, page, list } = usePagedList(GlobalCollectionsDocument, ({ ownedUserCollections }) => ownedUserCollections, {
    variables: { organizationFolloweesPageInput: { limit: 10 } },
    fetchNew: { query: FetchNewGlobalCollectionsDocument, variables: { pageInput: { limit: 20 } } },
    // Tests the edges as the server sent them, before the filter below drops records with no items
    // left.
    onCompleted: ({ ownedUserCollections }) => {
      if (!ownedUserCollections?.edges.length)
        analytics?.track('impression_noData', { applicationKey, name: 'globalCollections' });
    },
  });
  // The record of a collection stays when the fan gives away its last item.
  const collections = page?.edges.filter(({ node }) => (node.itemOwnedCount ?? 0) >= 1);

  return {
    state: { ...useSideMenuData(data?.user), collections, list },
    actions: {},
  };
}
