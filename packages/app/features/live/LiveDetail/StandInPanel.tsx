import Avatar from '@mui/material/Avatar';
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { IconButton } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';

interface StandInPanelProps {
  artist: { displayName?: string | null; avatar?: { uri?: string | null } | null } | null;
  isEnded: boolean;
  isOwn: boolean;
  onClose: () => void;
}

/** Shown in place of the video: while the camera is off, after the stream has ended, and to the artist. */
export function StandInPanel({ artist, isEnded, isOwn, onClose }: StandInPanelProps) {
  const { t } = useTranslator('liveDetail');
  return (
    <Box sx={{ ...panel, ...(!isEnded && { pt: freeRoom.top, pb: freeRoom.bottom }) }}>
      {isEnded && <IconButton.Close color="white" onClick={onClose} sx={{ position: 'absolute', top: 8, right: 8 }} />}
      <Avatar src={artist?.avatar?.uri ?? undefined} alt="" sx={face} />
      <Typography variant="h4" component="p" color="inherit">
        {artist?.displayName}
      </Typography>
      {isEnded && (
        <Typography role="alert" color="inherit">
          {t('liveStreamEnded')}
        </Typography>
      )}
      {isOwn && !isEnded && (
        <Typography color="inherit" sx={{ whiteSpace: 'pre-line' }}>
          {t('ownLiveStream')}
        </Typography>
      )}
    </Box>
  );
}

/** Between the buttons at the top and the longest list of comments. */
export const freeRoom = { top: '72px', bottom: '460px' } as const;

/** On low screens the avatar shrinks, not the name. */
const face = { flexShrink: 1, width: 'auto', minHeight: 0, height: 158, aspectRatio: '1' } as const;

const panel = {
  position: 'absolute',
  inset: 0,
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  justifyContent: 'center',
  gap: 4,
  px: 6,
  bgcolor: 'black',
  textAlign: 'center',
  overflowWrap: 'anywhere',
} as const;
