import { type Theme, useTheme } from '@mui/material/styles';
import { ThemeProvider } from 'morvel-ui';
import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { captureError } from '../reports/captureError';
import { restyle } from './restyle';
import { loadThemeDocument } from './themeDocuments';

const noTheme = {};

const RemoteTheme = createContext<Theme | typeof noTheme>(noTheme);

/** The tenant's theme; an empty record, which changes nothing, outside every `RemoteThemeProvider`. */
export const useRemoteTheme = () => useContext(RemoteTheme);

type Props = { children: ReactNode };

/** The application's own theme until the tenant's document is there, and for good when it can't be had. */
function TenantTheme({ children }: Props) {
  const appTheme = useTheme();
  const [theme, setTheme] = useState(appTheme);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    let mounted = true;

    function load(pause: number) {
      loadThemeDocument('theme.json')
        .then((document) => mounted && setTheme(restyle(appTheme, document)))
        .catch((error) => {
          captureError(error, 'remoteTheme');
          // Nothing else asks for it in this run.
          if (mounted) timer = setTimeout(load, pause, pause * 2);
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
      <ThemeProvider theme={theme}>{children}</ThemeProvider>
    </RemoteTheme>
  );
}

/** Draws its children in the tenant's colours, also where it stands inside an artist's theme, as the side menus do. */
export function RemoteThemeProvider({ children }: Props) {
  const remoteTheme = useRemoteTheme();
  if (remoteTheme === noTheme) return <TenantTheme>{children}</TenantTheme>;
  return <ThemeProvider theme={remoteTheme}>{children}</ThemeProvider>;
}
