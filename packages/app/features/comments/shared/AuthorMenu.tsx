import Divider from '@mui/material/Divider';
import List from '@mui/material/List';
import Typography from '@mui/material/Typography';
import { MenuDrawer, MenuListItem } from 'morvel-ui';
import { useId } from 'react';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useLoginGuard } from '~/core/loginPrompt/useLoginGuard';
import { useTranslator } from '~/locales/useTranslator';

export interface AuthorMenuProps {
  open: boolean;
  onClose: () => void;
  /** The author's name. */
  name: string | null | undefined;
  /** The text of the last entry, which only closes the menu. */
  cancelText?: string;
  /** The menu closes once an action has succeeded. After a failure it stays open; the screen shows the error. */
  entries: { label: string; act: (() => Promise<unknown>) | undefined }[];
}

/** The menu of a post, thread or comment, headed by the name of its author. */
export function AuthorMenu({ open, onClose, name, cancelText, entries }: AuthorMenuProps) {
  const { t } = useTranslator('postDetail');
  const { handleLoginModal } = useLoginGuard();
  const titleId = useId();

  const [run] = useAsyncAction(
    async (act: () => Promise<unknown>) => {
      await act();
      onClose();
    },
    { open },
  );

  return (
    <MenuDrawer
      open={open}
      onClose={onClose}
      slotProps={{ paper: { role: 'dialog', 'aria-modal': true, 'aria-labelledby': titleId } }}
    >
      <Typography
        id={titleId}
        variant="h5"
        component="h2"
        noWrap
        sx={{ flexShrink: 0, px: 6, pt: 5, pb: 3, textAlign: 'center' }}
      >
        {name}
      </Typography>
      <Divider />
      <List>
        {entries.map(({ label, act }) => (
          <MenuListItem key={label} title={label} onClick={handleLoginModal(() => act && run(act).catch(() => undefined))} />
        ))}
        <MenuListItem title={cancelText ?? t('cancel')} onClick={onClose} />
      </List>
    </MenuDrawer>
  );
}
