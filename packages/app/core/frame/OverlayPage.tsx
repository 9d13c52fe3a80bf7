import type { ReactNode } from 'react';
import { ScrollRestoreProvider } from '../pageState/ScrollRestoreProvider';
import { useBackCloses } from '../router/useBackCloses';
import { InsideSafeArea, SafeAreaContainer } from './SafeAreaContainer';

interface OverlayPageProps {
  /** What Back does as well; a dialog that leaves no way back has none. */
  onClose: (() => void) | undefined;
  children: ReactNode;
}

/**
 * The outermost box of a whole page that a dialog shows above the present one. How far it is scrolled says nothing of
 * the page below, although both have one address.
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
