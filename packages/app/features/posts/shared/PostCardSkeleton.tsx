/*
 * Draws a placeholder card in the shape of a post without media: a round avatar beside a name
 * line, then three lines of text.
 */
import Card from '@mui/material/Card';
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { SkeletonText } from 'morvel-ui';

/**
 * The default width of 315 and the avatar of 36 px repeat those of PostCard and PostHeader; change
 * them together.
 */
export const PostCardSkeleton = ({ fullWidth = false }: { fullWidth?: boolean }) => (
  <Card
    elevation={0}
    sx={{ flexShrink: 0, width: fullWidth ? '100%' : 315, minHeight: 196, borderRadius: 2, bgcolor: 'grey.50' }}
  >
    <Stack spacing={4} sx={{ px: 5, py: 4 }}>
      <Stack direction="row" spacing={3} sx={{ alignItems: 'center' }}>
        <Skeleton variant="circular" width={36} height={36} sx={{ flexShrink: 0 }} />
        <SkeletonText variant="medium" width="75%" />
      </Stack>
      <SkeletonText variant="medium" numberOfLine={3} lastWidth="75%" />
    </Stack>
  </Card>
);
