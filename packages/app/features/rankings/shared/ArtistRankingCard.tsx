/*
 * Draws the card for one artist in the fan's own rankings, with picture, name, points and rank,
 * and a placeholder of the same height. The whole card is one link to that artist's ranking. A
 * strip laid over the picture's right edge makes it look cut at a slant.
 */
import Avatar from '@mui/material/Avatar';
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import type { Theme } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { useRouter } from '~/core/router/useRouter';
import { styleMixins } from '~/core/theme/styleMixins';
import { RankingBadge } from '~/core/widgets/RankingBadge';
import { EventPointPill } from './EventPointPill';

/**
 * Shared by the card's minimum height, the picture's width and the placeholder, so that they
 * change together.
 */
const height = 72;

interface ArtistRankingCardProps {
  displayName: string;
  /**
   * May be empty; the avatar then gets no `src` and shows its fallback.
   */
  avatarUrl: string;
  /** 0: not ranked. */
  rank: number;
  /**
   * 0 appears as '---'.
   */
  point: number;
  /** The artist's. */
  userId?: string | null;
}

/** The fan's rank with an artist; links to the whole ranking. */
export function ArtistRankingCard({ displayName, avatarUrl, rank, point, userId }: ArtistRankingCardProps) {
  // Without a `userId` there is no ranking to open, and '#' keeps the fan on this page.
  const { routerPages, generatePath } = useRouter();
  return (
    <ButtonBase
      href={userId ? generatePath(routerPages.ArtistRanking, { artistId: userId }) : '#'}
      sx={{
        display: 'flex',
        width: '100%',
        minHeight: height,
        pr: 3,
        borderRadius: 1,
        overflow: 'hidden',
        bgcolor: 'grey.50',
        ...styleMixins.ringInside(),
      }}
    >
      <Box sx={{ position: 'relative', flex: 'none', alignSelf: 'stretch' }}>
        <Avatar variant="square" src={avatarUrl || undefined} alt="" sx={{ width: height, height: '100%' }} />
        <Box sx={slantedEdge} />
      </Box>
      <Stack spacing={2} sx={{ flex: 1, minWidth: 0, px: 2, alignItems: 'center' }}>
        <Typography variant="subtitle1" component="span" noWrap sx={{ maxWidth: '100%' }}>
          {displayName}
        </Typography>
        <EventPointPill point={point} />
      </Stack>
      <RankingBadge size="large" rank={rank} sx={{ flex: 'none' }} />
    </ButtonBase>
  );
}

/** Cuts off the image's right edge at a slant, in the colour of the card. */
const slantedEdge = {
  position: 'absolute',
  inset: '0 0 0 auto',
  width: 22,
  // With a corner as its direction, the gradient's middle runs through the other two corners, so
  // the cut goes from top right to bottom left however tall the card grows. The colour must match
  // the card's `bgcolor`. The half percent between the stops smooths the edge.
  background: ({ palette }: Theme) => `linear-gradient(to bottom right, transparent 50%, ${palette.grey[50]} 50.5%)`,
} as const;

export const ArtistRankingCardSkeleton = () => <Skeleton variant="rectangular" height={height} sx={{ borderRadius: 1 }} />;
