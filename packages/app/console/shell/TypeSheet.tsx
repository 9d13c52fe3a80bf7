/*
 * Draws a drawer with a title, one row for each type and a cancel row. The parent owns `open`, and
 * both a choice and the cancel row ask it to close through `onClose`.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { Divider, MenuDrawer, MenuListItem } from 'morvel-ui';
import type { ComponentType } from 'react';

/**
 * Labels serve as React keys too, so two entries of `types` must not share one.
 */
interface TypeSheetProps {
  open: boolean;
  onClose: () => void;
  /**
   * Used twice: as the visible heading and as the accessible name of the drawer.
   */
  title: string;
  /** Each leads to a screen, or does something here. */
  types: { label: string; Icon: ComponentType; href?: string; onClick?: () => void }[];
  cancelText: string;
}

/** Lets the artist choose what type of thing to create. */
export const TypeSheet = ({ open, onClose, title, types, cancelText }: TypeSheetProps) => (
  <MenuDrawer open={open} onClose={onClose} slotProps={{ paper: { 'aria-label': title } }}>
    <Typography variant="h6" component="h2" sx={{ p: 4, textAlign: 'center' }}>
      {title}
    </Typography>
    <Divider />
    <Box component="ul" sx={{ m: 0, p: 0, listStyle: 'none' }}>
      {types.map(({ label, Icon, href, onClick }) => (
        <MenuListItem
          key={label}
          icon={<Icon />}
          title={label}
          href={href}
          onClick={() => {
            // Runs for rows with an `href` as well, and before the row's own action, so whatever
            // that opens comes after the request to close.
            onClose();
            onClick?.();
          }}
          sx={{ minHeight: { xs: 52, md: 52 } }}
        />
      ))}
    </Box>
    <Divider />
    <MenuListItem
      title={cancelText}
      onClick={onClose}
      primaryTypographyProps={{ color: 'primary', sx: { textAlign: 'center' } }}
    />
  </MenuDrawer>
);
