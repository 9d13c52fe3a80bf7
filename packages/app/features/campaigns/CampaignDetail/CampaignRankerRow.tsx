/*
 * Draws one place of a campaign ranking, for an artist or a user, and the placeholder shown in its
 * stead. The row finds out from the ranker's ids where it leads, and the rank decides on the
 * medal. Row and placeholder take their layout from the same two style definitions, so a change
 * there moves both.
 */
import Avatar from '@mui/material/Avatar';
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import Skeleton from '@mui/material/Skeleton';
import Typography from '@mui/material/Typography';
import { Icons, SkeletonText } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { styleMixins } from '~/core/theme/styleMixins';
import type { ArtistCampaignRankingFragment, UserCampaignRankingFragment } from './CampaignDetail.generated';

export type Ranker = NonNullable<(ArtistCampaignRankingFragment | UserCampaignRankingFragment)['myRank']>;

interface CampaignRankerRowProps {
  ranker: Ranker;
  /** The fan's own row above the others. */
  isSolo?: boolean;
  onClick: () => void;
}

export function CampaignRankerRow({ ranker, isSolo = false, onClick }: CampaignRankerRowProps) {
  const { routerPages, generatePath } = useRouter();
  // A ranker may carry just one of the two ids. The nulls come before the spread, so an id the
  // ranker has replaces its null and the other can still be read.
  const { artistId, userId } = { artistId: null, userId: null, ...ranker };
  // The artist's page goes first, then the user's. With neither id `href` is falsy and isn't
  // passed on, so the row is a button without a link; `onClick` is called either way.
  const href =
    (artistId && generatePath(routerPages.ArtistTop, { artistId })) ||
    (userId && generatePath(routerPages.UserProfile, { userId }));
  return (
    <ButtonBase {...(href && { href })} onClick={onClick} sx={{ ...rowStyle(isSolo), ...styleMixins.ringInside() }}>
      <CampaignRankMark rank={ranker.rank} />
      <Box sx={{ ...personStyle, borderBottom: 1, borderColor: isSolo ? 'transparent' : 'grey.100' }}>
        <Avatar src={ranker.avatar?.smallUri || undefined} alt="" sx={{ width: 36, height: 36 }} />
        <Box sx={{ minWidth: 0 }}>
          <Typography variant="caption" component="span" noWrap sx={{ display: 'block' }}>
            {ranker.displayName}
          </Typography>
          <Typography variant="overline" component="span">
            <span>{ranker.point}</span>pt
          </Typography>
        </Box>
      </Box>
    </ButtonBase>
  );
}

const medals = ['primary.main', 'grey.700', 'grey.200'];

function CampaignRankMark({ rank }: { rank: number | null }) {
  // Ranks count from 1, the array from 0: rank 1 takes `medals[0]`, rank 3 `medals[2]`, and rank 4
  // finds nothing and gets no icon. A null rank is caught before the subtraction.
  const medal = rank ? medals[rank - 1] : undefined;
  return (
    <Box sx={{ display: 'flex', flexDirection: 'column', alignItems: 'center', flex: 'none', width: 40 }}>
      {medal && <Icons.Rank sx={{ color: medal }} />}
      <Typography variant="subtitle1" component="span">
        {rank}
      </Typography>
    </Box>
  );
}

export const CampaignRankerRowSkeleton = ({ isSolo }: { isSolo: boolean }) => (
  <Box sx={rowStyle(isSolo)}>
    <Skeleton variant="rectangular" width={36} height={36} />
    <Box sx={{ ...personStyle, borderBottom: 1, borderColor: isSolo ? 'transparent' : 'grey.100' }}>
      <Skeleton variant="circular" width={36} height={36} sx={{ flex: 'none' }} />
      <Box sx={{ flex: 1 }}>
        <SkeletonText variant="small" width="50%" />
        <SkeletonText variant="small" width="25%" />
      </Box>
    </Box>
  </Box>
);

/**
 * Declared below its users, which is fine as they call it while rendering, after the module has
 * loaded.
 */
const rowStyle = (isSolo: boolean) =>
  ({
    display: 'flex',
    alignItems: 'center',
    gap: 3,
    width: '100%',
    px: 2,
    bgcolor: isSolo ? 'grey.50' : undefined,
    textAlign: 'left',
  }) as const;

/**
 * `minWidth: 0` lets this flex item shrink below the width of its text; otherwise a long name
 * would widen the row and not be cut off.
 */
const personStyle = { display: 'flex', alignItems: 'center', flex: 1, gap: 3, minWidth: 0, py: 3 } as const;
