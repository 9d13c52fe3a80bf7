import Box from '@mui/material/Box';
import { styleMixins } from '~/core/theme/styleMixins';
import { BonusStampCell } from './BonusStampCell';
import type { StampCard } from './stampCard';

/** The whole stamp card, five days to a row. */
export const BonusStampGrid = ({ bonuses, todayTargetDate, loginBonusUser }: Omit<StampCard, 'id'>) => (
  <Box sx={grid}>
    {bonuses?.map((bonus, index) => (
      <BonusStampCell
        key={bonus.bonusKey}
        bonus={bonus}
        // Stamps fill the card from its first day on, whichever days they were given for.
        isClear={index < (loginBonusUser?.obtainedBonuses?.length ?? 0)}
        isToday={Number(bonus.bonusKey) === todayTargetDate}
      />
    ))}
  </Box>
);

const grid = {
  display: 'grid',
  gridTemplateColumns: 'repeat(5, 1fr)',
  alignContent: 'start',
  justifyItems: 'center',
  rowGap: '14px',
  boxSizing: 'border-box',
  width: '100%',
  height: 250,
  pt: '8px',
  // Makes it the cells' `offsetParent`, which scrolls to the current day.
  position: 'relative',
  overflowY: 'auto',
  ...styleMixins.hideScrollbar(),
} as const;
