import type { RouteKey } from '../router/routeTable';
import { useRouter } from '../router/useRouter';
import { BaseLayout, type BaseLayoutProps } from './BaseLayout';
import { PageMeta } from './PageMeta';
import { SafeAreaContainer } from './SafeAreaContainer';

interface PageFrameProps extends BaseLayoutProps {
  /** Its name is the title of the browser's tab. */
  page: RouteKey;
  /** More for that title, say the artist's name. */
  title?: readonly (string | null | undefined)[];
}

/**
 * The usual layout of a fan's screen: the safe area, the page's title, a header with a back button (unless `header` says
 * otherwise) and a column that scrolls. An artist's theme and a tab bar go around it.
 */
export function PageFrame({ page, title = [], header, children, ...layout }: PageFrameProps) {
  const { routerNames } = useRouter();
  return (
    <SafeAreaContainer>
      <BaseLayout isFullScreen header={header && { back: true, ...header }} {...layout}>
        <PageMeta title={[routerNames[page], ...title]} />
        {children}
      </BaseLayout>
    </SafeAreaContainer>
  );
}
