/*
 * Draws a round avatar, or a still grey circle while it is unknown, and marks a live artist with a
 * coloured border and a chip.
 */
import Avatar from '@mui/material/Avatar';
import Box from '@mui/material/Box';
import Skeleton from '@mui/material/Skeleton';

interface CurrentArtistIconProps {
  /** Null: the artist has none. Undefined: it is still loading. */
  avatar: string | null | undefined;
  isLive: boolean;
  isSelected: boolean;
}

/** The artist's avatar, as the icon of the home tab. */
export function CurrentArtistIcon({ avatar, isLive, isSelected }: CurrentArtistIconProps) {
  // Shared by the frame, the avatar and the skeleton, so nothing moves when the avatar arrives.
  const size = { width: 40, height: 40 };
  return (
    <Box sx={{ position: 'relative', ...size, opacity: isSelected ? 1 : 0.4 }}>
      {avatar !== undefined ? (
        <Avatar
          src={avatar ?? undefined}
          alt=""
          sx={{ ...size, boxSizing: 'border-box', ...(isLive && { border: 1, borderColor: 'like.tap' }) }}
        />
      ) : (
        <Skeleton variant="circular" animation={false} {...size} />
      )}
      {isLive && <Box sx={liveChip}>LIVE</Box>}
    </Box>
  );
}

/**
 * Hangs 4 px below the avatar. The shift by half its own width centres it, however wide the text
 * is.
 */
const liveChip = {
  position: 'absolute',
  bottom: -4,
  left: '50%',
  transform: 'translateX(-50%)',
  px: 1,
  borderRadius: '4px',
  bgcolor: 'like.tap',
  color: 'white',
  fontSize: 9,
  fontWeight: 'bold',
  lineHeight: '14px',
} as const;
