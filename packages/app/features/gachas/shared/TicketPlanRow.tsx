import ButtonBase from '@mui/material/ButtonBase';
import CircularProgress from '@mui/material/CircularProgress';
import { PointDisplay } from 'morvel-ui';
import { TicketCountPill } from './TicketCountPill';

interface TicketPlanRowProps {
  ticket?: number | null;
  /** The tickets' picture. */
  src?: string;
  /** In points. */
  price: string;
  /** The price may have changed, or earlier tickets may have been paid: nobody knows yet. */
  isWaiting: boolean;
  onClick: () => void;
}

/** So many tickets for so many points. */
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
