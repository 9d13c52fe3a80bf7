import type { ReactNode } from 'react';
import { ScrollRestoreProvider } from '../pageState/ScrollRestoreProvider';
import { InsideSafeArea, SafeAreaContainer } from './SafeAreaContainer';

/**
 * The outermost box of a whole page that a dialog shows above the present one. Both have one address, so each remembers its own
 * scroll position.
 */
export const OverlayPage = ({ children }: { children: ReactNode }) => (
  <ScrollRestoreProvider>
    <InsideSafeArea value={false}>
      <SafeAreaContainer>{children}</SafeAreaContainer>
    </InsideSafeArea>
  </ScrollRestoreProvider>
);
