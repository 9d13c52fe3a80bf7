/*
 * Loads the fan's collections and hides those with no owned items left. That filter runs here, on
 * rows already fetched, so a page may add nothing visible. `onFetchMore` therefore hands the
 * filter to `fetchUntilShown`, and `useSearchForRows` gets the same function for when the loaded
 * rows are all hidden. The state merges loading and failure from the query and the search.
 */
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useMenuFacts } from '~/core/frame/useMenuFacts';
import { useMessage } from '~/core/messages/useMessage';
import { useQuery } from '~/data/client/useQuery';
import {
  UserCollectionBoxFragmentDoc,
  type UserCollectionBoxFragment,
} from '~/data/documents/fragments/UserCollectionBox.generated';
import { useFetchNewItems } from '~/data/useFetchNewItems';
import { fetchUntilShown } from '../shared/fetchUntilShown';
import { useSearchForRows } from '../shared/useSearchForRows';
import { FetchNewGlobalCollectionsDocument, GlobalCollectionsDocument } from './GlobalCollections.generated';

const { applicationKey } = EnvironmentConfig;

/** A record outlives the last item that the fan gave away. */
const isBegun = ({ node }: { node: UserCollectionBoxFragment }) => (node.itemOwnedCount ?? 0) >= 1;

export function useGlobalCollections() {
  const { analytics } = useAnalytics();
  const { showError } = useMessage();
  const { isFirstLoadRef } = useFetchNewItems({
    query: FetchNewGlobalCollectionsDocument,
    variables: { pageInput: { limit: 20 } },
    fields: [{ fieldName: 'ownedUserCollections', fragment: UserCollectionBoxFragmentDoc }],
  });
  const { data, loading, error, fetchMore, refetch } = useQuery(GlobalCollectionsDocument, {
    variables: { organizationFolloweesPageInput: { limit: 10 } },
    fetchPolicy: 'cache-first',
    nextFetchPolicy: 'cache-first',
    notifyOnNetworkStatusChange: true,
    // Clears the ref shared with `useFetchNewItems`. The empty check looks at the unfiltered
    // edges, so records with a count of 0 still hold back the event.
    onCompleted: ({ ownedUserCollections }) => {
      isFirstLoadRef.current = false;
      if (!ownedUserCollections?.edges.length)
        analytics?.track('impression_noData', { applicationKey, name: 'globalCollections' });
    },
    onError: showError,
  });
  const { edges, pageInfo } = data?.ownedUserCollections ?? {};
  const userCollections = edges?.filter(isBegun);
  const hasNextPage = pageInfo?.hasNextPage ?? false;

  // Starts from the end cursor of what is loaded; the callback fetches the page after whichever
  // cursor it is given.
  const onFetchMore = () =>
    fetchUntilShown(
      async (cursor) => (await fetchMore({ variables: { pageInput: { cursor } } })).data?.ownedUserCollections,
      pageInfo?.endCursor,
      isBegun,
    );

  // Ten edges that all have count 0, with a next page, make this true. The state then holds
  // `undefined` in place of an empty array, since visible rows may still follow. Before data
  // arrives the length is undefined and this is false.
  const hasNone = userCollections?.length === 0 && hasNextPage;
  const { searching, failed, searchAgain } = useSearchForRows(hasNone, onFetchMore);

  // A reload with data on screen doesn't raise `loading` by itself, because of the `!data` test.
  return {
    state: {
      ...useMenuFacts(data?.user),
      loading: (loading && !data) || searching,
      failed: (!!error && !data) || failed,
      hasNextPage,
      userCollections: hasNone ? undefined : userCollections,
    },
    actions: {
      onFetchMore,
      // Restarts the row search as well as the query, as either may have failed; the caller gets
      // the refetch promise.
      onLoadAgain: () => {
        searchAgain();
        return refetch();
      },
    },
  };
}
