/*
 * Shows an avatar beside a caption in a row 88 px high, or 104 px from the md width up, padding
 * included.
 */
import Avatar from '@mui/material/Avatar';
import ListItem from '@mui/material/ListItem';
import ListItemAvatar from '@mui/material/ListItemAvatar';
import ListItemText from '@mui/material/ListItemText';
import type { SxProps, Theme } from '@mui/material/styles';
import type { ReactNode } from 'react';

type MenuProfileProps = { avatarUrl?: string; text?: ReactNode; divider?: boolean; sx?: SxProps<Theme> };

export function MenuProfile({ avatarUrl, text, divider, sx = [] }: MenuProfileProps) {
  // A div, because ListItem's default li belongs inside a list. With "pre", line breaks in the
  // text are kept and long lines don't wrap.
  return (
    <ListItem
      component="div"
      divider={divider}
      sx={[{ height: { xs: 88, md: 104 }, p: { xs: 6, md: 7 }, boxSizing: 'border-box' }, sx].flat()}
    >
      <ListItemAvatar>
        <Avatar src={avatarUrl} alt="avatar_url" />
      </ListItemAvatar>
      <ListItemText
        primary={text}
        slotProps={{ primary: { variant: 'caption', color: 'grey.200', sx: { whiteSpace: 'pre' } } }}
      />
    </ListItem>
  );
}
