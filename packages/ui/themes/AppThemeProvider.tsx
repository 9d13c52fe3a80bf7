/*
 * Puts its children under the light or dark theme, together with MUI's baseline and global styles
 * that depend on the browser's user agent.
 */
import CssBaseline from '@mui/material/CssBaseline';
import GlobalStyles from '@mui/material/GlobalStyles';
import type { ReactNode } from 'react';
import { IconButtonNames, type NameIconButton } from '../inputs/icon-buttons/IconButtonNames';
import { getAppTheme } from './createAppTheme';
import { globalStyles } from './globalStyles';
import { ThemeProvider } from './ThemeProvider';

export interface AppThemeProviderProps {
  dark?: boolean;
  /** Returns the accessible name of an icon button ("Close") in the user's language. */
  nameIconButton?: NameIconButton;
  children: ReactNode;
}

export function AppThemeProvider({ dark, nameIconButton, children }: AppThemeProviderProps) {
  const themed = (
    <ThemeProvider theme={getAppTheme(dark)}>
      <CssBaseline />
      <GlobalStyles styles={globalStyles(navigator.userAgent, dark)} />
      {children}
    </ThemeProvider>
  );
  // Without a function, no provider is rendered, so names from one further out stay in force. A
  // provider with undefined would hide them, and buttons call the name function without checking
  // it.
  return nameIconButton ? <IconButtonNames value={nameIconButton}>{themed}</IconButtonNames> : themed;
}
