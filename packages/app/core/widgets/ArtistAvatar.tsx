import Avatar from '@mui/material/Avatar';
import Box from '@mui/material/Box';

interface ArtistAvatarProps {
  uri: string | null | undefined;
  size: number;
}

/** An artist's round image, loaded lazily. In a narrow column it shrinks to the column's width. */
export const ArtistAvatar = ({ uri, size }: ArtistAvatarProps) => (
  <Avatar sx={{ width: '100%', maxWidth: size, height: 'auto', aspectRatio: '1' }}>
    {uri ? <Box component="img" src={uri} alt="" loading="lazy" decoding="async" sx={picture} /> : null}
  </Avatar>
);

const picture = { width: '100%', height: '100%', objectFit: 'cover' } as const;
