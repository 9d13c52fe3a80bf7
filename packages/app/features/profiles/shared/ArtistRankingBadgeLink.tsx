import Avatar from '@mui/material/Avatar';
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import Skeleton from '@mui/material/Skeleton';
import { useRouter } from '~/core/router/useRouter';
import { RankingBadge } from '~/core/widgets/RankingBadge';

interface ArtistRankingBadgeLinkProps {
  /** 0: not ranked. */
  rank: number;
  artistId: string;
  artist?: { displayName?: string | null; avatar?: { smallUri?: string | null } | null } | null;
}

/** A fan's rank in an artist's ranking, with a link to the whole ranking. */
export function ArtistRankingBadgeLink({ rank, artistId, artist }: ArtistRankingBadgeLinkProps) {
  const { routerPages, generatePath } = useRouter();
  return (
    <ButtonBase href={generatePath(routerPages.ArtistRanking, { artistId })} sx={{ ...badgeBox, justifyContent: 'flex-start' }}>
      <RankingBadge size="medium" rank={rank} sx={{ ml: '-4px' }} />
      <Avatar src={artist?.avatar?.smallUri ?? ''} alt={artist?.displayName ?? ''} sx={corner} />
    </ButtonBase>
  );
}

export const RankingBadgeLinkSkeleton = () => (
  <Box sx={badgeBox}>
    <Skeleton variant="rectangular" width={side} height={side} sx={{ transform: 'rotate(-45deg) translate(4px, 12px)' }} />
    <Skeleton variant="circular" sx={corner} />
  </Box>
);

/** Side of a square whose diagonal is as long as the badge is wide. */
const side = 'calc(56px / (0.707 * 2))';
const badgeBox = { position: 'relative', width: 64, height: 64 } as const;
const corner = { position: 'absolute', right: 0, bottom: 0, zIndex: 1, width: 28, height: 28 } as const;
