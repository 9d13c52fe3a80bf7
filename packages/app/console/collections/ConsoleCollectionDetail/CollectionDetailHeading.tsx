/*
 * Shows the artist, title, publishing status and description of a collection, as plain output of
 * the object passed in.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { CollectionPublishStatus } from '../shared/CollectionPublishStatus';
import type { ConsoleCollection } from './useConsoleCollectionDetail';

/**
 * The no-break space keeps the artist's line at its height while there is no name, so the title
 * doesn't jump.
 */
export const CollectionDetailHeading = ({ collection }: { collection: ConsoleCollection }) => (
  <Stack spacing={2} sx={{ px: 5, py: 4 }}>
    <Typography variant="subtitle2" component="p" sx={{ color: 'text.hint' }}>
      {collection.artist?.displayName ?? '\u00a0'}
    </Typography>
    <Typography variant="h3" component="h2" sx={{ overflowWrap: 'anywhere' }}>
      {collection.title}
    </Typography>
    <CollectionPublishStatus {...collection} />
    <Typography variant="body2" sx={{ whiteSpace: 'pre-line', overflowWrap: 'anywhere' }}>
      {collection.description}
    </Typography>
  </Stack>
);
