/*
 * Wraps the pages in the providers that they share, and connects the data client to the session.
 * The connection is made once, when this module is imported, and so before anything below
 * `AppRoot` renders. Providers nest from the session on the outside to the state of a page on the
 * inside. `AccountScreens` is the innermost, so the remount after a sign-out drops the pages but
 * leaves the providers mounted.
 */
import { AppThemeProvider, CloseOnBack, LinkNavigation } from 'morvel-ui';
import { Fragment, type ReactNode } from 'react';
import { AnalyticsProvider, useAnalyticsInstance } from '~/core/analytics/useAnalytics';
import { AuthProvider } from '~/core/auth/AuthProvider';
import { requestAccessToken } from '~/core/auth/getAccessToken';
import { loadFirebase } from '~/core/auth/loadFirebase';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useAppListenersCleanup } from '~/core/device/useAppListenersCleanup';
import { MediaPlaybackProvider } from '~/core/media/MediaPlaybackProvider';
import { MessageProvider } from '~/core/messages/MessageProvider';
import { SafeAreaViewConfigProvider } from '~/core/pageState/SafeAreaViewConfigProvider';
import { ScrollRestoreProvider } from '~/core/pageState/ScrollRestoreProvider';
import { navigate } from '~/core/router/location';
import { useCloseOnBack } from '~/core/router/useCloseOnBack';
import { preferences } from '~/core/storage/preferences';
import { ArtistThemeStateProvider } from '~/core/theme/ArtistThemeStateProvider';
import { RemoteThemeProvider } from '~/core/theme/RemoteThemeProvider';
import { setSessionAccess } from '~/data/client/sessionAccess';
import { useTranslator } from '~/locales/useTranslator';

setSessionAccess({
  getAccessToken: requestAccessToken,
  // The identity SDK is requested only when a token is refused, so registering this function
  // doesn't load it by itself.
  onTokenRefused: async () => (await loadFirebase()).checkSession(),
  preferences,
});

/** The providers around every page. Each can use those outside it, so their order matters. */
export function AppRoot({ children }: { children: ReactNode }) {
  // The hooks here run outside the providers rendered below and can't read their contexts.
  useAppListenersCleanup();
  const analytics = useAnalyticsInstance();
  // `t` is a new function after a change of the language, so the theme provider gets a changed
  // prop and the names of icon buttons can follow.
  const { t: nameIconButton } = useTranslator('iconButton');
  return (
    <AuthProvider>
      <AppThemeProvider dark={EnvironmentConfig.theme.dark} nameIconButton={nameIconButton}>
        <CloseOnBack value={useCloseOnBack}>
          <LinkNavigation value={navigate}>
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
          </LinkNavigation>
        </CloseOnBack>
      </AppThemeProvider>
    </AuthProvider>
  );
}

/** Remounts all screens after a sign-out, to drop their state. A guest who signs in keeps the open screen and what was typed. */
function AccountScreens({ children }: { children: ReactNode }) {
  // Read here and not in `AppRoot`, because a component can't read a context from a provider that
  // it renders itself.
  const { endedAccounts } = useCurrentUser();
  // When the count goes from 0 to 1, React sees another key, unmounts everything under the old one
  // and mounts the children afresh. While the count stays the same, their state is kept.
  return <Fragment key={endedAccounts}>{children}</Fragment>;
}
