/*
 * Shows the artist's name, the title and, if there is one, the description of a collection.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';

interface CollectionDetailHeaderTextProps {
  artist?: { displayName?: string | null } | null;
  title?: string | null;
  description?: string | null;
}

export function CollectionDetailHeaderText({ artist, title, description }: CollectionDetailHeaderTextProps) {
  // Without an artist's name a no-break space holds the first line open, so the title does not
  // move when the name appears.
  return (
    <Stack spacing={1} sx={{ px: 5, py: 4 }}>
      <Typography variant="subtitle2" sx={{ color: 'text.hint' }}>
        {artist?.displayName ?? '\u00a0'}
      </Typography>
      <Typography variant="h3" component="h1" sx={{ overflowWrap: 'anywhere' }}>
        {title}
      </Typography>
      {description && <Typography variant="body1">{description}</Typography>}
    </Stack>
  );
}
