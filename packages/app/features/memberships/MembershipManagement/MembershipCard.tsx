/*
 * Shows one membership of the fan, running or past, with its plan, a sentence on its state and a
 * way to cancel it. The state follows from three facts: the expiry against the present time,
 * `cancelAtPeriodEnd`, and the parent's word that a newer membership has replaced this one. While
 * the renewal isn't cancelled, a 'stripe' membership that isn't replaced gets a button, and one
 * from a phone's store gets a note on where to cancel.
 */
import Avatar from '@mui/material/Avatar';
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import Card from '@mui/material/Card';
import Divider from '@mui/material/Divider';
import Typography from '@mui/material/Typography';
import { Button, balancedText } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { DateUtil } from '~/data/dates/DateUtil';
import { useTranslator } from '~/locales/useTranslator';
import { PlanSummary } from '../shared/PlanSummary';
import { StoreCancelNote } from '../shared/StoreCancelNote';
import type { MembershipsQuery } from './memberships.generated';

/**
 * One entry of the query's list, with the null of the user and of the list taken off.
 */
type Membership = NonNullable<NonNullable<MembershipsQuery['user']>['organizationPatrons']>[number];

interface MembershipCardProps {
  membership: Membership;
  /** The fan has joined this artist again since. */
  isReplaced: boolean;
  /**
   * Only asks: the parent opens the confirmation, and nothing has changed when this returns.
   */
  onStop: () => void;
}

const { applicationType } = EnvironmentConfig;

export function MembershipCard({ membership, isReplaced, onStop }: MembershipCardProps) {
  const { t } = useTranslator('membership');
  const { routerPages, generatePath } = useRouter();
  const { artistId, artist, subscription, cancelAtPeriodEnd, type, iapSubscription } = membership;
  // A build for one artist has no pages of others.
  const hasPage = artistId && (applicationType !== 'standalone' || artistId === EnvironmentConfig.artistId);
  // Both sides are in milliseconds. A missing expiry counts as 0 and therefore as ended.
  const isRunning = (membership.expiredAt ?? 0) > DateUtil.nowUnixMilliseconds();
  // A renewal would have moved the expiry on, so a past expiry without a cancellation or a
  // successor means that no payment came through. With `expiredAt` 2 and `cancelAtPeriodEnd` false
  // this is true; with `cancelAtPeriodEnd` true the membership has simply ended, and no sentence
  // is shown.
  const isUnpaid = !isRunning && !cancelAtPeriodEnd && !isReplaced;
  const count = membership.continueMonth ?? 0;
  // First half of a translation key. A cancelled membership with a count of 3 reads
  // 'period_other', a renewing one with a count of 0 or 1 'autoUpdate_one'.
  const stem = cancelAtPeriodEnd ? 'period' : 'autoUpdate';

  return (
    <Card component="section" aria-label={artist?.displayName} sx={{ p: 5, borderRadius: 2 }}>
      <Box {...(hasPage && { component: ButtonBase, href: generatePath(routerPages.ArtistTop, { artistId }) })} sx={head}>
        <Avatar src={artist?.avatar?.smallUri ?? undefined} alt="" sx={{ width: 44, height: 44 }} />
        <Typography variant="subtitle1" component="span" sx={{ minWidth: 0 }}>
          {artist?.displayName}
        </Typography>
      </Box>
      <PlanSummary
        title={subscription?.title}
        amount={subscription?.amount}
        content={subscription?.content}
        planRelationship={isRunning ? 'joined' : 'unjoined'}
      />
      <Divider sx={{ my: 4 }} />
      {(isRunning || isUnpaid) && (
        <Typography variant="body2" sx={{ pb: 3, ...balancedText }}>
          {isUnpaid
            ? t('unpaid')
            : t(`${stem}_${count > 1 ? 'other' : 'one'}`, { count, expiredAt: membership.formattedExpiredAt ?? '' })}
        </Typography>
      )}
      {!cancelAtPeriodEnd && !isReplaced && type === 'stripe' && (
        <Button size="large" color="inherit" onClick={onStop} sx={{ display: 'flex', width: 240, mt: 1, mx: 'auto' }}>
          {t('cancelUpdate')}
        </Button>
      )}
      {!cancelAtPeriodEnd && iapSubscription?.store && <StoreCancelNote store={iapSubscription.store} />}
    </Card>
  );
}

/**
 * Also styles the `ButtonBase` that the box becomes when the artist has a page. That component
 * centres its content by default, so the alignment to the left has to be set here.
 */
const head = {
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'flex-start',
  gap: 3,
  width: '100%',
  mb: 4,
  textAlign: 'left',
} as const;
