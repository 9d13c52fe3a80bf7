/*
 * Loads an artist's collections as a paged list, and takes the artist's name, current live stream
 * and side menu data from the same answer. The artist comes from the address, or from the
 * configuration if the address has none.
 */
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useSideMenuData } from '~/core/frame/useSideMenuData';
import { useRouter } from '~/core/router/useRouter';
import { usePagedList } from '~/core/widgets/usePagedList';
import { ArtistCollectionsDocument, FetchNewArtistCollectionsDocument } from './ArtistCollections.generated';

const { applicationKey } = EnvironmentConfig;

export function useArtistCollections() {
  const { artistId = EnvironmentConfig.artistId } = useRouter().router.query;
  const { analytics } = useAnalytics();
  // The second argument picks the connection to page through, and `pageVariable` names the
  // variable that carries its page. The `fetchNew` query has variables of its own, under other
  // names.
  const { data, page, list } = usePagedList(ArtistCollectionsDocument, ({ userCollections }) => userCollections, {
    variables: { userCollectionsArtistId: artistId, organizationFolloweesPageInput: { limit: 10 } },
    pageVariable: 'userCollectionsPageInput',
    fetchNew: { query: FetchNewArtistCollectionsDocument, variables: { artistId, pageInput: { limit: 20 } } },
    // A missing connection counts as no data, just like one without edges.
    onCompleted: ({ userCollections }) => {
      if (!userCollections?.edges.length)
        analytics?.track('impression_noData', { applicationKey, artistId, name: 'artistCollections' });
    },
  });

  return {
    state: {
      ...useSideMenuData(data?.user),
      artistId,
      artistName: data?.artist?.displayName,
      liveStreamId: data?.artist?.currentLive?.id,
      collections: page,
      list,
    },
    actions: {},
  };
}
