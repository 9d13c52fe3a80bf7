import type { ReactNode } from 'react';
import { ScrollRestoreProvider } from '../pageState/ScrollRestoreProvider';
import { InsideSafeArea, SafeAreaContainer } from './SafeAreaContainer';

/**
 * The outermost element of a whole page in a dialog. It has the URL of the page below, so each remembers its own scroll position.
 */
export const OverlayPage = ({ children }: { children: ReactNode }) => (
  <ScrollRestoreProvider>
    <InsideSafeArea value={false}>
      <SafeAreaContainer>{children}</SafeAreaContainer>
    </InsideSafeArea>
  </ScrollRestoreProvider>
);
