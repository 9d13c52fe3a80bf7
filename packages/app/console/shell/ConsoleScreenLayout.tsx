import type { ComponentProps, ReactElement } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { PageLayout } from '~/core/frame/PageLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { TabScreen } from '~/core/frame/TabScreen';
import type { RouteKey } from '~/core/router/routeTable';
import { useRouter } from '~/core/router/useRouter';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import type { ArtistPaymentType } from '~/data/types/schema.generated';
import { ConsoleHeaderLeft } from './ConsoleHeaderLeft';
import { ConsoleHeaderRight } from './ConsoleHeaderRight';

interface ConsoleScreenLayoutProps extends ComponentProps<typeof PageLayout> {
  /** Its name is the title of the browser's tab. */
  page: RouteKey;
  /** A composer, which stays in view below the page. */
  bar?: ReactElement;
}

/** The frame of every screen of the console: the artist's own theme, a title, and a header with a way back. */
export function ConsoleScreenLayout({ page, header, bar, ...layout }: ConsoleScreenLayoutProps) {
  const { user } = useCurrentUser();
  const { routerNames } = useRouter();
  const content = <PageLayout {...layout} header={{ back: true, ...header }} />;
  return (
    <ArtistThemeProvider artistId={user?.uid}>
      <PageMeta title={routerNames[page]} />
      {bar ? (
        <TabScreen barFirst bar={bar}>
          {content}
        </TabScreen>
      ) : (
        <SafeAreaContainer>{content}</SafeAreaContainer>
      )}
    </ArtistThemeProvider>
  );
}

interface ConsoleRootLayoutProps extends Omit<ConsoleScreenLayoutProps, 'header'> {
  /** How the artist is paid; undefined while the screen loads. */
  paymentType?: ArtistPaymentType | null;
}

/** The frame of the screens that the side menu leads to: its header has the menu in place of a way back. */
export function ConsoleRootLayout({ paymentType, ...layout }: ConsoleRootLayoutProps) {
  const { user } = useCurrentUser();
  const header = {
    back: false,
    left: <ConsoleHeaderLeft currentUser={user} paymentType={paymentType} />,
    right: <ConsoleHeaderRight artistId={user?.uid ?? ''} />,
  };
  return <ConsoleScreenLayout {...layout} header={header} />;
}
