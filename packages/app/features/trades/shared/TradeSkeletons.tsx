/*
 * Placeholders for the trade cards and messages while they load. The box card and the detail card
 * share one skeleton of parties and items, and differ in the frame around it and the size of the
 * images. Spacing and avatar sizes follow the real components, so that little moves when the
 * content arrives; a change there belongs here too.
 */
import Box from '@mui/material/Box';
import Card from '@mui/material/Card';
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { Icons, SkeletonText } from 'morvel-ui';
import { cardStyle } from '~/core/widgets/cardStyle';

/**
 * With fullWidth the images are 60 by 96, as in the detail card, otherwise 48 by 76. The frame
 * takes its style from cardStyle, like TradeBoxCard.
 */
export const TradeBoxCardSkeleton = ({ fullWidth = false }: { fullWidth?: boolean }) => (
  // A stack sets the margins of its direct children, and would override the card's own.
  <div>
    <Card sx={cardStyle(fullWidth)}>
      <Box sx={{ p: 4 }}>
        <TradeSkeleton width={fullWidth ? 60 : 48} height={fullWidth ? 96 : 76} />
        <SkeletonText variant="caption" width={48} sx={{ mt: 2, ml: 'auto' }} />
      </Box>
    </Card>
  </div>
);

/**
 * The rectangle of height 1 stands where TradeDetailCard has its divider.
 */
export const TradeDetailCardSkeleton = () => (
  <Stack spacing={4} sx={{ p: 5 }}>
    <TradeSkeleton width={60} height={96} />
    <Skeleton variant="rectangular" width="100%" height={1} />
  </Stack>
);

/**
 * Follows TradeMessageRow from top to bottom: a 28px avatar with the name, two lines of text, the
 * date at the right and the dividing line.
 */
export const TradeMessageSkeleton = () => (
  <Stack spacing={3} sx={{ px: 5, py: 4 }}>
    <Stack direction="row" spacing={3} sx={{ alignItems: 'center' }}>
      <Skeleton variant="circular" width={28} height={28} />
      <SkeletonText variant="body2" width="25%" />
    </Stack>
    <SkeletonText variant="body2" numberOfLine={2} lastWidth="75%" />
    <SkeletonText variant="caption" width="25%" sx={{ ml: 'auto' }} />
    <Skeleton variant="rectangular" width="100%" height={1} />
  </Stack>
);

/** The two parties, and below them the two images with the lines about the items between them. */
const TradeSkeleton = (imageSize: { width: number; height: number }) => (
  <>
    <Stack direction="row" spacing={2} sx={{ alignItems: 'center', mb: 3 }}>
      <TradePartySkeleton />
      <Icons.TradeArrow sx={{ color: 'grey.100' }} />
      <TradePartySkeleton direction="ltr" />
    </Stack>
    <Stack direction="row" spacing={3}>
      <Skeleton variant="rectangular" {...imageSize} sx={{ flexShrink: 0 }} />
      <SkeletonText variant="caption" numberOfLine={2} lastWidth="50%" />
      <Stack sx={{ width: '100%', scale: '-1 1' }}>
        <SkeletonText variant="caption" numberOfLine={2} lastWidth="50%" />
      </Stack>
      <Skeleton variant="rectangular" {...imageSize} sx={{ flexShrink: 0 }} />
    </Stack>
  </>
);

/**
 * The default, rtl, gives a plain row with the avatar at the left; ltr reverses it for the party
 * at the right. The circle must not shrink, or the text beside it, which takes the remaining
 * width, could squeeze it.
 */
const TradePartySkeleton = ({ direction = 'rtl' }: { direction?: 'rtl' | 'ltr' }) => (
  <Stack
    direction={direction === 'ltr' ? 'row-reverse' : 'row'}
    sx={{ flex: '1 1 0', minWidth: 0, alignItems: 'center', gap: 2 }}
  >
    <Skeleton variant="circular" width={28} height={28} sx={{ flexShrink: 0 }} />
    <SkeletonText variant="body2" />
  </Stack>
);
