import { AppThemeProvider } from 'morvel-ui';
import type { ReactNode } from 'react';
import { LoginModalProvider } from '~/core/loginPrompt/LoginModalProvider';
import { AppRoot } from '~/root/AppRoot';
import { settings } from './settings';

/** For what needs the application around it: session, messages, links and the platform's answers. */
export function InApp({ children }: { children: ReactNode }) {
  const chosen = settings.theme === 'dark' || settings.theme === 'light';
  return (
    <AppRoot>
      <LoginModalProvider>
        {chosen ? <AppThemeProvider dark={settings.theme === 'dark'}>{children}</AppThemeProvider> : children}
      </LoginModalProvider>
    </AppRoot>
  );
}
