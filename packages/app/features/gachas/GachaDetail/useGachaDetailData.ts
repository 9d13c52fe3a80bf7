/*
 * Loads an artist's gachas, with the purse for a signed-in fan and without it for a guest, and
 * shapes both into one state. Two queries are declared, one of them is skipped depending on
 * whether there is a user, and the code below picks the matching result and its pages. If the URL
 * names a gacha that the loaded pages lack, an effect fetches page after page, and the state
 * counts as loading until the search ends.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getPlatform } from '~/core/device/platform';
import { useHasFreshPrices } from '~/core/forms/useHasFreshPrices';
import { useSideMenuData } from '~/core/frame/useSideMenuData';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { usePages } from '~/core/widgets/usePagedList';
import { useQuery } from '~/data/client/useQuery';
import { ArtistLiveStreamDocument } from '~/data/documents/ArtistLiveStream.generated';
import { gachaTicketId } from '../shared/gachaTicketId';
import { GachaDetailDocument, GachaDetailForGuestDocument } from './GachaDetail.generated';

const { modules } = EnvironmentConfig;
const paging = { pageVariable: 'gachasPageInput' } as const;

/** The artist's gachas, and what the fan can pay with. */
export function useGachaDetailData() {
  const { query } = useRouter().router;
  const { user } = useCurrentUser();
  const { showError } = useMessage();
  const artistId = query.artistId ?? EnvironmentConfig.artistId;
  // "latest" isn't an id: it stands for the newest gacha.
  const gachaId = query.gachaId === 'latest' ? '' : (query.gachaId ?? '');

  const variables = { gachasArtistId: artistId, gachasPageInput: { limit: 20 }, gachaTicketId };
  const fansVariables = { ...variables, organizationFolloweesPageInput: { limit: 30 }, platform: getPlatform() };
  const asFan = useQuery(GachaDetailDocument, { variables: fansVariables, skip: !user, onError: showError });
  const asGuest = useQuery(GachaDetailForGuestDocument, { variables, skip: !!user, onError: showError });
  const { data: live } = useQuery(ArtistLiveStreamDocument, { variables: { artistId }, skip: !modules.liveStream });
  const fansPages = usePages(asFan, (data) => data.gachas, { variables: fansVariables, ...paging });
  const guestsPages = usePages(asGuest, (data) => data.gachas, { variables, ...paging });

  const { loading, error, refetch } = user ? asFan : asGuest;
  const { page: gachas, list } = user ? fansPages : guestsPages;
  // Loading and query errors count only while this is empty, so a refetch with data in hand
  // doesn't replace the screen.
  const shown = user ? asFan.data : asGuest.data;
  const isPriceKnown = useHasFreshPrices(asFan);

  // An older gacha may be on a later page: fetch pages until it is found.
  const [searchFailed, setSearchFailed] = useState(false);
  // An empty gachaId counts as listed, because the newest gacha needs no search.
  const isListed = !gachaId || gachas?.edges.some(({ node }) => node.id === gachaId);
  // Without searchFailed, a failed fetch would leave this true, and the screen would load forever
  // with no fetch under way.
  const isSearching = !searchFailed && list.hasNextPage && !isListed;
  // An effect event, so that the effect calls the latest onFetchMore and showError without listing
  // them as dependencies.
  const fetchNextPage = useEffectEvent(() =>
    list.onFetchMore().catch((failure: unknown) => {
      setSearchFailed(true);
      showError(failure);
    }),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs again after each page, to fetch the next one
  useEffect(() => {
    // For a gacha on the third page: the first page makes isSearching true and page two is
    // fetched, its new cursor runs the effect again for page three, and then isListed ends the
    // search.
    if (isSearching) void fetchNextPage();
  }, [isSearching, list.cursor]);

  // Without the fan's data the balance falls back to 0, but tickets stays undefined, which differs
  // from holding 0 tickets.
  const { prepaidPointBalance, user: viewer } = asFan.data ?? {};
  return {
    state: {
      ...useSideMenuData(viewer),
      liveStreamId: live?.artist?.currentLive?.id,
      loading: (loading && !shown) || isSearching,
      failed: (!!error && !shown) || searchFailed,
      artist: shown?.artist,
      artistId,
      gachas,
      gachaId,
      purse: {
        /** For guests there is no balance to wait for: the draw asks them to log in. */
        isKnown: !user || isPriceKnown,
        balance: prepaidPointBalance?.balance ?? 0,
        formattedBalance: prepaidPointBalance?.formattedPrepaidPointBarance ?? '0',
        prepaidPointId: prepaidPointBalance?.prepaidPointId ?? '',
        tickets: asFan.data && (viewer?.gachaTicket?.available ?? 0),
      },
      gachaTicket: shown?.gachaTicket,
      purchasablePrepaidPoints: asFan.data?.purchasablePrepaidPoints,
      isCardRegistered: !!asFan.data?.paymentSource?.last4,
    },
    actions: {
      // Resolves even if the refetch fails, so callers needn't catch anything.
      refetchLatest: () => refetch().catch(() => undefined),
      async onRetry() {
        await refetch().catch(() => undefined);
        // Reset once the refetch has settled, whether or not it succeeded. If the gacha is still
        // unlisted and there is a next page, isSearching turns true again and the search resumes.
        setSearchFailed(false);
      },
    },
  };
}

export type GachaDetailData = ReturnType<typeof useGachaDetailData>['state'];
