/*
 * Draws one square of the login bonus stamp card: a day label on the top edge, an icon for the
 * kind of bonus, its amount, and a stamp once the day is cleared. The square of the current day
 * also scrolls the card to itself when it is mounted.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { GachaTicketThumbnail, Icons } from 'morvel-ui';
import { StorageImage } from '~/core/widgets/StorageImage';
import { useTranslator } from '~/locales/useTranslator';
import type { BonusElementFragment } from './LoginBonus.generated';

interface BonusStampCellProps {
  bonus: BonusElementFragment;
  isClear: boolean;
  isToday: boolean;
}

/** Scrolls the stamp card to its current day. `scrollIntoView` would move the dialog, too. */
function scrollCardTo(cell: HTMLElement | null) {
  // `offsetParent` is the nearest positioned ancestor, so the scrolling card must be positioned to
  // be found here. React passes null when the cell is removed, and then nothing happens.
  const card = cell?.offsetParent;
  // Brings the cell's top edge to the middle of the card: with an offset of 300 and a card 200
  // high, `scrollTop` becomes 200. For the first rows the result can be negative, which the
  // browser treats as 0.
  if (card) card.scrollTop = cell.offsetTop - card.clientHeight / 2;
}

/** A day of the stamp card, with what it gives. */
export function BonusStampCell({ bonus, isClear, isToday }: BonusStampCellProps) {
  const { t } = useTranslator('consecutiveLoginBonus');
  const { type, bonusKey, metadata } = bonus;
  // Tickets are counted in `count`, any other bonus in `point`. Where this is 0 or missing, no
  // amount is shown; the `!!` below keeps React from printing a bare 0.
  const count = type === 'gachaTicket' ? metadata?.count : metadata?.point;

  // The ref is a function of the module, so it stays the same between renders and React doesn't
  // call it again on each one. An inline function would scroll the card back whenever the cell
  // renders.
  return (
    <Box
      ref={isToday ? scrollCardTo : undefined}
      sx={{ ...cell, bgcolor: isClear ? 'rgba(0, 0, 0, 0.5)' : 'white', borderColor: isToday ? 'bonus.main' : 'transparent' }}
    >
      <Typography
        component="span"
        sx={{ ...chip, ...(isToday ? { bgcolor: 'bonus.main', color: 'black' } : { bgcolor: 'black', color: 'white' }) }}
      >
        {t('day', { day: bonusKey })}
      </Typography>
      {type === 'gachaTicket' && (
        <Box sx={{ width: 20, height: 20 }}>
          <GachaTicketThumbnail src={metadata?.gachaTicket?.thumbnails?.standard?.smallUri ?? undefined} />
        </Box>
      )}
      {type === 'point' && <Icons.Point fontSize="small" />}
      {!!count && (
        <Typography
          component="span"
          sx={{ position: 'absolute', bottom: 1, insetInline: 0, fontSize: 9, lineHeight: 1, color: isClear ? 'white' : 'black' }}
        >
          ×{count}
        </Typography>
      )}
      {isClear && (
        <StorageImage
          target="common"
          src="images/bonus/clearStamp.png"
          alt="✓"
          width={36}
          height={36}
          style={{ position: 'absolute' }}
        />
      )}
    </Box>
  );
}

/**
 * `relative` makes the cell the reference for the label, the amount and the stamp, which are all
 * placed absolutely.
 */
const cell = {
  position: 'relative',
  display: 'grid',
  placeItems: 'center',
  boxSizing: 'border-box',
  width: 40,
  height: 40,
  border: '1px solid',
  borderRadius: '4px',
} as const;

/**
 * Sits across the cell's top border. `left` together with the shift by half its own width centres
 * it, however long the translated day is.
 */
const chip = {
  position: 'absolute',
  top: -6,
  left: '50%',
  transform: 'translateX(-50%)',
  zIndex: 1,
  px: '4px',
  borderRadius: '6px',
  fontSize: 8,
  fontWeight: 'bold',
  lineHeight: '12px',
  whiteSpace: 'nowrap',
} as const;
