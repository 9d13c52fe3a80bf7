/*
 * Loads the artist's gachas with the fan's purse, and offers the calls that draw, buy tickets and
 * charge points. One of two queries runs, by whether somebody is logged in, and the list is read
 * from that one; the purse exists in the fan's answer alone. If the asked gacha isn't on the pages
 * loaded so far, an effect fetches one page after another until it turns up, the pages end or a
 * fetch fails.
 */
import { useEffect, useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getPlatform } from '~/core/device/platform';
import { useMenuFacts } from '~/core/frame/useMenuFacts';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { ArtistLiveStreamDocument } from '~/data/documents/ArtistLiveStream.generated';
import { RollGachaDocument } from '~/data/documents/RollGacha.generated';
import type { GachaRollType } from '~/data/types/schema.generated';
import { gachaTicketId } from '../shared/gachaTicketId';
import type { PointPack } from '../shared/pointPacks';
import { useCreditWatch } from '../shared/useCreditWatch';
import { usePrepaidPointPurchase } from '../shared/usePrepaidPointPurchase';
import { useRefetchUntilAnswered } from '../shared/useRefetchUntilAnswered';
import { useTicketPurchase } from '../shared/useTicketPurchase';
import { GachaDetailDocument, GachaDetailForGuestDocument } from './GachaDetail.generated';

const { modules } = EnvironmentConfig;
/**
 * Page size for the first request and the later ones. With full pages, the gacha in 45th place is
 * found after two more fetches: 20, 40, 60.
 */
const limit = 20;
/**
 * Poll interval while points.completeNativePurchase is set. Each answer's balance goes to
 * useCreditWatch, which also holds the setter of that flag.
 */
const creditPoll = 2000;

/** The artist's gachas, and what the fan can pay with. */
export function useGachaDetailData() {
  const { query } = useRouter().router;
  const { user } = useCurrentUser();
  const { showError } = useMessage();
  const platform = getPlatform();
  const artistId = query.artistId ?? EnvironmentConfig.artistId;
  // "latest" is no id: it asks for the newest.
  const gachaId = query.gachaId === 'latest' ? '' : (query.gachaId ?? '');

  const points = usePrepaidPointPurchase(user?.uid, platform);
  const tickets = useTicketPurchase();
  const [rollGacha] = useMutation(RollGachaDocument);
  const variables = { gachasArtistId: artistId, gachasPageInput: { limit }, gachaTicketId };
  const asFan = useQuery(GachaDetailDocument, {
    variables: { ...variables, organizationFolloweesPageInput: { limit: 30 }, platform },
    skip: !user,
    pollInterval: points.completeNativePurchase ? creditPoll : 0,
    onError: showError,
  });
  // Its skip is the reverse of the fan query's, so a login or logout switches from one to the
  // other.
  const asGuest = useQuery(GachaDetailForGuestDocument, { variables, skip: !!user, onError: showError });
  const { data: live } = useQuery(ArtistLiveStreamDocument, { variables: { artistId }, skip: !modules.liveStream });

  // In the returned state these two count only while shown is empty, so a failing poll or a
  // running refetch doesn't take a loaded list off the screen.
  const { loading, error, fetchMore, refetch } = user ? asFan : asGuest;
  const shown = user ? asFan.data : asGuest.data;
  const { gachas } = shown ?? {};
  const [onRefetchUntilAnswered, isInDoubt] = useRefetchUntilAnswered(refetch);
  const balance = asFan.data?.prepaidPointBalance?.balance;
  useCreditWatch(balance, points.setCompleteNativePurchase);

  // An older gacha may stand on a later page.
  const { hasNextPage, endCursor: cursor } = gachas?.pageInfo ?? {};
  const [searchFailed, setSearchFailed] = useState(false);
  // An empty gachaId, which stands for the newest, starts no search, and neither does the time
  // before the first answer, when hasNextPage is undefined.
  const isSearching = !searchFailed && !!gachaId && !!hasNextPage && !gachas?.edges.some(({ node }) => node.id === gachaId);
  // isSearching stays true from page to page, so it is the moved cursor that starts the next
  // fetch. Without cursor in the list the search would stop after one page. The failure flag ends
  // it and turns the screen from loading to failed.
  useEffect(() => {
    if (!isSearching) return;
    fetchMore({ variables: { gachasPageInput: { limit, cursor } } }).catch((failure: unknown) => {
      setSearchFailed(true);
      showError(failure);
    });
  }, [isSearching, cursor]);

  return {
    state: {
      ...useMenuFacts(asFan.data?.user),
      liveStreamId: live?.artist?.currentLive?.id,
      loading: (loading && !shown) || isSearching,
      failed: (!!error && !shown) || searchFailed,
      artist: shown?.artist,
      artistId,
      gachas,
      gachaId,
      gachaTicketPurchasing: tickets.gachaTicketPurchasing,
      prepaidPointBalance: asFan.data?.prepaidPointBalance,
      isPurseInDoubt: isInDoubt,
      /** Unknown until the server has told it once; polls keep the last count. */
      ticket: asFan.data?.user ? (asFan.data.user.gachaTicket?.available ?? 0) : undefined,
      gachaTicket: shown?.gachaTicket,
      purchasablePrepaidPoints: asFan.data?.purchasablePrepaidPoints,
      pointChargeLoading: points.chargeLoading,
      isCardRegistered: !!asFan.data?.paymentSource?.last4,
    },
    actions: {
      // Nothing is caught here: the flow relies on the rejection to show the error and ask for the
      // purse again.
      onRollGacha: (count: number, id: string, rollType: GachaRollType) =>
        rollGacha({ variables: { rollGachaGachaId: id, rollGachaInputs: { count, gachaTicketId, rollType } } }),
      onPurchaseGachaTicket: tickets.onPurchaseGachaTicket,
      onPurchaseCharge: (pack: PointPack) =>
        platform === 'web' ? points.purchaseByWeb(pack) : points.purchaseByIosAndAndroid(pack),
      onRefetchUntilAnswered,
      // The refetch's rejection is swallowed so that the flag is cleared either way, which lets a
      // broken search go on. It is cleared last, so the search doesn't restart while the refetch
      // is still under way.
      async onLoadAgain() {
        await refetch().catch(() => undefined);
        setSearchFailed(false);
      },
    },
  };
}
