import type { SxProps, Theme } from '@mui/material/styles';
import { IconButton, Modal } from 'morvel-ui';
import type { ReactNode } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { OverlayPage } from '~/core/frame/OverlayPage';
import { PageLayout } from '~/core/frame/PageLayout';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';

interface ConsoleDialogProps {
  open: boolean;
  onClose: () => void;
  title: string;
  /** Shows an arrow in place of the cross. */
  back?: boolean;
  /** At the end of its header. */
  right?: ReactNode;
  /** The content brings its own scrolling. */
  disabledScroll?: boolean;
  children: ReactNode;
  sx?: SxProps<Theme>;
}

/** A dialog that covers the whole page. It has no route of its own. */
export function ConsoleDialog({ open, onClose, title, back, right, disabledScroll, children, sx }: ConsoleDialogProps) {
  const { user } = useCurrentUser();
  const LeaveButton = back ? IconButton.Back : IconButton.Close;
  return (
    <Modal bare open={open} onClose={onClose} aria-label={title} sx={sx}>
      <ArtistThemeProvider artistId={user?.uid}>
        <OverlayPage>
          <PageLayout
            disabledScroll={disabledScroll}
            header={{ left: <LeaveButton edge="start" color="white" onClick={onClose} />, title, right }}
          >
            {children}
          </PageLayout>
        </OverlayPage>
      </ArtistThemeProvider>
    </Modal>
  );
}
