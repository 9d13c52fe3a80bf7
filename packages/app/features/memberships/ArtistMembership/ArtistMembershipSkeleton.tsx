/*
 * Placeholder for the membership page while it loads, with the same header and spacing as the
 * page, so that little moves when the content arrives.
 */
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { SkeletonText } from 'morvel-ui';
import { MembershipArtistHeader } from './MembershipArtistHeader';

export const ArtistMembershipSkeleton = () => (
  <>
    <MembershipArtistHeader />
    <Stack spacing={5} sx={{ px: 5, pb: 7 }}>
      {[1, 2, 3].map((card) => (
        <Skeleton key={card} variant="rectangular" height={348} sx={{ borderRadius: 2 }} />
      ))}
      <SkeletonText variant="medium" numberOfLine={5} lastWidth="75%" />
    </Stack>
  </>
);
