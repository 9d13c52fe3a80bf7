/*
 * Draws placeholder cards in the shape of ConsoleMissionCard while missions load, hidden from
 * screen readers.
 */
import Card from '@mui/material/Card';
import Stack from '@mui/material/Stack';
import { IconButton, ItemImageAreaSkeleton, SkeletonText } from 'morvel-ui';

/**
 * The disabled buttons take up the room of the real ones. The title here doesn't grow to fill the
 * row, so the pencil's auto margin pushes both to the right; !important lets it win over the
 * Stack's spacing.
 */
export const ConsoleMissionCardSkeleton = ({ count }: { count: number }) => (
  <Stack spacing={5} aria-hidden>
    {Array.from({ length: count }, (_, index) => (
      <Card key={index} sx={{ p: 4, borderRadius: 1 }}>
        <Stack direction="row" spacing={2} sx={{ alignItems: 'flex-start', pb: 3 }}>
          <SkeletonText variant="medium" width="75%" />
          <IconButton.Pencil size="small" color="grey.500" disabled sx={{ ml: 'auto !important' }} />
          <IconButton.Trash size="small" color="grey.500" disabled />
        </Stack>
        <Stack direction="row" spacing={4}>
          <Stack sx={{ flex: 1 }}>
            <SkeletonText variant="small" numberOfLine={2} />
            <SkeletonText variant="small" width="75%" />
          </Stack>
          <ItemImageAreaSkeleton size="x-small" />
        </Stack>
      </Card>
    ))}
  </Stack>
);
