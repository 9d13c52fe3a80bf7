/*
 * Draws placeholders in the outline of ItemOrderCard. The padding, the gaps and the circle of 28
 * pixels repeat the card's own values and should change along with them, or the content jumps when
 * the orders arrive.
 */
import Card from '@mui/material/Card';
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { ItemImageAreaSkeleton, SkeletonText } from 'morvel-ui';

/**
 * The index will do as key, since the placeholders are alike and never change places.
 */
export const ItemOrderCardSkeleton = ({ count }: { count: number }) => (
  <Stack spacing={5} aria-hidden>
    {Array.from({ length: count }, (_, index) => (
      <Card key={index} sx={{ p: 4, borderRadius: 1 }}>
        <Stack direction="row" spacing={4}>
          <ItemImageAreaSkeleton size="small" />
          <Stack sx={{ flex: 1 }}>
            <SkeletonText variant="medium" numberOfLine={2} lastWidth="75%" />
            <SkeletonText variant="large" width="30%" />
            <SkeletonText variant="small" width="45%" />
          </Stack>
        </Stack>
        <Stack direction="row" spacing={2} sx={{ alignItems: 'center', pt: 4 }}>
          <Skeleton variant="circular" width={28} height={28} />
          <SkeletonText variant="small" width="40%" />
        </Stack>
      </Card>
    ))}
  </Stack>
);
