import Box from '@mui/material/Box';
import { IconButton, landscapePhone } from 'morvel-ui';
import type { ReactNode } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { safeAreaStyles } from '../theme/safeAreaStyles';
import { LoadingImage } from '../widgets/LoadingImage';
import { MediaUnavailable } from './MediaUnavailable';

interface VideoStageProps {
  children: ReactNode;
  /** The video has no picture yet. */
  loading: boolean;
  /** It can't be played, unless the fan tries again. */
  failed: boolean;
  onClose: () => void;
}

/** The black background of a full-screen video, with its close button, loading indicator and error message. */
export function VideoStage({ children, loading, failed, onClose }: VideoStageProps) {
  const { t } = useTranslator('iconButton');
  return (
    <Box role="dialog" aria-modal aria-label={t('Video')} sx={stage}>
      {children}
      {(loading || failed) && (
        <Box sx={{ position: 'absolute', inset: 0, display: 'grid', placeItems: 'center', pointerEvents: 'none' }}>
          {failed ? <MediaUnavailable /> : <LoadingImage />}
        </Box>
      )}
      <IconButton.Close
        onClick={onClose}
        bgcolor="grey.50"
        sx={{ position: 'absolute', top: `calc(8px + ${safeAreaStyles.safeAreaTop})`, right: 8, zIndex: 10 }}
      />
    </Box>
  );
}

const stage = {
  position: 'fixed',
  inset: 0,
  zIndex: 10,
  bgcolor: 'black',
  color: 'white',
  outline: 'none',
  // On a phone in landscape the page is rotated. The video is rotated back: a wide one is why the phone was turned.
  [`@media ${landscapePhone}`]: {
    '--sat': 'env(safe-area-inset-top, 0px)',
    '--sab': 'env(safe-area-inset-bottom, 0px)',
    inset: '0 auto auto 100%',
    width: '100vw',
    height: '100svh',
    // Keeps the controls clear of the notch.
    borderLeft: 'env(safe-area-inset-left, 0px) solid black',
    borderRight: 'env(safe-area-inset-right, 0px) solid black',
    rotate: '90deg',
    transformOrigin: 'left top',
    // Disabled on a rotated page; here it follows the finger.
    '.MuiSlider-root': { pointerEvents: 'auto' },
  },
} as const;
