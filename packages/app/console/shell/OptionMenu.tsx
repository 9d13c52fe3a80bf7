/*
 * Draws a button and the menu that it opens. A click stores the button as the anchor, which both
 * places the menu and marks it as open; closing the menu or choosing an option clears it.
 */
import Menu from '@mui/material/Menu';
import MenuItem from '@mui/material/MenuItem';
import { IconButton } from 'morvel-ui';
import { type ReactNode, useState } from 'react';

interface Option {
  label: ReactNode;
  /**
   * Its result is ignored, so a returned promise is not awaited.
   */
  onSelect: () => unknown;
  disabled?: boolean;
}

/** The button with three dots in a header, and its menu of actions for what the screen shows. */
export function OptionMenu({ options }: { options: Option[] }) {
  // Null means closed, so no separate flag can disagree with the anchor.
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);

  return (
    <>
      <IconButton.More
        edge="end"
        color="white"
        aria-haspopup="menu"
        aria-expanded={!!anchor}
        onClick={({ currentTarget }) => setAnchor(currentTarget)}
      />
      <Menu
        open={!!anchor}
        anchorEl={anchor}
        onClose={() => setAnchor(null)}
        anchorOrigin={{ vertical: 'bottom', horizontal: 'right' }}
        transformOrigin={{ vertical: 'top', horizontal: 'right' }}
      >
        {options.map(({ label, onSelect, disabled }, index) => (
          <MenuItem
            key={index}
            disabled={disabled}
            onClick={() => {
              // Closes first, so the menu goes away even if the action throws.
              setAnchor(null);
              onSelect();
            }}
            sx={{ minWidth: 200 }}
          >
            {label}
          </MenuItem>
        ))}
      </Menu>
    </>
  );
}
