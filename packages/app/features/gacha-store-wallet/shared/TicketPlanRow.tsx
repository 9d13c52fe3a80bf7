/*
 * Draws one ticket plan as a button, with the ticket count on the left and its price in points on
 * the right.
 */
import ButtonBase from '@mui/material/ButtonBase';
import { PointDisplay } from 'morvel-ui';
import { TicketCountPill } from './TicketCountPill';

interface TicketPlanRowProps {
  /**
   * A missing count is shown as 0.
   */
  ticket?: number | null;
  /** The tickets' picture. */
  src?: string;
  /** In points. */
  price: string;
  onClick: () => void;
}

/** So many tickets for so many points. */
export function TicketPlanRow({ ticket, src, price, onClick }: TicketPlanRowProps) {
  return (
    <ButtonBase onClick={onClick} sx={row}>
      <TicketCountPill ticket={ticket ?? 0} src={src} sx={{ bgcolor: 'transparent' }} />
      <PointDisplay point={price} />
    </ButtonBase>
  );
}

/**
 * The wider left padding leaves room for the ticket picture, which hangs out of its pill.
 */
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
