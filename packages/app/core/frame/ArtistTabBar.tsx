/*
 * Turns the build's list of artist tabs into links for the current artist and hands them to the
 * shared `TabBar`. The artist comes from the route or the build, and the path tells which tab is
 * selected. That in turn decides whether the query for the avatar and the unread mentions may go
 * to the network. The exit for a missing artist stands after the hooks, since React needs these to
 * run in the same order on each render.
 */
import Badge from '@mui/material/Badge';
import { Icons } from 'morvel-ui';
import { useQuery } from '~/data/client/useQuery';
import { useTranslator } from '~/locales/useTranslator';
import { useCurrentUser } from '../auth/useCurrentUser';
import type { ArtistTab } from '../config/AppManifest';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { useRouter } from '../router/useRouter';
import { ArtistFaceDocument } from './ArtistFace.generated';
import { CurrentArtistIcon } from './CurrentArtistIcon';
import { type Tab, TabBar } from './TabBar';
import { artistTabPages } from './tabPages';

const { applicationType } = EnvironmentConfig;

interface ArtistTabBarProps {
  /**
   * The links are made in this order.
   */
  shown: readonly ArtistTab[];
  isLive?: boolean;
}

/** The tab bar of an artist's pages. The build decides which tabs it has. */
export function ArtistTabBar({ shown, isLive = false }: ArtistTabBarProps) {
  const { t } = useTranslator();
  const { router, routerPages, generatePath } = useRouter();
  const { user } = useCurrentUser();
  // The route's artist comes before the build's own. If neither names one, the query is skipped
  // and no bar is drawn.
  const artistId = router.query.artistId ?? EnvironmentConfig.artistId ?? '';

  // "/artists/:artistId/posts" or, in builds of one artist, "/posts".
  const selected = router.pathname.split('/').filter(Boolean)[applicationType === 'standalone' ? 0 : 2];
  // The home's own query loads it. Other pages fetch it here, unless it is cached.
  const { data } = useQuery(ArtistFaceDocument, {
    variables: { artistId, isFan: !!user },
    skip: !artistId,
    fetchPolicy: selected === 'home' ? 'cache-only' : 'cache-first',
  });
  // With several artists an address may name none, and there is nowhere for the tabs to lead.
  if (!artistId) return null;

  // Undefined until there is data, and the home icon relies on that: undefined means still
  // loading, while a loaded artist without an avatar gives null.
  const artist = data?.artist;
  // Functions, so that only the tabs in `shown` translate their label and create their icon. The
  // record type demands an entry for each `ArtistTab`.
  const tabs: Record<ArtistTab, () => Omit<Tab, 'value' | 'href'>> = {
    home: () => ({
      name: isLive ? `${t('home')} LIVE` : t('home'),
      icon: (
        <CurrentArtistIcon
          avatar={artist && (artist.avatar?.smallUri ?? null)}
          isLive={isLive}
          isSelected={selected === 'home'}
        />
      ),
    }),
    collections: () => ({ label: t('collection'), icon: <Icons.Collection color="inherit" /> }),
    gachas: () => ({ label: t('gacha'), icon: <Icons.Gacha color="inherit" /> }),
    missions: () => ({ label: t('mission'), icon: <Icons.Mission color="inherit" /> }),
    trade: () => ({ label: t('trade'), icon: <Icons.Market color="inherit" /> }),
    notifications: () => ({ label: t('notification'), icon: <Icons.Notice color="inherit" />, guarded: true }),
    myProfile: () => ({ label: t('myProfile'), icon: <Icons.MyPage color="inherit" />, guarded: true }),
    posts: () => ({ label: t('post'), icon: <Icons.Post color="inherit" /> }),
    // While the artist is loading the count is 0, and MUI's badge hides a zero by default.
    threads: () => ({
      label: t('community'),
      icon: (
        <Badge
          badgeContent={artist?.totalUnreadMentionCount ?? 0}
          // Not higher than the bar, which would cut it.
          sx={{ '& .MuiBadge-badge': { top: 3, bgcolor: 'like.tap', color: 'white' } }}
        >
          <Icons.Thread color="inherit" />
        </Badge>
      ),
    }),
    store: () => ({ label: t('store'), icon: <Icons.Store color="inherit" /> }),
    ownedItems: () => ({ label: t('ownedItems'), icon: <Icons.OwnedItems color="inherit" />, guarded: true }),
  };

  // A tab's value leads to its page in `artistTabPages`, then to that page's route, which
  // `generatePath` fills with the artist's id.
  const links = shown.map((value) => ({
    value,
    href: generatePath(routerPages[artistTabPages[value]], { artistId }),
    ...tabs[value](),
  }));
  return <TabBar id="artist-bottom-navigation" tabs={links} selected={selected} />;
}
