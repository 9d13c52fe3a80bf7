import { Fragment, type ReactNode } from 'react';
import { AppThemeProvider } from 'morvel-ui';
import { handSessionAccess } from '~/data/client/sessionAccess';
import { useTranslator } from '~/locales/useTranslator';
import { AnalyticsProvider, useAnalyticsInstance } from './analytics/useAnalytics';
import { AuthProvider } from './auth/AuthProvider';
import { requestAccessToken } from './auth/getAccessToken';
import { checkSession } from './auth/session';
import { useCurrentUser } from './auth/useCurrentUser';
import { EnvironmentConfig } from './config/EnvironmentConfig';
import { useAppListenersCleanup } from './device/useAppListenersCleanup';
import { MediaPlaybackProvider } from './media/MediaPlaybackProvider';
import { MessageProvider } from './messages/MessageProvider';
import { SafeAreaViewConfigProvider } from './pageState/SafeAreaViewConfigProvider';
import { ScrollRestoreProvider } from './pageState/ScrollRestoreProvider';
import { preferences } from './storage/preferences';
import { ArtistThemeStateProvider } from './theme/ArtistThemeStateProvider';
import { RemoteThemeProvider } from './theme/RemoteThemeProvider';

handSessionAccess({ getAccessToken: requestAccessToken, onTokenRefused: checkSession, preferences });

/** What every page renders inside; the order decides who may use whom. */
export function AppRoot({ children }: { children: ReactNode }) {
  useAppListenersCleanup();
  const analytics = useAnalyticsInstance();
  const { t: nameIconButton } = useTranslator('iconButton');
  return (
    <AuthProvider>
      <AppThemeProvider dark={EnvironmentConfig.theme.dark} nameIconButton={nameIconButton}>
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
      </AppThemeProvider>
    </AuthProvider>
  );
}

/** With an account all its screens go, and what they remember. A guest who signs in keeps the screen, and what was typed. */
function AccountScreens({ children }: { children: ReactNode }) {
  const { endedAccounts } = useCurrentUser();
  return <Fragment key={endedAccounts}>{children}</Fragment>;
}
