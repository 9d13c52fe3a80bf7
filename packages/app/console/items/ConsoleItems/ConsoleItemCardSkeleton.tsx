/*
 * Draws placeholders in the outline of ConsoleItemCard. The disabled settings button stands where
 * the card has its menu, so that the text beside it gets about the same width.
 */
import Card from '@mui/material/Card';
import Stack from '@mui/material/Stack';
import { IconButton, ItemImageAreaSkeleton, SkeletonText } from 'morvel-ui';

/**
 * Hidden from screen readers, as the shapes carry no information.
 */
export const ConsoleItemCardSkeleton = ({ count }: { count: number }) => (
  <Stack spacing={5} aria-hidden>
    {Array.from({ length: count }, (_, index) => (
      <Card key={index} sx={{ borderRadius: 1 }}>
        <Stack direction="row" spacing={4} sx={{ p: 4 }}>
          <ItemImageAreaSkeleton size="small" />
          <Stack sx={{ flex: 1 }}>
            <SkeletonText variant="medium" numberOfLine={2} />
            <SkeletonText width="50%" />
            <SkeletonText width="25%" />
          </Stack>
          <IconButton.Setting size="small" disabled sx={{ alignSelf: 'flex-start' }} />
        </Stack>
      </Card>
    ))}
  </Stack>
);
