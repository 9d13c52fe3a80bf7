import { Icons } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import type { GlobalTab } from '../config/AppManifest';
import { useRouter } from '../router/useRouter';
import { type Tab, TabBar } from './TabBar';

/** The pages that belong to no artist, as many as the build shows. */
export function GlobalTabBar({ shown }: { shown: readonly GlobalTab[] }) {
  const { t } = useTranslator();
  const { router, routerPages, generatePath } = useRouter();

  const tabs: Record<GlobalTab, Omit<Tab, 'value'>> = {
    home: { label: t('home'), icon: <Icons.Home color="inherit" />, href: routerPages.GlobalHome },
    events: {
      label: t('event'),
      icon: <Icons.Event color="inherit" />,
      href: generatePath(routerPages.GlobalEvents),
      guarded: true,
    },
    notifications: {
      label: t('notification'),
      icon: <Icons.Notice color="inherit" />,
      href: routerPages.Notifications,
      guarded: true,
    },
    myProfile: { label: t('myProfile'), icon: <Icons.MyPage color="inherit" />, href: routerPages.MyProfile, guarded: true },
    myCollections: {
      label: t('myCollections'),
      icon: <Icons.Collection color="inherit" />,
      href: routerPages.GlobalCollections,
      guarded: true,
    },
    artist: { label: t('artistSearch'), icon: <Icons.Search color="inherit" />, href: routerPages.GlobalArtist },
  };
  const selected = shown.find((tab) => router.pathname.includes(tab)) ?? router.query.tab;
  return <TabBar tabs={shown.map((value) => ({ value, ...tabs[value] }))} selected={selected} />;
}
