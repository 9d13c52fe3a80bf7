import Badge from '@mui/material/Badge';
import { Icons } from 'morvel-ui';
import { useQuery } from '~/data/client/useQuery';
import { useTranslator } from '~/locales/useTranslator';
import type { ArtistTab } from '../config/AppManifest';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { useRouter } from '../router/useRouter';
import { ArtistFaceDocument } from './ArtistFace.generated';
import { CurrentArtistIcon } from './CurrentArtistIcon';
import { useCurrentArtist } from './currentArtistVar';
import { type Tab, TabBar } from './TabBar';

const { applicationType } = EnvironmentConfig;

interface ArtistTabBarProps {
  shown: readonly ArtistTab[];
  isLive?: boolean;
}

/** The artist's pages, as many as the build shows. */
export function ArtistTabBar({ shown, isLive = false }: ArtistTabBarProps) {
  const { t } = useTranslator();
  const { router, routerPages, generatePath } = useRouter();
  const current = useCurrentArtist();
  const artistId = router.query.artistId ?? EnvironmentConfig.artistId ?? '';
  // A link may lead from one artist's pages to another's without passing the home.
  const artist = !artistId || current?.id === artistId ? current : null;

  // "/artists/:artistId/posts" or, in builds of one artist, "/posts".
  const selected = router.pathname.split('/').filter(Boolean)[applicationType === 'standalone' ? 0 : 2];
  // The artist's picture for the home tab. Home and community load it anyway; on the other pages the bar has to ask for it.
  const face = useQuery(ArtistFaceDocument, {
    variables: { artistId },
    skip: !!artist || !artistId,
    fetchPolicy: selected === 'home' ? 'cache-only' : 'cache-first',
  });
  // With several artists an address may name none, and there is nowhere for the tabs to lead.
  if (!artistId) return null;

  const known = artist ?? face.data?.artist;
  const params = { artistId };
  const ofArtist = (key: keyof typeof routerPages) => generatePath(routerPages[key], params);

  const tabs: Record<ArtistTab, () => Omit<Tab, 'value'>> = {
    home: () => ({
      name: isLive ? `${t('home')} LIVE` : t('home'),
      icon: (
        <CurrentArtistIcon avatar={known && (known.avatar?.smallUri ?? null)} isLive={isLive} isSelected={selected === 'home'} />
      ),
      href: ofArtist('ArtistTop'),
    }),
    collections: () => ({
      label: t('collection'),
      icon: <Icons.Collection color="inherit" />,
      href: ofArtist('ArtistCollections'),
    }),
    gachas: () => ({ label: t('gacha'), icon: <Icons.Gacha color="inherit" />, href: ofArtist('ArtistGachaDetailLatest') }),
    missions: () => ({ label: t('mission'), icon: <Icons.Mission color="inherit" />, href: ofArtist('ArtistMissions') }),
    trade: () => ({ label: t('trade'), icon: <Icons.Market color="inherit" />, href: ofArtist('ArtistTrade') }),
    notifications: () => ({
      label: t('notification'),
      icon: <Icons.Notice color="inherit" />,
      href: routerPages.Notifications,
      guarded: true,
    }),
    myProfile: () => ({
      label: t('myProfile'),
      icon: <Icons.MyPage color="inherit" />,
      href: routerPages.MyProfile,
      guarded: true,
    }),
    posts: () => ({ label: t('post'), icon: <Icons.Post color="inherit" />, href: ofArtist('ArtistPosts') }),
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
      href: ofArtist('ArtistThreads'),
    }),
    store: () => ({ label: t('store'), icon: <Icons.Store color="inherit" />, href: ofArtist('ArtistStore') }),
    ownedItems: () => ({
      label: t('ownedItems'),
      icon: <Icons.OwnedItems color="inherit" />,
      href: routerPages.MyOwnedItems,
      guarded: true,
    }),
  };

  return <TabBar id="artist-bottom-navigation" tabs={shown.map((value) => ({ value, ...tabs[value]() }))} selected={selected} />;
}
