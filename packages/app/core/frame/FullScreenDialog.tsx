import type { ReactNode } from 'react';
import { IconButton, Modal } from 'morvel-ui';
import { ScrollRestoreProvider } from '../pageState/ScrollRestoreProvider';
import { BaseLayout } from './BaseLayout';
import { InsideSafeArea, SafeAreaContainer } from './SafeAreaContainer';

interface FullScreenDialogProps {
  open: boolean;
  onClose: () => void;
  title: string;
  children?: ReactNode;
}

/** Covers the page with another one that belongs to it. It is closed, never left: it has no address. */
export function FullScreenDialog({ open, onClose, title, children }: FullScreenDialogProps) {
  return (
    <Modal bare open={open} onClose={onClose} aria-label={title}>
      {/* The place at which the page below stands is remembered by its address; this one scrolls by itself. */}
      <ScrollRestoreProvider>
        <InsideSafeArea value={false}>
          <SafeAreaContainer>
            <BaseLayout isFullScreen header={{ left: <IconButton.Close edge="start" onClick={onClose} />, title }}>
              {children}
            </BaseLayout>
          </SafeAreaContainer>
        </InsideSafeArea>
      </ScrollRestoreProvider>
    </Modal>
  );
}
