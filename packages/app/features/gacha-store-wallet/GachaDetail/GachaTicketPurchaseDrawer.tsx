/*
 * Lists the ticket plans of the shown gacha in a bottom drawer, under the tickets and points the
 * fan holds. Choosing a row buys nothing yet: the flow keeps the plan and opens the confirm
 * dialog, while the drawer stays open beneath. Closing the drawer and pressing cancel run the same
 * action, so both are reported as a cancel.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, PointDisplay } from 'morvel-ui';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import { TicketCountBadge } from '../shared/TicketCountBadge';
import { TicketPlanRow } from '../shared/TicketPlanRow';
import { BottomDrawer } from './BottomDrawer';
import { CommercialLawLink } from './CommercialLawLink';
import type { GachaDetailProps } from './GachaDetailTemplate';
import { morePointsEvent } from './morePointsEvent';

/**
 * The purchase itself isn't among the picked actions, as it belongs to the confirm dialog.
 */
type GachaTicketPurchaseDrawerProps = Pick<GachaDetailProps, 'state' | 'onChooseTicketPlan' | 'onCancelPurchaseGachaTicket'> & {
  /**
   * Comes from the parent and not from the flag in state, because the parent also waits for the
   * gacha list.
   */
  open: boolean;
};

/** Sells tickets for points. */
export function GachaTicketPurchaseDrawer(props: GachaTicketPurchaseDrawerProps) {
  // Null entries among the plans are skipped. A row's key joins count and points, such as 10:3000,
  // so plans with the same count but another price stay apart. The price is formatted with "en",
  // so 3000 reads 3,000 whatever the fan's language.
  const { open, state, onChooseTicketPlan, onCancelPurchaseGachaTicket } = props;
  const { t } = useTranslator('gachaDetail');
  const { routerPages } = useRouter();
  const { analytics } = useAnalytics();
  // One picture serves the badge and all the rows, since it belongs to the ticket and not to a
  // plan.
  const picture = state.gachaTicket?.thumbnails?.standard?.smallUri ?? '';

  return (
    <BottomDrawer open={open} onClose={onCancelPurchaseGachaTicket} label={t('buyTicket')}>
      <Typography variant="h5" component="h2" sx={{ textAlign: 'center' }}>
        {t('buyTicket')}
      </Typography>
      <Stack direction="row" spacing={3} sx={{ alignItems: 'center', my: 4 }}>
        <TicketCountBadge ticket={state.ticket ?? 0} src={picture} />
        <PointDisplay point={state.prepaidPointBalance?.formattedPrepaidPointBarance ?? 0} />
        <Button
          size="small"
          href={routerPages.PrepaidPointCharge}
          onClick={() => analytics?.track('click_getPrepaidPoint', morePointsEvent(state, 'bottomsheet'))}
          sx={{ '&&': { ml: 'auto' } }}
        >
          {t('buyPoints')}
        </Button>
      </Stack>
      <Stack spacing={3}>
        {state.currentGacha?.purchasableGachaTickets?.map(
          (plan) =>
            plan && (
              <TicketPlanRow
                key={`${plan.count}:${plan.prepaidPoints}`}
                ticket={plan.displayCount}
                src={picture}
                price={(plan.prepaidPoints ?? 0).toLocaleString('en')}
                onClick={() => onChooseTicketPlan(plan)}
              />
            ),
        )}
      </Stack>
      <Stack spacing={2} sx={{ alignItems: 'center', mt: 4 }}>
        <CommercialLawLink />
        <Button variant="text" color="primary" fullWidth onClick={onCancelPurchaseGachaTicket}>
          {t('cancel')}
        </Button>
      </Stack>
    </BottomDrawer>
  );
}
