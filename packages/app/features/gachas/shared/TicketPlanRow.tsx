import ButtonBase from '@mui/material/ButtonBase';
import CircularProgress from '@mui/material/CircularProgress';
import { PointDisplay } from 'morvel-ui';
import { TicketCountPill } from './TicketCountPill';

interface TicketPlanRowProps {
  ticket?: number | null;
  /** URL of the ticket's image. */
  src?: string;
  /** In points. */
  price: string;
  /** Prices and balance are being refetched: a price may have changed, or an earlier purchase may have gone through. */
  isWaiting: boolean;
  onClick: () => void;
}

/** A button that offers a number of tickets for points. */
export function TicketPlanRow({ ticket, src, price, isWaiting, onClick }: TicketPlanRowProps) {
  return (
    <ButtonBase onClick={onClick} disabled={isWaiting} aria-busy={isWaiting} sx={row}>
      <TicketCountPill ticket={ticket ?? 0} src={src} sx={{ bgcolor: 'transparent' }} />
      {isWaiting ? <CircularProgress size={20} color="inherit" /> : <PointDisplay point={price} />}
    </ButtonBase>
  );
}

const row = {
  display: 'flex',
  justifyContent: 'space-between',
  width: '100%',
  height: 56,
  pl: 7,
  pr: 5,
  borderRadius: 2,
  bgcolor: 'grey.50',
} as const;
