import type { ReactNode } from 'react';
import { Icons, Layout } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import type { GlobalTab } from '../config/AppManifest';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { barFooter, useSafeAreaViewConfig } from '../pageState/SafeAreaViewConfigProvider';
import { useRouter } from '../router/useRouter';
import { type Tab, TabBar } from './TabBar';

const { globalTabs } = EnvironmentConfig;

/** Draws a tab screen that belongs to no artist above the bar that leads to the others. */
export function GlobalBottomNavigation({ children }: { children?: ReactNode }) {
  useSafeAreaViewConfig({ headerProps: {}, ...barFooter });
  return <Layout.ContainerWithFixedBottomItem BottomItem={<GlobalTabs />}>{children}</Layout.ContainerWithFixedBottomItem>;
}

function GlobalTabs() {
  const { t } = useTranslator();
  const { router, routerPages, generatePath } = useRouter();

  const tabs: Record<GlobalTab, Omit<Tab, 'value'>> = {
    home: { label: t('home'), icon: <Icons.Home color="inherit" />, href: routerPages.GlobalHome },
    events: { label: t('event'), icon: <Icons.Event color="inherit" />, href: generatePath(routerPages.GlobalEvents), guarded: true },
    notifications: { label: t('notification'), icon: <Icons.Notice color="inherit" />, href: routerPages.Notifications, guarded: true },
    myProfile: { label: t('myProfile'), icon: <Icons.MyPage color="inherit" />, href: routerPages.MyProfile, guarded: true },
    myCollections: { label: t('myCollections'), icon: <Icons.Collection color="inherit" />, href: routerPages.GlobalCollections, guarded: true },
    artist: { label: t('artistSearch'), icon: <Icons.Search color="inherit" />, href: routerPages.GlobalArtist },
  };
  const selected = globalTabs.find((tab) => router.pathname.includes(tab)) ?? router.query.tab;
  return <TabBar tabs={globalTabs.map((value) => ({ value, ...tabs[value] }))} selected={selected} />;
}
