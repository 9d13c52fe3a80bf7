/*
 * Renders a pack as one wide button with its points, description and price. While isWaiting is
 * set, the button is disabled and a spinner hides the price, so nobody chooses by an old one.
 */
import ButtonBase from '@mui/material/ButtonBase';
import CircularProgress from '@mui/material/CircularProgress';
import Typography from '@mui/material/Typography';
import { PointDisplay } from 'morvel-ui';
import type { PointPack } from './pointPacks';

/**
 * Formats both points and prices: 12000 becomes "12,000", and the price gets its yen sign
 * separately.
 */
const yen = new Intl.NumberFormat('ja-JP');

interface PointPackCardProps {
  pack: PointPack;
  /** The price is being fetched again, since it may have changed. */
  isWaiting?: boolean;
  onClick: () => void;
}

/** A button for a pack of points, with its price. */
export function PointPackCard({ pack, isWaiting, onClick }: PointPackCardProps) {
  // Where isWaiting is left out, as in PointChargeSheet, the button is enabled from the start.
  return (
    <ButtonBase
      onClick={onClick}
      disabled={isWaiting}
      aria-busy={isWaiting}
      sx={{
        display: 'flex',
        gap: 3,
        width: '100%',
        minHeight: 56,
        px: 5,
        py: 3,
        borderRadius: 2,
        bgcolor: 'grey.50',
        textAlign: 'left',
      }}
    >
      <PointDisplay point={yen.format(pack.points)} />
      <Typography variant="caption" sx={{ flex: 1, color: 'primary.main', overflowWrap: 'anywhere' }}>
        {pack.description}
      </Typography>
      {isWaiting ? (
        <CircularProgress size={20} color="inherit" />
      ) : (
        <Typography variant="subtitle1">{`¥${yen.format(pack.price)}`}</Typography>
      )}
    </ButtonBase>
  );
}
