/*
 * Draws placeholders in the outline of ItemChoiceCard, with the same gaps and padding.
 */
import Card from '@mui/material/Card';
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { SkeletonText } from 'morvel-ui';

/**
 * The image block may not shrink, so it keeps its 60 pixels on a narrow screen and the text gives
 * way.
 */
export const ItemChoiceSkeleton = ({ count }: { count: number }) => (
  <Stack spacing={5} aria-hidden>
    {Array.from({ length: count }, (_, index) => (
      <Card key={index} elevation={0} sx={{ borderRadius: 1 }}>
        <Stack direction="row" spacing={4} sx={{ p: 4 }}>
          <Skeleton variant="rectangular" width={60} height={96} sx={{ flexShrink: 0 }} />
          <Stack sx={{ flex: 1 }}>
            <SkeletonText variant="medium" numberOfLine={2} width="80%" />
            <SkeletonText variant="small" width="40%" />
            <SkeletonText variant="small" width="20%" />
          </Stack>
        </Stack>
      </Card>
    ))}
  </Stack>
);
