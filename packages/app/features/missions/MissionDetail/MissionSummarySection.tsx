/*
 * Shows the description, status badge, facts and artist of a mission. The facts form a description
 * list, in which each row appears only when it applies. The mission may hold just what a list has
 * cached, so most values are read as optional. The skeleton follows the same order.
 */
import Avatar from '@mui/material/Avatar';
import Box from '@mui/material/Box';
import Chip from '@mui/material/Chip';
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { SkeletonText } from 'morvel-ui';
import type { ReactNode } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { MissionLabelBadge } from '../shared/MissionLabelBadge';
import type { KnownMission } from './useMissionDetail';

/** What a mission is about, how long it runs, and whose it is. */
export function MissionSummarySection({ mission }: { mission: KnownMission }) {
  const { t } = useTranslator('missionDetail');
  // Apart from `id` and `title`, these fields can be missing while the rest of the mission loads.
  const { description, label, formattedExpiredAt, noAnswer, type, artist } = mission;
  // `pre-wrap` keeps the line breaks of the description, and `anywhere` breaks long words such as
  // URLs that would overflow a narrow screen. The category row is hidden only when `noAnswer` is
  // true; null and undefined count as false.
  return (
    <Stack component="section" spacing={4}>
      <Typography sx={{ overflowWrap: 'anywhere', whiteSpace: 'pre-wrap' }}>{description}</Typography>
      <MissionLabelBadge label={label} sx={{ alignSelf: 'flex-start', borderRadius: '10px' }} />
      <Stack component="dl" spacing={2} sx={{ m: 0 }}>
        {formattedExpiredAt && <Fact name={t('period')}>{t('until', { date: formattedExpiredAt })}</Fact>}
        {!noAnswer && (
          <Fact name={t('category')}>
            <Chip size="small" label={type} />
          </Fact>
        )}
      </Stack>
      <Stack direction="row" spacing={3} sx={{ alignItems: 'center' }}>
        <Avatar src={artist?.avatar?.smallUri ?? undefined} alt="" sx={{ width: 36, height: 36 }} />
        <Typography variant="subtitle1" component="p" noWrap>
          {artist?.displayName}
        </Typography>
      </Stack>
    </Stack>
  );
}

/**
 * The fixed first column lines up the values of all rows. `minmax(0, 1fr)` lets a long value wrap
 * within its column instead of stretching the grid.
 */
const Fact = ({ name, children }: { name: string; children: ReactNode }) => (
  <Box sx={{ display: 'grid', gridTemplateColumns: '88px minmax(0, 1fr)', alignItems: 'center' }}>
    <Typography variant="caption" component="dt" sx={{ color: 'text.secondary' }}>
      {name}
    </Typography>
    <Typography variant="body2" component="dd" sx={{ m: 0 }}>
      {children}
    </Typography>
  </Box>
);

/**
 * The avatar's size and the spacing match the loaded section, to limit how far the content moves
 * when it arrives.
 */
export const MissionSummarySkeleton = () => (
  <Stack spacing={4}>
    <SkeletonText variant="body1" numberOfLine={2} lastWidth="60%" />
    <Skeleton width={72} height={20} variant="rounded" />
    <Skeleton width="60%" />
    <Stack direction="row" spacing={3} sx={{ alignItems: 'center' }}>
      <Skeleton variant="circular" width={36} height={36} />
      <Skeleton width="30%" />
    </Stack>
  </Stack>
);
