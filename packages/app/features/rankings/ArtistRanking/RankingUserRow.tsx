/*
 * Draws one fan's line in an artist's ranking: badge, avatar, name, points and an arrow for the
 * change in rank. Name and picture come from the ranking entry first, and from the signed-in fan
 * where the entry has none. trendOf turns the two ranks into a trend, for which TrendMark looks up
 * the arrow and its colour.
 */
import Avatar from '@mui/material/Avatar';
import Box from '@mui/material/Box';
import type { Theme } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { Icons } from 'morvel-ui';
import { RankingBadge } from '~/core/widgets/RankingBadge';
import { EventPointPill } from '../shared/EventPointPill';
import { RankingRowClickArea } from './RankingRowClickArea';
import { type Trend, trendOf } from './trendOf';

interface Fan {
  displayName: string;
  avatar?: { smallUri?: string | null } | null;
}

interface RankingUserRowProps {
  /** Nothing for a fan without points. */
  rankingUser?: { rank: number | null; previousRank: number | null; point: number | null; user: Fan | null } | null;
  /** Who is signed in, for the fan's own row. */
  user?: Fan;
}

export function RankingUserRow({ rankingUser, user }: RankingUserRowProps) {
  // An entry whose own user is null falls back to `user` as well, so `user` belongs only on the
  // signed-in fan's row.
  const fan = rankingUser?.user ?? user;
  // Ranks 5, then 2 give 'up'. Without an entry there is no trend, and the arrow's box stays empty
  // but keeps its width, so the pills of all rows line up.
  const trend = trendOf(rankingUser?.rank, rankingUser?.previousRank);
  return (
    <RankingRowClickArea sx={{ height: 60, px: 2, borderRadius: 1, bgcolor: 'grey.50' }}>
      <RankingBadge size="small" rank={rankingUser?.rank ?? 0} sx={{ flex: 'none', zIndex: 1, mr: '-6px' }} />
      <Avatar src={(fan?.avatar?.smallUri ?? user?.avatar?.smallUri) || undefined} alt="" sx={{ width: 36, height: 36 }} />
      <Typography variant="subtitle1" component="span" noWrap sx={{ flex: 1, mx: 3 }}>
        {fan?.displayName}
      </Typography>
      <EventPointPill point={rankingUser?.point} />
      <Box sx={{ flex: 'none', width: 24, height: 24, ml: 2 }}>{trend && <TrendMark trend={trend} />}</Box>
    </RankingRowClickArea>
  );
}

/**
 * Record<Trend, …> makes a new trend without an icon and a colour a type error.
 */
const marks: Record<Trend, { Icon: typeof Icons.ArrowForward; color: (theme: Theme) => string }> = {
  // White, but only on a dark background.
  same: { Icon: Icons.ArrowForward, color: ({ palette }) => (palette.mode === 'dark' ? palette.white : palette.text.secondary) },
  up: { Icon: Icons.ArrowUpward, color: ({ palette }) => palette.like.tap },
  down: { Icon: Icons.ArrowDownward, color: ({ palette }) => palette.info.dark },
};

function TrendMark({ trend }: { trend: Trend }) {
  const { Icon, color } = marks[trend];
  return <Icon sx={{ color }} />;
}
