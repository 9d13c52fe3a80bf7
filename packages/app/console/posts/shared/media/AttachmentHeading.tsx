/*
 * Lays out an icon, a title and a plus button in one row; the title takes up the free width and so
 * pushes the button to the end.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { IconButton } from 'morvel-ui';
import type { ComponentProps, ComponentType } from 'react';

interface AttachmentHeadingProps {
  Icon: ComponentType<{ color?: 'primary' }>;
  title: string;
  /**
   * Callers can only set these three properties; the button's size and edge stay the same for
   * every kind of attachment.
   */
  addButton: Pick<ComponentProps<typeof IconButton.ThinPlus>, 'disabled' | 'onClick' | 'aria-haspopup'>;
}

/** The heading of a post's attachments, with the button that adds one. */
export const AttachmentHeading = ({ Icon, title, addButton }: AttachmentHeadingProps) => (
  <Stack direction="row" spacing={2} sx={{ alignItems: 'center', pb: 3 }}>
    <Icon color="primary" />
    <Typography variant="h5" component="h2" sx={{ flex: 1 }}>
      {title}
    </Typography>
    <IconButton.ThinPlus size="small" edge="end" {...addButton} />
  </Stack>
);
