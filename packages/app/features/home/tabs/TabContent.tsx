import type { LazyScreen } from '~/core/frame/createLazyScreen';
import { NotFoundContainer } from '~/core/frame/NotFoundContainer';
import { useRouter } from '~/core/router/useRouter';

interface TabContentProps {
  components: Partial<Record<string, LazyScreen>>;
}

/** Renders the screen that the route's `tab` parameter names. */
export function TabContent({ components }: TabContentProps) {
  const { tab, artistId } = useRouter().router.query;
  if (!tab) return null;
  const screen = components[tab];
  // Another artist's tab is another page.
  return screen ? <screen.Screen key={`${tab} ${artistId}`} /> : <NotFoundContainer />;
}
