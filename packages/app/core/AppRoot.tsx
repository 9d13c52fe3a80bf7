/*
 * Hands the data layer its access to the session, then wraps the pages in the app's shared
 * providers. The hand-over runs when the module is loaded, so it is done before `AppRoot` first
 * renders and a screen can ask for data. Inside the providers, `AccountScreens` gives the pages a
 * key that changes when an account ends, so that React mounts them anew while the providers around
 * them keep their state.
 */
import { AppThemeProvider, BackCloses } from 'morvel-ui';
import { Fragment, type ReactNode } from 'react';
import { handSessionAccess } from '~/data/client/sessionAccess';
import { useTranslator } from '~/locales/useTranslator';
import { AnalyticsProvider, useAnalyticsInstance } from './analytics/useAnalytics';
import { AuthProvider } from './auth/AuthProvider';
import { requestAccessToken } from './auth/getAccessToken';
import { useCurrentUser } from './auth/useCurrentUser';
import { EnvironmentConfig } from './config/EnvironmentConfig';
import { useAppListenersCleanup } from './device/useAppListenersCleanup';
import { MediaPlaybackProvider } from './media/MediaPlaybackProvider';
import { MessageProvider } from './messages/MessageProvider';
import { SafeAreaViewConfigProvider } from './pageState/SafeAreaViewConfigProvider';
import { ScrollRestoreProvider } from './pageState/ScrollRestoreProvider';
import { useBackCloses } from './router/useBackCloses';
import { loadFirebase } from './start/loadFirebase';
import { preferences } from './storage/preferences';
import { ArtistThemeStateProvider } from './theme/ArtistThemeStateProvider';
import { RemoteThemeProvider } from './theme/RemoteThemeProvider';

handSessionAccess({
  getAccessToken: requestAccessToken,
  // Firebase is asked for when a token is refused, not when this handler is handed over.
  onTokenRefused: async () => (await loadFirebase()).checkSession(),
  preferences,
});

/** The providers around every page. Each can use those outside it, so their order matters. */
export function AppRoot({ children }: { children: ReactNode }) {
  // Hooks called here run outside the providers below and can't read their contexts:
  // `useCurrentUser` would miss the user, which is why `AccountScreens` is a component of its own.
  useAppListenersCleanup();
  const analytics = useAnalyticsInstance();
  const { t: nameIconButton } = useTranslator('iconButton');
  return (
    <AuthProvider>
      <AppThemeProvider dark={EnvironmentConfig.theme.dark} nameIconButton={nameIconButton}>
        <BackCloses value={useBackCloses}>
          <RemoteThemeProvider>
            <ArtistThemeStateProvider>
              <MessageProvider>
                <AnalyticsProvider analytics={analytics}>
                  <MediaPlaybackProvider>
                    <ScrollRestoreProvider>
                      <SafeAreaViewConfigProvider>
                        <AccountScreens>{children}</AccountScreens>
                      </SafeAreaViewConfigProvider>
                    </ScrollRestoreProvider>
                  </MediaPlaybackProvider>
                </AnalyticsProvider>
              </MessageProvider>
            </ArtistThemeStateProvider>
          </RemoteThemeProvider>
        </BackCloses>
      </AppThemeProvider>
    </AuthProvider>
  );
}

/**
 * When an account ends, its screens and their state are dropped. A guest who signs in keeps the open screen and what was typed.
 */
function AccountScreens({ children }: { children: ReactNode }) {
  const { endedAccounts } = useCurrentUser();
  // When a first account signs out, the count goes from 0 to 1, and the new key drops the old
  // screens. When a guest signs in, no account has ended, so the count and the screens stay.
  return <Fragment key={endedAccounts}>{children}</Fragment>;
}
