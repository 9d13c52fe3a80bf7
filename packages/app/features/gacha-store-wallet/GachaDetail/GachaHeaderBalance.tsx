/*
 * Picks the header's balance by the shown gacha's roll type: a pill with points for prepaid_point,
 * otherwise a chip with the ticket count and, if tickets are on sale, a button that opens the
 * ticket drawer.
 */
import Box from '@mui/material/Box';
import { EmphasizedNumber, GachaTicketThumbnail } from 'morvel-ui';
import { GetMoreButton } from '../shared/GetMoreButton';
import { PointBalancePill } from '../shared/PointBalancePill';
import type { GachaDetailProps } from './GachaDetailTemplate';

/** What the shown gacha is paid with, and the way to more of it. */
export function GachaHeaderBalance({ state, onOpenTicketDrawer }: Pick<GachaDetailProps, 'state' | 'onOpenTicketDrawer'>) {
  const { currentUser, currentGacha, gachaTicket, prepaidPointBalance, ticket } = state;
  // A guest has no balance, and without a gacha it isn't known which of the two to show.
  if (!currentUser || !currentGacha) return null;
  if (currentGacha.gachaRollType === 'prepaid_point') {
    return <PointBalancePill point={prepaidPointBalance?.formattedPrepaidPointBarance ?? ''} />;
  }
  return (
    <GachaTicketBalanceChip
      ticket={ticket}
      isPurchasable={!!gachaTicket?.isPurchasable}
      onPurchase={onOpenTicketDrawer}
      src={gachaTicket?.thumbnails?.standard?.smallUri ?? ''}
    />
  );
}

interface GachaTicketBalanceChipProps {
  /**
   * Undefined until the server has told the count, which keeps "not known yet" apart from a real
   * 0.
   */
  ticket?: number;
  isPurchasable: boolean;
  onPurchase: () => void;
  src: string;
}

function GachaTicketBalanceChip({ ticket, isPurchasable, onPurchase, src }: GachaTicketBalanceChipProps) {
  return (
    <Box sx={chip}>
      <Box sx={{ position: 'absolute', left: -12, width: 36, height: 32 }}>
        <GachaTicketThumbnail src={src} />
      </Box>
      <EmphasizedNumber variant="subtitle1">{ticket}</EmphasizedNumber>
      {isPurchasable && <GetMoreButton onClick={onPurchase} />}
    </Box>
  );
}

/**
 * The relative position makes the chip the frame for the thumbnail, which sticks out 12px on its
 * left.
 */
const chip = {
  position: 'relative',
  display: 'flex',
  flexShrink: 0,
  alignItems: 'center',
  justifyContent: 'center',
  width: 88,
  height: 20,
  borderRadius: 5,
  bgcolor: 'grey.100',
} as const;
