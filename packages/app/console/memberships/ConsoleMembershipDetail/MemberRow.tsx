/*
 * Draws one member of a plan as a button with avatar, name and the months of continuation, which
 * leads to the member's own page. The skeleton for loading shares the row style, so both have the
 * same height and the list doesn't jump when members replace it.
 */
import Avatar from '@mui/material/Avatar';
import ButtonBase from '@mui/material/ButtonBase';
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { SkeletonText } from 'morvel-ui';
import { memo } from 'react';
import { useRouter } from '~/core/router/useRouter';
import { ContinuationMonthsChip } from '../shared/ContinuationMonthsChip';
import type { MemberBoxFragment } from '../shared/MemberBox.generated';

/**
 * memo spares rows whose memberShip is still the same object when the list around them renders
 * again.
 */
export const MemberRow = memo(function MemberRow({ memberShip }: { memberShip: MemberBoxFragment }) {
  const { routerPages, generatePath } = useRouter();
  const { user, continueMonth } = memberShip;
  // Without a user there is no id for the path, so the row is drawn without a link.
  return (
    <ButtonBase {...(user && { href: generatePath(routerPages.ConsoleMembershipUser, { userId: user.id }) })} sx={row}>
      <Avatar src={user?.avatar?.smallUri ?? undefined} alt="" sx={{ width: 28, height: 28 }} />
      <Typography variant="body2" component="span" noWrap sx={{ flex: 1 }}>
        {user?.displayName}
      </Typography>
      <ContinuationMonthsChip month={continueMonth ?? 0} />
    </ButtonBase>
  );
});

export const MemberRowSkeleton = ({ count }: { count: number }) => (
  <div aria-hidden>
    {Array.from({ length: count }, (_, index) => (
      <Stack key={index} direction="row" sx={row}>
        <Skeleton variant="circular" width={28} height={28} />
        <SkeletonText variant="medium" width="45%" />
      </Stack>
    ))}
  </div>
);

const row = {
  display: 'flex',
  alignItems: 'center',
  gap: 3,
  width: '100%',
  height: 52,
  borderBottom: 1,
  borderColor: 'divider',
  textAlign: 'left',
} as const;
