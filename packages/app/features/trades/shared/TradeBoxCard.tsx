/*
 * Draws a trade as one card that is a single link: the status chip, the parties, the items and the
 * date. The chip is placed against the card's top edge and overlaps it by 10px. Since memo
 * compares props shallowly, a list has to pass the same trade object again for an unchanged card
 * to be skipped.
 */
import Card from '@mui/material/Card';
import CardActionArea from '@mui/material/CardActionArea';
import Typography from '@mui/material/Typography';
import { memo } from 'react';
import { useLoginGuard } from '~/core/loginPrompt/useLoginGuard';
import { cardStyle } from '~/core/widgets/cardStyle';
import type { TradeBoxFragment } from './TradeBox.generated';
import { TradeItemsRow } from './TradeItemsRow';
import { TradePartiesRow } from './TradePartiesRow';
import { TradeStatusChip } from './TradeStatusChip';

interface TradeBoxCardProps {
  /**
   * A single trade, in spite of the plural.
   */
  trades: TradeBoxFragment;
  fullWidth?: boolean;
  imgSize?: 'small' | 'x-small';
  href: string;
  /** Empty for guests. */
  myUserId: string;
}

/** A trade in a list; the whole card leads to it. Memoized for long lists: rendered again only when it changes. */
export const TradeBoxCard = memo(function TradeBoxCard(props: TradeBoxCardProps) {
  const { trades, fullWidth = false, imgSize = 'small', href, myUserId } = props;
  // handleLoginModal is called during rendering, and what it returns becomes the click handler
  // beside the href.
  const { handleLoginModal } = useLoginGuard();
  return (
    <Card sx={cardStyle(fullWidth)}>
      <CardActionArea href={href} onClick={handleLoginModal()} sx={{ p: 4, borderRadius: 'inherit' }}>
        <TradeStatusChip status={trades.status} sx={{ position: 'absolute', bottom: 'calc(100% - 10px)', left: 20, zIndex: 1 }} />
        <TradePartiesRow trade={trades} />
        <TradeItemsRow trade={trades} myUserId={myUserId} imgSize={imgSize} source="smallUri" />
        <Typography variant="caption" component="p" sx={{ mt: 2, textAlign: 'right', color: 'text.secondary' }}>
          {trades.formattedCreatedAt}
        </Typography>
      </CardActionArea>
    </Card>
  );
});
