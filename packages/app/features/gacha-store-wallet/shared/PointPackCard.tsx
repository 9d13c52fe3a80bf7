/*
 * Draws one pack as a full-width button with its points, its description and its price in yen. The
 * description takes the free space in the middle, which pushes the price to the right edge.
 */
import ButtonBase from '@mui/material/ButtonBase';
import Typography from '@mui/material/Typography';
import { PointDisplay } from 'morvel-ui';
import type { PointPack } from './pointPacks';

/**
 * Shared by points and price, and built once for all cards. It groups digits, so 12000 reads
 * 12,000.
 */
const yen = new Intl.NumberFormat('ja-JP');

/** A pack to tap: so many points for so much money. */
export function PointPackCard({ pack, onClick }: { pack: PointPack; onClick: () => void }) {
  return (
    <ButtonBase
      onClick={onClick}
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
      <Typography variant="caption" sx={{ flex: 1, color: 'primary.main' }}>
        {pack.description}
      </Typography>
      <Typography variant="subtitle1">{`¥${yen.format(pack.price)}`}</Typography>
    </ButtonBase>
  );
}
