/*
 * Picks the header's balance by roll type: prepaid_point goes to the shared point pill, anything
 * else to the ticket chip defined here. Points arrive as formatted text, tickets as a plain
 * number.
 */
import Box from '@mui/material/Box';
import { EmphasizedNumber, GachaTicketThumbnail } from 'morvel-ui';
import { GetMoreButton } from '~/features/wallet/shared/GetMoreButton';
import { PointBalancePill } from '~/features/wallet/shared/PointBalancePill';
import { useTranslator } from '~/locales/useTranslator';
import type { CurrentGacha } from './useCurrentGacha';
import type { GachaDetailData } from './useGachaDetailData';

interface GachaHeaderBalanceProps {
  type: CurrentGacha['gachaRollType'];
  purse: GachaDetailData['purse'];
  gachaTicket: GachaDetailData['gachaTicket'];
  /**
   * One of two conditions for the button that gets more tickets. The ticket itself must be
   * purchasable too, and one that hasn't loaded counts as not purchasable.
   */
  sellsTickets: boolean;
  onClickGachaTicket: () => void;
}

/** The balance that pays for the current gacha, in points or tickets, with a button to get more. */
export function GachaHeaderBalance({ type, purse, gachaTicket, sellsTickets, onClickGachaTicket }: GachaHeaderBalanceProps) {
  if (type === 'prepaid_point') return <PointBalancePill point={purse.formattedBalance} />;
  return (
    <GachaTicketBalanceChip
      ticket={purse.tickets}
      isPurchasable={sellsTickets && !!gachaTicket?.isPurchasable}
      onPurchase={onClickGachaTicket}
      src={gachaTicket?.thumbnails?.standard?.smallUri ?? ''}
    />
  );
}

interface GachaTicketBalanceChipProps {
  /**
   * Passed on as it is when undefined, and not replaced by 0 as in the purchase drawer.
   */
  ticket?: number;
  isPurchasable: boolean;
  onPurchase: () => void;
  src: string;
}

function GachaTicketBalanceChip({ ticket, isPurchasable, onPurchase, src }: GachaTicketBalanceChipProps) {
  const { t } = useTranslator('iconButton');
  return (
    <Box sx={chip}>
      <Box role="img" aria-label={t('Ticket')} sx={{ position: 'absolute', left: -12, width: 36, height: 32 }}>
        <GachaTicketThumbnail src={src} />
      </Box>
      <EmphasizedNumber variant="subtitle1">{ticket}</EmphasizedNumber>
      {isPurchasable && <GetMoreButton onClick={onPurchase} />}
    </Box>
  );
}

/**
 * The 36 px wide ticket image hangs 12 px over the left edge: position relative anchors it and the
 * left margin makes room. The side padding is there for the 24 px that reach inside.
 */
const chip = {
  position: 'relative',
  display: 'flex',
  flexShrink: 0,
  alignItems: 'center',
  justifyContent: 'center',
  minWidth: 88,
  height: 20,
  ml: 3,
  px: 6,
  borderRadius: 5,
  bgcolor: 'grey.100',
} as const;
