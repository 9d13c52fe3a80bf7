/*
 * Loads an artist's trades for the screen, with one query for signed-in users and another for
 * guests. Both give the same kind of paged list, and the one that fits the user supplies the
 * state.
 */
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useSideMenuData } from '~/core/frame/useSideMenuData';
import { useRouter } from '~/core/router/useRouter';
import { usePagedList } from '~/core/widgets/usePagedList';
import { ArtistTradeDocument, ArtistTradeForGuestDocument, FetchNewArtistTradeDocument } from './ArtistTrade.generated';

export function useArtistTrade() {
  // The configured artist stands in only where the route names none.
  const { artistId = EnvironmentConfig.artistId } = useRouter().router.query;
  const { user } = useCurrentUser();
  const options = {
    variables: { artistId },
    fetchNew: { query: FetchNewArtistTradeDocument, variables: { artistId, pageInput: { limit: 30 } } },
  };
  // Hooks must run in the same order on every render, so both are called and `skip` lets just one
  // of them load.
  const asFan = usePagedList(ArtistTradeDocument, (data) => data.artistTradeNegotiations, { ...options, skip: !user });
  const asGuest = usePagedList(ArtistTradeForGuestDocument, (data) => data.artistTradeNegotiations, {
    ...options,
    skip: !!user,
  });
  const { data, page: trades, list } = user ? asFan : asGuest;
  const { artist, tradeNegotiationsMyRequests: sent, tradeMyCandidates: received } = data ?? {};

  // Sent requests come first, then received ones. Candidates without a trade drop out: of three,
  // one of them null, two remain. The side menu reads the fan's query, even while the guest's
  // supplies the rest.
  return {
    state: {
      ...useSideMenuData(asFan.data?.user),
      artistId,
      artistName: artist?.displayName,
      liveStreamId: artist?.currentLive?.id,
      myInProgressTrades: [
        ...(sent?.edges.map(({ node }) => node) ?? []),
        ...(received?.edges.flatMap(({ node }) => node.tradeNegotiation ?? []) ?? []),
      ],
      trades,
      list,
    },
    actions: {},
  };
}
