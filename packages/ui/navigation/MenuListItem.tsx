import Box from '@mui/material/Box';
import ListItemButton, { type ListItemButtonProps } from '@mui/material/ListItemButton';
import ListItemIcon from '@mui/material/ListItemIcon';
import ListItemText from '@mui/material/ListItemText';
import type { TypographyProps } from '@mui/material/Typography';
import type { ElementType, ReactNode } from 'react';

type MenuListItemProps = Omit<ListItemButtonProps, 'title' | 'children'> & {
  title?: ReactNode;
  subTitle?: ReactNode;
  icon?: ReactNode;
  /** Shown at the right end. It lies beside the row's link, not in it, so that a switch can be used by itself. */
  secondaryAction?: ReactNode;
  /** Room at both sides, where the page has another margin than menus. */
  px?: number | { xs: number; md: number };
  primaryTypographyProps?: TypographyProps;
  secondaryTypographyProps?: TypographyProps;
  component?: ElementType;
  /** A route's path: the row then leads there. */
  href?: string;
  target?: string;
  rel?: string;
};

/** Sets `role="listitem"` only in a list, since rows are also used outside of lists. */
function announceInList(row: HTMLElement | null) {
  if (row?.parentElement?.matches('ul, ol')) row.setAttribute('role', 'listitem');
}

export function MenuListItem({
  title,
  subTitle,
  icon,
  secondaryAction,
  px: paddingX = { xs: 6, md: 7 },
  primaryTypographyProps,
  secondaryTypographyProps,
  sx = [],
  ...button
}: MenuListItemProps) {
  const columns = icon ? 'auto minmax(0, 1fr)' : 'minmax(0, 1fr)';
  return (
    <Box
      ref={announceInList}
      sx={{ display: 'grid', gridTemplateColumns: secondaryAction ? `${columns} auto` : columns, columnGap: '16px' }}
    >
      <ListItemButton
        {...button}
        sx={[
          {
            // Spans all columns, so that background and divider run on below the action.
            gridArea: '1 / 1 / 2 / -1',
            display: 'grid',
            gridTemplateColumns: 'subgrid',
            alignItems: 'center',
            boxSizing: 'border-box',
            minHeight: { xs: 48, md: 56 },
            px: paddingX,
            py: { xs: 2, md: 4 },
          },
          sx,
        ].flat()}
      >
        {icon && <ListItemIcon>{icon}</ListItemIcon>}
        <ListItemText
          primary={title}
          secondary={subTitle}
          sx={{ m: 0, overflowWrap: 'anywhere' }}
          slotProps={{
            // Variants like "h6" would render a heading.
            primary: { variant: 'body2', component: 'span', ...primaryTypographyProps },
            secondary: { variant: 'subtitle2', component: 'span', ...secondaryTypographyProps },
          }}
        />
      </ListItemButton>
      {secondaryAction && (
        <Box
          sx={{
            gridArea: '1 / -2',
            alignSelf: 'center',
            zIndex: 1,
            pr: paddingX,
            // A tap beside its buttons and links goes to the row.
            pointerEvents: 'none',
            '& :is(a, button, label, input, [role="button"])': { pointerEvents: 'auto' },
          }}
        >
          {secondaryAction}
        </Box>
      )}
    </Box>
  );
}
