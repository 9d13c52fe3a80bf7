/*
 * Gathers what the artist's collection page needs: one query brings the collections, the artist
 * and the user behind the menu, while `useFetchNewItems` looks after new collections. The two are
 * tied by `isFirstLoadRef`, which the main query clears when it completes. The result is split
 * into `state` and `actions`, the form in which the container hands it on.
 */
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useMenuFacts } from '~/core/frame/useMenuFacts';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useQuery } from '~/data/client/useQuery';
import { useFetchNewItems } from '~/data/useFetchNewItems';
import { CollectionBoxFragmentDoc } from '../shared/CollectionBox.generated';
import { ArtistCollectionsDocument, FetchNewArtistCollectionsDocument } from './ArtistCollections.generated';

const { applicationKey } = EnvironmentConfig;

export function useArtistCollections() {
  const { router } = useRouter();
  const { analytics } = useAnalytics();
  const { showError } = useMessage();
  // A route that names no artist falls back to the one in the build's configuration.
  const artistId = router.query.artistId ?? EnvironmentConfig.artistId;

  const { isFirstLoadRef } = useFetchNewItems({
    query: FetchNewArtistCollectionsDocument,
    variables: { artistId, pageInput: { limit: 20 } },
    fields: [{ fieldName: 'userCollections', fragment: CollectionBoxFragmentDoc }],
  });
  // With `cache-first` a list already in the cache is shown without a request.
  // `notifyOnNetworkStatusChange` makes `loading` true for further pages and reloads as well,
  // which is why `state.loading` also requires that there is no data yet.
  const { data, loading, error, fetchMore, refetch } = useQuery(ArtistCollectionsDocument, {
    variables: { userCollectionsArtistId: artistId, organizationFolloweesPageInput: { limit: 10 } },
    fetchPolicy: 'cache-first',
    nextFetchPolicy: 'cache-first',
    notifyOnNetworkStatusChange: true,
    onCompleted: ({ userCollections }) => {
      isFirstLoadRef.current = false;
      // A missing list is reported like an empty one.
      if (!userCollections?.edges.length)
        analytics?.track('impression_noData', { applicationKey, artistId, name: 'artistCollections' });
    },
    onError: showError,
  });
  const userCollections = data?.userCollections;
  const cursor = userCollections?.pageInfo.endCursor;

  return {
    state: {
      ...useMenuFacts(data?.user),
      artistId,
      artistName: data?.artist?.displayName,
      liveStreamId: data?.artist?.currentLive?.id,
      userCollections,
      loading: loading && !data,
      failed: !!error && !data,
      hasNextPage: userCollections?.pageInfo.hasNextPage ?? false,
    },
    actions: {
      // Continues after the last loaded collection: `cursor` is the end of the list as of this
      // render.
      onFetchMoreArtistCollection: () => fetchMore({ variables: { userCollectionsPageInput: { cursor } } }),
      onLoadAgain: () => refetch(),
    },
  };
}
