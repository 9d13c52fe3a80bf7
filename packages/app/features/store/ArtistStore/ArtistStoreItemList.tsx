/*
 * Shows an artist's items under a heading with a sort menu. The chosen order is held here and
 * passed to StoreItemHits, so picking an entry closes the menu and gives the list its new order in
 * one go.
 */
import Menu from '@mui/material/Menu';
import MenuItem from '@mui/material/MenuItem';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { IconButton } from 'morvel-ui';
import { useState } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { StoreItemHits } from '../shared/StoreItemHits';
import type { StoreOrder } from '../shared/useStoreSearch';

/**
 * The first entry has no order value. It equals the initial state, so this entry is marked as
 * chosen before the fan has picked anything. The label serves as the key, since `order` can be
 * undefined.
 */
const orders = [
  { order: undefined, label: 'newArrivalOrder' },
  { order: 'price_asc', label: 'cheapestFirst' },
  { order: 'price_desc', label: 'highestFirst' },
] as const;

/** All that is for sale, in the order that the fan chooses. */
export function ArtistStoreItemList({ artistId }: { artistId: string }) {
  const { t } = useTranslator('artistStore');
  const [chosen, setChosen] = useState<StoreOrder>();
  // Doubles as the open flag: the menu is open while it has an element to hang from, and null
  // closes it.
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);

  function choose(order: StoreOrder | undefined) {
    // Closing comes with each choice, even when the same order is picked again and the list stays
    // as it is.
    setAnchor(null);
    setChosen(order);
  }

  return (
    <>
      <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'space-between', py: 2 }}>
        <Typography variant="h5" component="h2">
          {t('itemsForSale')}
        </Typography>
        <IconButton.Slider
          size="medium"
          edge="end"
          aria-haspopup="menu"
          aria-expanded={!!anchor}
          onClick={({ currentTarget }) => setAnchor(currentTarget)}
        />
      </Stack>
      <Menu anchorEl={anchor} open={!!anchor} onClose={() => setAnchor(null)} slotProps={{ paper: { sx: { width: 200 } } }}>
        {orders.map(({ order, label }) => (
          <MenuItem
            key={label}
            role="menuitemradio"
            aria-checked={order === chosen}
            selected={order === chosen}
            onClick={() => choose(order)}
          >
            {t(label)}
          </MenuItem>
        ))}
      </Menu>
      <StoreItemHits artistId={artistId} order={chosen} />
    </>
  );
}
