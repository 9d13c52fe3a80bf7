import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import type { GachaRollAlgorithm } from '~/data/types/schema.generated';
import type { GachaItemsConnectionFragment } from './GachaItemList.generated';

interface GachaItemRowProps {
  node: GachaItemsConnectionFragment;
  rollAlgorithm?: GachaRollAlgorithm | null;
}

/** An item that the gacha can give: with its number of copies where the stock is limited, else with its share of the draws. */
export function GachaItemRow({ node: { item, count, weight }, rollAlgorithm }: GachaItemRowProps) {
  return (
    <Box sx={rowStyle}>
      <Box
        component="img"
        src={item?.thumbnail?.front?.smallUri ?? undefined}
        alt=""
        loading="lazy"
        sx={{ flexShrink: 0, width: 48, height: 76, objectFit: 'cover', bgcolor: 'grey.100' }}
      />
      <Typography variant="overline" sx={{ minWidth: 0, overflowWrap: 'anywhere' }}>
        {item?.title}
      </Typography>
      <Typography variant="overline" sx={{ flexShrink: 0, ml: 'auto' }}>
        {rollAlgorithm === 'limited' ? count : weight}
      </Typography>
    </Box>
  );
}

export const rowStyle = { display: 'flex', alignItems: 'center', columnGap: 4, px: 5 } as const;
