import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { SkeletonText } from 'morvel-ui';
import { Linkify } from '~/core/widgets/Linkify';

/** A text that can be copied, also where the application otherwise lets no text be selected. */
export function NotificationBody({ loading, body }: { loading: boolean; body?: string | null }) {
  return (
    <Box sx={{ px: 6, py: 5, userSelect: 'text', WebkitUserSelect: 'text' }}>
      {loading ? (
        <SkeletonText numberOfLine={5} lastWidth="75%" variant="body1" />
      ) : (
        <Typography component="div" sx={{ overflowWrap: 'anywhere', whiteSpace: 'pre-wrap' }}>
          <Linkify>{body}</Linkify>
        </Typography>
      )}
    </Box>
  );
}
