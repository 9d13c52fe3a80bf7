/*
 * Draws one ticket plan as a single wide button, with the ticket count on the left and the price
 * in points on the right. It buys nothing itself and only reports the press.
 */
import ButtonBase from '@mui/material/ButtonBase';
import { PointDisplay } from 'morvel-ui';
import type { GachaTicketConnectionFragment } from '~/data/documents/fragments/GachaTicketConnection.generated';
import { TicketCountPill } from '../shared/TicketCountPill';
import type { TicketPlanRowFragment } from './GachaTicketPurchase.generated';

interface TicketPlanRowProps {
  plan: TicketPlanRowFragment;
  /**
   * May be missing while the ticket is unknown; the pill then gets an empty picture address and
   * the row still works.
   */
  gachaTicket?: GachaTicketConnectionFragment | null;
  onClick: () => void;
}

/** So many tickets for so many points. */
export function TicketPlanRow({ plan, gachaTicket, onClick }: TicketPlanRowProps) {
  // The pill's own background is cleared so that the grey of the row shows through.
  return (
    <ButtonBase
      onClick={onClick}
      sx={{
        display: 'flex',
        justifyContent: 'space-between',
        width: '100%',
        height: 56,
        mt: 4,
        pl: 7,
        pr: 5,
        borderRadius: 2,
        bgcolor: 'grey.50',
      }}
    >
      <TicketCountPill
        ticket={plan.displayCount}
        src={gachaTicket?.thumbnails?.standard?.smallUri ?? ''}
        sx={{ bgcolor: 'transparent' }}
      />
      <PointDisplay point={plan.formattedPrepaidPoint ?? '0'} />
    </ButtonBase>
  );
}
