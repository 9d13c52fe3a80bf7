/*
 * Shows one plan with at most one way to act on it, chosen by the plan's `planRelationship` to the
 * fan. The relationship picks a label and colour from `planButtons`, and a click goes straight to
 * the parent, which decides what happens. A patron of type 'iap' never gets the button; where a
 * button would have been, the note of the patron's store appears instead. A plan that is
 * 'stopping' has neither, and says when the membership ends.
 */
import Card from '@mui/material/Card';
import Divider from '@mui/material/Divider';
import Typography from '@mui/material/Typography';
import { Button } from 'morvel-ui';
import type { MouseEvent } from 'react';
import { DateUtil } from '~/data/dates/DateUtil';
import { useTranslator } from '~/locales/useTranslator';
import { PlanSummary } from '../shared/PlanSummary';
import { StoreCancelNote } from '../shared/StoreCancelNote';
import type { ArtistWithSubscriptionFragment, PlanBoxFragment } from './ArtistMembership.generated';

/** The button of a plan, by the fan's relationship to it; null: the plan has no button. */
const planButtons = {
  unjoined: { label: 'joinPlan', color: 'primary' },
  joined: { label: 'cancelUpdate', color: 'inherit' },
  upper: { label: 'upgrade', color: 'primary' },
  lower: { label: 'downgrade', color: 'primary' },
  forJoined: { label: 'cancelPlanChange', color: 'inherit' },
  forLeave: null,
  notDowngrading: null,
  stopping: null,
  stoppingOtherPlan: null,
} as const;

interface MembershipPlanCardProps {
  plan: PlanBoxFragment;
  /**
   * Undefined for a fan without a membership. The button then still shows, since undefined differs
   * from 'iap'.
   */
  patron: ArtistWithSubscriptionFragment['patron'] | undefined;
  loading: boolean;
  disabled: boolean;
  onClickButton: (event: MouseEvent<HTMLElement>) => unknown;
}

export function MembershipPlanCard({ plan, patron, loading, disabled, onClickButton }: MembershipPlanCardProps) {
  const { t } = useTranslator('artistMembership');
  // `month` matters only to a stopping plan: 1 takes the text 'period_one', 3 takes
  // 'period_other'.
  const { planRelationship, month } = plan;
  // Null here removes the button and the store's note together.
  const button = planButtons[planRelationship];
  const store = patron?.iapSubscription?.store;

  return (
    <Card component="section" aria-label={plan.title ?? undefined} sx={{ p: 5, borderRadius: 2 }}>
      <PlanSummary {...plan} />
      {(button || planRelationship === 'stopping') && <Divider sx={{ my: 4 }} />}
      {button && store && <StoreCancelNote store={store} />}
      {button && patron?.type !== 'iap' && (
        <Button
          size="large"
          color={button.color}
          loading={loading}
          disabled={disabled}
          onClick={onClickButton}
          sx={{ display: 'flex', width: 240, mx: 'auto' }}
        >
          {t(button.label)}
        </Button>
      )}
      {planRelationship === 'stopping' && (
        <Typography variant="body2">
          {t(month > 1 ? 'period_other' : 'period_one', {
            count: month,
            expiredAt: DateUtil.formatDate(patron?.expiredAt) ?? '',
          })}
        </Typography>
      )}
    </Card>
  );
}
