/*
 * Lays out the visible tiles in a grid of four equal columns, each a round icon above its label. A
 * tile renders as a link or a button, depending on whether it has an address.
 */
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import Typography from '@mui/material/Typography';
import type { ComponentType } from 'react';

interface MenuTile {
  /**
   * Also the tile's React key, so no two visible tiles may share one.
   */
  label: string;
  Icon: ComponentType;
  /** Without an address the tile is a button, which calls `onClick`. */
  href?: string;
  /**
   * Passed on to links too, where it runs before the browser follows the address.
   */
  onClick?: () => void;
  /**
   * A hidden tile leaves no gap, as the later ones move up.
   */
  hidden?: boolean;
}

/** The shortcuts of a side menu, four to a row. */
export const MenuTiles = ({ tiles }: { tiles: MenuTile[] }) => (
  <Box sx={{ display: 'grid', gridTemplateColumns: 'repeat(4, minmax(0, 1fr))', rowGap: 4, px: 4, py: 5 }}>
    {tiles
      .filter(({ hidden }) => !hidden)
      .map(({ label, Icon, href, onClick }) => (
        <ButtonBase
          key={label}
          {...(href && { href })}
          onClick={onClick}
          sx={{ flexDirection: 'column', justifyContent: 'flex-start', borderRadius: 1 }}
        >
          <Box
            sx={{ display: 'grid', placeItems: 'center', width: 44, height: 44, mb: 1, borderRadius: '50%', bgcolor: 'grey.100' }}
          >
            <Icon />
          </Box>
          <Typography variant="subtitle2" component="span" sx={{ textAlign: 'center' }}>
            {label}
          </Typography>
        </ButtonBase>
      ))}
  </Box>
);
