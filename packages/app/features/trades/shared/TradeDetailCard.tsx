/*
 * Shows a trade's parties and items, and opens an item in a full-screen dialog. A tap on an image
 * hands its side to the state here, and that side both opens the dialog and fills it; closing
 * clears it. The flags let a caller take away the links, the dialog or the lower part.
 */
import Box from '@mui/material/Box';
import Divider from '@mui/material/Divider';
import Typography from '@mui/material/Typography';
import { Fade } from 'morvel-ui';
import { useState } from 'react';
import { FullScreenDialog } from '~/core/frame/FullScreenDialog';
import { ItemDetailCard } from '~/features/items/shared/ItemDetailCard';
import { useTranslator } from '~/locales/useTranslator';
import { TradeItemsRow } from './TradeItemsRow';
import { TradePartiesRow } from './TradePartiesRow';
import { sidesOf, type Trade, type TradeSide } from './tradeSides';
import { isOpen } from './tradeStatus';

interface TradeDetailCardProps {
  trade: Trade;
  /**
   * Passed on to TradeItemsRow, which shows how many copies are owned only if this user is a party
   * of the trade.
   */
  myUserId: string;
  /** The names aren't links. */
  disableClick?: boolean;
  /** The images can't be opened. */
  hiddenDetail?: boolean;
  /**
   * Takes away more than the line: the text about waiting for approval goes with it, even for an
   * open trade.
   */
  hiddenDivider?: boolean;
}

/** A trade in detail: its images open the items, and the names link to the profiles. */
export function TradeDetailCard(props: TradeDetailCardProps) {
  const { trade, myUserId, disableClick = false, hiddenDetail = false, hiddenDivider = false } = props;
  const { t } = useTranslator('myTradeDetail');
  // The side whose item is open; undefined means that the dialog is closed. With hiddenDetail the
  // setter isn't handed to the images, so it stays undefined.
  const [shown, setShown] = useState<TradeSide>();
  // The second side is the one who was asked, and so the one whose approval an open trade waits
  // for.
  const [, candidate] = sidesOf(trade);

  return (
    <>
      <Box sx={{ p: 5 }}>
        <TradePartiesRow trade={trade} linked={!disableClick} />
        <TradeItemsRow
          trade={trade}
          myUserId={myUserId}
          imgSize="small"
          source="mediumUri"
          onOpen={hiddenDetail ? undefined : setShown}
        />
        {trade.formattedCreatedAt && (
          <Typography variant="caption" component="p" sx={{ mt: 2, textAlign: 'right', color: 'text.secondary' }}>
            {trade.formattedCreatedAt}
          </Typography>
        )}
      </Box>
      {!hiddenDivider && (
        <>
          {isOpen(trade.status) && (
            <Typography variant="body2" sx={{ px: 5, pb: 5, textAlign: 'center', overflowWrap: 'anywhere' }}>
              {t('waitingForApproval', { displayName: candidate.user?.displayName ?? '' })}
            </Typography>
          )}
          <Divider />
        </>
      )}
      <FullScreenDialog open={!!shown} onClose={() => setShown(undefined)} title={t('tradeItem')}>
        <Fade in sx={{ px: 5, py: 4 }}>
          <ItemDetailCard
            userItem={{ item: shown?.item, serials: [] }}
            formattedSerialNumber={shown?.serialNumber ?? undefined}
            hiddenSupplementLink
            viewable
          />
        </Fade>
      </FullScreenDialog>
    </>
  );
}
