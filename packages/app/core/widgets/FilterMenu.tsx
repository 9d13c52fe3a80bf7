/*
 * Shows the chosen label on a button that opens a menu of all labels. The choice belongs to the
 * parent, which gets the new index through onChange and passes it back as `value`; only whether
 * the menu is open is kept here.
 */
import Menu from '@mui/material/Menu';
import MenuItem from '@mui/material/MenuItem';
import { Button, Icons } from 'morvel-ui';
import { useId, useState } from 'react';

interface FilterMenuProps {
  /**
   * The labels are also the keys of the entries, so no two may be equal.
   */
  labels: readonly string[];
  /** Index of the chosen entry. */
  value: number;
  onChange: (index: number) => void;
}

/** A drop-down menu at a list's upper right, to filter or sort it. */
export function FilterMenu({ labels, value, onChange }: FilterMenuProps) {
  const id = useId();
  // The button while the menu is open, else null. It both opens the menu and tells it where to
  // appear.
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);

  function choose(index: number) {
    setAnchor(null);
    onChange(index);
  }

  return (
    <>
      <Button
        variant="text"
        color="inherit"
        endIcon={<Icons.DownArrow />}
        aria-haspopup="menu"
        aria-expanded={!!anchor}
        aria-controls={anchor ? id : undefined}
        onClick={({ currentTarget }) => setAnchor(currentTarget)}
        sx={{ display: 'flex', ml: 'auto', mb: 2 }}
      >
        {labels[value]}
      </Button>
      <Menu id={id} anchorEl={anchor} open={!!anchor} onClose={() => setAnchor(null)} slotProps={{ paper: { sx: paper } }}>
        {labels.map((label, index) => (
          <MenuItem key={label} selected={index === value} onClick={() => choose(index)}>
            {label}
          </MenuItem>
        ))}
      </Menu>
    </>
  );
}

const paper = { minWidth: 200, bgcolor: 'grey.100' } as const;
