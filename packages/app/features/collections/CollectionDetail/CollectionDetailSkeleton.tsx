/*
 * Fills the page of a collection until it has loaded, with placeholders for the image, the texts
 * and a few controls. The header bar is a real one, so the user can already go back.
 */
import Box from '@mui/material/Box';
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { SkeletonText } from 'morvel-ui';
import { AppHeader } from '~/core/frame/AppHeader';

export function CollectionDetailSkeleton() {
  // Positioned so that the bar can lie over the picture. The ratio 375 / 212 matches the 212 / 375
  // that CollectionDetailHeader expects of the image.
  return (
    <Box sx={{ position: 'relative' }}>
      <Skeleton variant="rectangular" sx={{ width: '100%', height: 'auto', aspectRatio: '375 / 212' }} />
      <Box sx={{ position: 'absolute', top: 0, left: 0, right: 0 }}>
        <AppHeader back type="modal" sx={{ bgcolor: 'transparent' }} />
      </Box>
      <Stack spacing={4} sx={{ px: 5, py: 4 }}>
        <SkeletonText variant="medium" numberOfLine={4} lastWidth="60%" />
        <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
          <Skeleton variant="circular" width={28} height={28} />
          <Skeleton width="40%" />
        </Stack>
        <Stack direction="row" spacing={3} sx={{ justifyContent: 'flex-end' }}>
          <Skeleton variant="rectangular" width={36} height={36} />
          <Skeleton variant="rectangular" width={36} height={36} />
        </Stack>
      </Stack>
    </Box>
  );
}
