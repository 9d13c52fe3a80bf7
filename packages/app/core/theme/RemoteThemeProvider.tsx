import GlobalStyles from '@mui/material/GlobalStyles';
import { type Theme, useTheme } from '@mui/material/styles';
import { ThemeProvider } from 'morvel-ui';
import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { captureError } from '../reports/captureError';
import { restyle } from './restyle';
import { getStoredThemeDocument, loadThemeDocument, tenantThemePath } from './themeDocuments';

const noTheme = {};

const RemoteTheme = createContext<Theme | typeof noTheme>(noTheme);

/** The tenant's theme; outside of every `RemoteThemeProvider` an empty object, which changes nothing. */
export const useRemoteTheme = () => useContext(RemoteTheme);

type Props = { children: ReactNode };

/** Loads the tenant's theme. Until then, or if that fails, the last visit's applies, or else the application's default theme. */
function TenantTheme({ children }: Props) {
  const appTheme = useTheme();
  const [theme, setTheme] = useState(() => restyle(appTheme, getStoredThemeDocument(tenantThemePath)));

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    let mounted = true;

    function load(retryDelay: number) {
      loadThemeDocument(tenantThemePath)
        .then((document) => mounted && setTheme(restyle(appTheme, document)))
        .catch((error) => {
          captureError(error, 'remoteTheme');
          // Retries, since nothing else requests it again.
          if (mounted) timer = setTimeout(load, retryDelay, retryDelay * 2);
        });
    }

    load(20_000);
    return () => {
      mounted = false;
      clearTimeout(timer);
    };
  }, [appTheme]);

  return (
    <RemoteTheme value={theme}>
      {/* Visible until the first screen has loaded. */}
      <GlobalStyles styles={{ body: { backgroundColor: theme.palette.background.default } }} />
      <ThemeProvider theme={theme}>{children}</ThemeProvider>
    </RemoteTheme>
  );
}

/** Renders its children in the tenant's theme, even inside an artist's theme, as for the side menus. */
export function RemoteThemeProvider({ children }: Props) {
  const remoteTheme = useRemoteTheme();
  if (remoteTheme === noTheme) return <TenantTheme>{children}</TenantTheme>;
  return <ThemeProvider theme={remoteTheme}>{children}</ThemeProvider>;
}
