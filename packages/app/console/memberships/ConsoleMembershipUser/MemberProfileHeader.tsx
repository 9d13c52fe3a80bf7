/*
 * Draws the top of the member screen: avatar, display name, and chips for the length of the
 * membership and for followers. The membership alone decides between content and skeleton, in the
 * avatar and in the text column separately, so both switch in the same render.
 */
import Avatar from '@mui/material/Avatar';
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { SkeletonText } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleStatusChip } from '../../shell/ConsoleStatusChip';
import { ContinuationMonthsChip } from '../shared/ContinuationMonthsChip';
import type { MemberBoxFragment } from '../shared/MemberBox.generated';

/** Shows a skeleton until the membership is loaded. */
export function MemberProfileHeader({ membership }: { membership: MemberBoxFragment | null | undefined }) {
  // The avatar and its skeleton are both 64 by 64, so the text beside them doesn't move when the
  // data arrives. A missing continueMonth counts as 0, which is neither the first month nor above
  // 3, so ContinuationMonthsChip gives it the same colours as months 2 and 3.
  return (
    <Stack direction="row" spacing={4} sx={{ alignItems: 'center', py: 6 }}>
      {membership ? (
        <Avatar src={membership.user?.avatar?.smallUri ?? undefined} alt="" sx={{ width: 64, height: 64 }} />
      ) : (
        <Skeleton variant="circular" width={64} height={64} sx={{ flexShrink: 0 }} />
      )}
      <Stack spacing={1} sx={{ flex: 1, minWidth: 0 }}>
        {membership ? (
          <>
            <Typography variant="h4" component="h2" sx={{ overflowWrap: 'anywhere' }}>
              {membership.user?.displayName}
            </Typography>
            <Stack direction="row" spacing={2}>
              <ContinuationMonthsChip month={membership.continueMonth ?? 0} />
              {membership.isFollower && <FollowerChip />}
            </Stack>
          </>
        ) : (
          <>
            <SkeletonText variant="large" width="40%" />
            <SkeletonText variant="small" width="25%" />
          </>
        )}
      </Stack>
    </Stack>
  );
}

/**
 * Drawn only for a member who also follows the artist; the chip has the secondary colours, unlike
 * the one for the months beside it.
 */
function FollowerChip() {
  const { t } = useTranslator('consoleMembershipUser');
  return (
    <ConsoleStatusChip small bgcolor="secondary.main" color="secondary.contrastText">
      {t('follower')}
    </ConsoleStatusChip>
  );
}
