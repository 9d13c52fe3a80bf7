/*
 * Shows one membership: the artist, the plan, when it ends or renews, and the way to stop it. The
 * wording follows from cancelAtPeriodEnd and the number of months, the way to stop from how it was
 * paid for. Stopping is left to the parent through onStop.
 */
import Avatar from '@mui/material/Avatar';
import ButtonBase from '@mui/material/ButtonBase';
import Card from '@mui/material/Card';
import Divider from '@mui/material/Divider';
import Typography from '@mui/material/Typography';
import { Button } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { DateUtil } from '~/data/dates/DateUtil';
import { useTranslator } from '~/locales/useTranslator';
import { PlanSummary } from '../shared/PlanSummary';
import { StoreCancelNote } from '../shared/StoreCancelNote';
import type { MembershipsQuery } from './memberships.generated';

/**
 * Taken from the query's result: a possible null is stripped from the user and then from the list,
 * and the type of one entry is left.
 */
export type Membership = NonNullable<NonNullable<MembershipsQuery['user']>['organizationPatrons']>[number];

interface MembershipCardProps {
  membership: Membership;
  onStop: () => void;
}

export function MembershipCard({ membership, onStop }: MembershipCardProps) {
  const { t } = useTranslator('membership');
  const { routerPages, generatePath } = useRouter();
  // Once cancelAtPeriodEnd is set, neither way to stop is offered. Before that, a stripe
  // membership gets the button, and one bought through an app store gets a note about that store
  // instead of a call to onStop.
  const { artist, subscription, cancelAtPeriodEnd, type, iapSubscription } = membership;
  // Compared in milliseconds. A missing end date counts as 0 and so as long expired, and the plan
  // then appears as unjoined. The check is made at render and doesn't change by itself when the
  // moment passes.
  const isRunning = (membership.expiredAt ?? 0) > DateUtil.nowUnixMilliseconds();
  const count = membership.continueMonth ?? 0;
  // The first half of the translation key, with the count giving the second. A cancelled
  // membership with a count of 3 reads period_other; a renewing one with a count of 1, or with
  // none known, reads autoUpdate_one.
  const stem = cancelAtPeriodEnd ? 'period' : 'autoUpdate';

  return (
    <Card component="section" aria-label={artist?.displayName} sx={{ p: 5, borderRadius: 2 }}>
      <ButtonBase
        href={generatePath(routerPages.ArtistTop, { artistId: membership.artistId ?? '' })}
        sx={{ display: 'flex', justifyContent: 'flex-start', gap: 3, width: '100%', mb: 4, textAlign: 'left' }}
      >
        <Avatar src={artist?.avatar?.smallUri ?? undefined} alt="" sx={{ width: 44, height: 44 }} />
        <Typography variant="subtitle1" component="span" sx={{ minWidth: 0 }}>
          {artist?.displayName}
        </Typography>
      </ButtonBase>
      <PlanSummary
        title={subscription?.title}
        amount={subscription?.amount}
        content={subscription?.content}
        planRelationship={isRunning ? 'joined' : 'unjoined'}
      />
      <Divider sx={{ my: 4 }} />
      <Typography variant="body2" sx={{ pb: 3 }}>
        {t(`${stem}_${count > 1 ? 'other' : 'one'}`, { count, expiredAt: membership.formattedExpiredAt ?? '' })}
      </Typography>
      {!cancelAtPeriodEnd && type === 'stripe' && (
        <Button size="large" color="inherit" onClick={onStop} sx={{ display: 'flex', width: 240, mt: 1, mx: 'auto' }}>
          {t('cancelUpdate')}
        </Button>
      )}
      {!cancelAtPeriodEnd && iapSubscription?.store && <StoreCancelNote store={iapSubscription.store} />}
    </Card>
  );
}
