import type { ReactNode } from 'react';
import { ScrollRestoreProvider } from '../pageState/ScrollRestoreProvider';
import { useBackCloses } from '../router/useBackCloses';
import { InsideSafeArea, SafeAreaContainer } from './SafeAreaContainer';

interface OverlayPageProps {
  /** Called by Back too. Without it, Back leaves the page. */
  onClose: (() => void) | undefined;
  children: ReactNode;
}

/**
 * The outermost box of a whole page that a dialog shows above the present one. Both have one address, so each remembers its own
 * scroll position.
 */
export function OverlayPage({ onClose, children }: OverlayPageProps) {
  useBackCloses(onClose);
  return (
    <ScrollRestoreProvider>
      <InsideSafeArea value={false}>
        <SafeAreaContainer>{children}</SafeAreaContainer>
      </InsideSafeArea>
    </ScrollRestoreProvider>
  );
}
