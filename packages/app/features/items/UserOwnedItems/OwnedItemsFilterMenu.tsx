/*
 * Shows the chosen option on a text button and opens a menu below it to pick another. The choice
 * is kept here and reported to the parent by its index.
 */
import Box from '@mui/material/Box';
import Menu from '@mui/material/Menu';
import MenuItem from '@mui/material/MenuItem';
import { useId, useState } from 'react';
import { Button, Icons } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';

/**
 * Translation keys in `userOwnedItems`. The position of a key is the index given to `onFilter`, so
 * reordering changes what callers receive.
 */
const options = ['filterProcedure'] as const;

export function OwnedItemsFilterMenu({ onFilter }: { onFilter: (index: number) => void }) {
  const { t } = useTranslator('userOwnedItems');
  const menuId = useId();
  const [chosen, setChosen] = useState(0);
  // Doubles as the open flag: the menu is open while it holds the clicked button and closed when
  // it is null.
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);

  // Picking the current option again still calls `onFilter`.
  function choose(index: number) {
    setChosen(index);
    setAnchor(null);
    onFilter(index);
  }

  return (
    <Box sx={{ display: 'flex', justifyContent: 'flex-end', pb: 2 }}>
      <Button
        variant="text"
        color="inherit"
        endIcon={<Icons.DownArrow />}
        aria-haspopup="menu"
        aria-expanded={!!anchor}
        aria-controls={anchor ? menuId : undefined}
        onClick={({ currentTarget }) => setAnchor(currentTarget)}
      >
        {t(options[chosen] ?? options[0])}
      </Button>
      <Menu id={menuId} anchorEl={anchor} open={!!anchor} onClose={() => setAnchor(null)}>
        {options.map((option, index) => (
          <MenuItem key={option} selected={index === chosen} onClick={() => choose(index)}>
            {t(option)}
          </MenuItem>
        ))}
      </Menu>
    </Box>
  );
}
