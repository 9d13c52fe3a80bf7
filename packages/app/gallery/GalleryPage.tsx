/*
 * Puts the gallery into the theme that `settings.theme` asks for. `AppThemeProvider` is outermost
 * and sets dark or light; `Colors` lays the tenant's or the artist's theme inside it.
 */
import { AppThemeProvider } from 'morvel-ui';
import type { ReactNode } from 'react';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { ArtistThemeStateProvider } from '~/core/theme/ArtistThemeStateProvider';
import { RemoteThemeProvider } from '~/core/theme/RemoteThemeProvider';
import { useTranslator } from '~/locales/useTranslator';
import { Gallery } from './Gallery';
import { settings } from './settings';

/** The colours come the same way as in the application, from the tenant's storage. */
function Colors({ children }: { children: ReactNode }) {
  if (settings.theme === 'dark' || settings.theme === 'light') return children;
  if (settings.theme === 'tenant') return <RemoteThemeProvider>{children}</RemoteThemeProvider>;
  // Reached by any other theme value: the artist's theme lies inside the tenant's.
  return (
    <RemoteThemeProvider>
      <ArtistThemeStateProvider>
        <ArtistThemeProvider artistId="artist-1">{children}</ArtistThemeProvider>
      </ArtistThemeStateProvider>
    </RemoteThemeProvider>
  );
}

/**
 * The cast to `'Close'` only satisfies the type of the translation key; at run time `t` gets
 * whichever member is asked for.
 */
export function GalleryPage() {
  const { t } = useTranslator('iconButton');
  return (
    <AppThemeProvider dark={settings.theme !== 'light'} nameIconButton={(member) => t(member as 'Close')}>
      <Colors>
        <Gallery />
      </Colors>
    </AppThemeProvider>
  );
}
