/*
 * Builds the links of the tabs that belong to no artist and finds the selected one from the path,
 * or else from the `tab` query parameter. `TabBar` does the drawing.
 */
import { Icons } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import type { GlobalTab } from '../config/AppManifest';
import { useRouter } from '../router/useRouter';
import { type Tab, TabBar } from './TabBar';
import { globalTabPages } from './tabPages';

/** The tab bar of the pages that belong to no artist. The build decides which tabs it has. */
export function GlobalTabBar({ shown }: { shown: readonly GlobalTab[] }) {
  const { t } = useTranslator();
  const { router, routerPages, generatePath } = useRouter();

  const tabs: Record<GlobalTab, Omit<Tab, 'value' | 'href'>> = {
    home: { label: t('home'), icon: <Icons.Home color="inherit" /> },
    events: { label: t('event'), icon: <Icons.Event color="inherit" />, guarded: true },
    notifications: { label: t('notification'), icon: <Icons.Notice color="inherit" />, guarded: true },
    myProfile: { label: t('myProfile'), icon: <Icons.MyPage color="inherit" />, guarded: true },
    myCollections: { label: t('myCollections'), icon: <Icons.Collection color="inherit" />, guarded: true },
    artist: { label: t('artistSearch'), icon: <Icons.Search color="inherit" /> },
  };
  // The first tab in `shown` whose name occurs anywhere in the path wins, so the order of `shown`
  // matters if a path contains two names. For example, "/notifications" selects `notifications`.
  // Case counts: "mycollections" does not match `myCollections`.
  const selected = shown.find((tab) => router.pathname.includes(tab)) ?? router.query.tab;
  const links = shown.map((value) => ({ value, href: generatePath(routerPages[globalTabPages[value]]), ...tabs[value] }));
  return <TabBar tabs={links} selected={selected} />;
}
