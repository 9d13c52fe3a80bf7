import { AppThemeProvider } from 'morvel-ui';
import type { ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { setDateLocale } from '~/core/start/dateLocale';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { ArtistThemeStateProvider } from '~/core/theme/ArtistThemeStateProvider';
import { RemoteThemeProvider } from '~/core/theme/RemoteThemeProvider';
import { i18n, initI18n } from '~/locales/i18n';
import { useTranslator } from '~/locales/useTranslator';
import { Gallery } from './Gallery';
import { settings } from './settings';

void initI18n();
void i18n.changeLanguage(settings.lang);
setDateLocale(settings.lang);
document.documentElement.lang = settings.lang;

/** The colours come the same way as in the application, from the tenant's storage. */
function Colors({ children }: { children: ReactNode }) {
  if (settings.theme === 'dark' || settings.theme === 'light') return children;
  if (settings.theme === 'tenant') return <RemoteThemeProvider>{children}</RemoteThemeProvider>;
  return (
    <RemoteThemeProvider>
      <ArtistThemeStateProvider>
        <ArtistThemeProvider artistId="artist-1">{children}</ArtistThemeProvider>
      </ArtistThemeStateProvider>
    </RemoteThemeProvider>
  );
}

function GalleryPage() {
  const { t } = useTranslator('iconButton');
  return (
    <AppThemeProvider dark={settings.theme !== 'light'} nameIconButton={(member) => t(member as 'Close')}>
      <Colors>
        <Gallery />
      </Colors>
    </AppThemeProvider>
  );
}

const container = document.getElementById('root');
if (container) createRoot(container).render(<GalleryPage />);
