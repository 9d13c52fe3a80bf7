/*
 * Stacks the parts of the stage: a box that liveDevices plays the camera track into by its element
 * id, the avatar, and the children. The box is rendered even while the camera is off, so that it
 * is there when a track starts playing.
 */
import Avatar from '@mui/material/Avatar';
import Box from '@mui/material/Box';
import type { ReactNode } from 'react';
import { ScreenReaderHeading } from '~/core/frame/ScreenReaderHeading';
import { liveVideoContainerId } from '~/features/live/shared/channel/liveChannelClient';
import { stage } from '~/features/live/shared/widgets/StageOverlay';
import { useTranslator } from '~/locales/useTranslator';
import { useWakeLock } from './useWakeLock';

interface LiveStageProps {
  /** Shown while the camera is off. */
  avatar?: string | null;
  playingVideo: boolean;
  children: ReactNode;
}

/** The artist's own video in full screen, with the controls over it. */
export function LiveStage({ avatar, playingVideo, children }: LiveStageProps) {
  const { t } = useTranslator('artistSideMenu');
  useWakeLock();
  return (
    <Box sx={stage}>
      <ScreenReaderHeading>{t('liveStream')}</ScreenReaderHeading>
      <Box id={liveVideoContainerId} sx={{ position: 'absolute', inset: 0 }} />
      {!playingVideo && <Avatar src={avatar ?? undefined} alt="" sx={face} />}
      {children}
    </Box>
  );
}

/**
 * The offsets place the top left corner, and the transform moves the face back by half its size,
 * 79 pixels each way. Its centre thus lies at half the width and 40% of the height.
 */
const face = {
  position: 'absolute',
  top: '40%',
  left: '50%',
  width: 158,
  height: 158,
  transform: 'translate(-50%, -50%)',
} as const;
