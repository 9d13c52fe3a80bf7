/*
 * Lists a gacha's ticket plans with their prices, below the fan's current tickets and points. It
 * keeps no state of its own: the purse supplies the balances and the sale handles the clicks. A
 * click on a row passes the plan to sale.onChoose; the purchase is confirmed in TicketSaleDialogs,
 * which shares the same sale.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, PointDisplay } from 'morvel-ui';
import { GetPointsButton } from '~/features/wallet/shared/GetPointsButton';
import { useTranslator } from '~/locales/useTranslator';
import { TicketCountBadge } from '../shared/TicketCountBadge';
import { TicketPlanRow } from '../shared/TicketPlanRow';
import { BottomDrawer } from './BottomDrawer';
import { CommercialLawLink } from './CommercialLawLink';
import type { CurrentGacha } from './useCurrentGacha';
import type { GachaDetailData } from './useGachaDetailData';
import type { TicketSale } from './useTicketSale';

interface GachaTicketPurchaseDrawerProps {
  open: boolean;
  /**
   * Undefined without a current gacha, which leaves the drawer without rows. Empty entries are
   * skipped.
   */
  plans: CurrentGacha['purchasableGachaTickets'] | undefined;
  /** URL of the ticket's image. */
  picture: string;
  /**
   * Rows wait until isKnown is true.
   */
  purse: GachaDetailData['purse'];
  sale: TicketSale;
}

/** Sells tickets for points. */
export function GachaTicketPurchaseDrawer({ open, plans, picture, purse, sale }: GachaTicketPurchaseDrawerProps) {
  const { t } = useTranslator('gachaDetail');

  // Count and points together form a row's key, so no two plans may share both. Prices are
  // grouped: 1200 is shown as 1,200, and a missing one as 0. The doubled && outranks the margin
  // that Stack sets on its children.
  return (
    <BottomDrawer open={open} onClose={sale.onCancelPurchaseGachaTicket} label={t('buyTicket')}>
      <Typography variant="h5" component="h2" sx={{ textAlign: 'center' }}>
        {t('buyTicket')}
      </Typography>
      <Stack direction="row" spacing={3} sx={{ alignItems: 'center', my: 4 }}>
        <TicketCountBadge ticket={purse.tickets ?? 0} src={picture} />
        <PointDisplay point={purse.formattedBalance} />
        <GetPointsButton size="small" onClick={() => sale.onGetPoints('bottomsheet')} sx={{ '&&': { ml: 'auto' } }}>
          {t('buyPoints')}
        </GetPointsButton>
      </Stack>
      <Stack spacing={3}>
        {plans?.map(
          (plan) =>
            plan && (
              <TicketPlanRow
                key={`${plan.count}:${plan.prepaidPoints}`}
                ticket={plan.displayCount}
                src={picture}
                price={(plan.prepaidPoints ?? 0).toLocaleString('en')}
                isWaiting={!purse.isKnown}
                onClick={() => sale.onChoose(plan)}
              />
            ),
        )}
      </Stack>
      <Stack spacing={2} sx={{ alignItems: 'center', mt: 4 }}>
        <CommercialLawLink />
        <Button variant="text" color="primary" fullWidth onClick={sale.onCancelPurchaseGachaTicket}>
          {t('cancel')}
        </Button>
      </Stack>
    </BottomDrawer>
  );
}
