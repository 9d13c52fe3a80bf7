import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import { Button, Modal } from 'morvel-ui';
import { type ReactNode, useEffect, useRef } from 'react';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { OverlayPage } from '~/core/frame/OverlayPage';
import { useRouter } from '~/core/router/useRouter';
import { ConfettiBurst } from '../ConfettiBurst';

interface ClaimCompletionModalProps {
  open: boolean;
  title: string;
  goToTop: string;
  children: ReactNode;
}

/** A full-screen success message after a claim. Only its buttons leave it: there is nothing more to do behind it. */
export function ClaimCompletionModal({ open, title, ...celebration }: ClaimCompletionModalProps) {
  return (
    <Modal open={open} bare aria-label={title}>
      <OverlayPage>
        <BaseLayout isFullScreen header={{ title }}>
          <Celebration {...celebration} />
        </BaseLayout>
      </OverlayPage>
    </Modal>
  );
}

function Celebration({ goToTop, children }: Pick<ClaimCompletionModalProps, 'goToTop' | 'children'>) {
  const { routerPages } = useRouter();
  const confetti = useRef<{ start: () => void }>(null);
  useEffect(() => confetti.current?.start(), []);

  return (
    <Box sx={{ position: 'relative', minHeight: '100%' }}>
      <Box sx={{ position: 'absolute', inset: 0 }}>
        <ConfettiBurst ref={confetti} />
      </Box>
      <Stack spacing={6} sx={{ position: 'relative', alignItems: 'center', px: 5, py: 7 }}>
        {children}
        {/* Not to the welcome screen: it would send fans who signed up for this code back here. */}
        <Button variant="text" color="primary" href={routerPages.GlobalHome}>
          {goToTop}
        </Button>
      </Stack>
    </Box>
  );
}
