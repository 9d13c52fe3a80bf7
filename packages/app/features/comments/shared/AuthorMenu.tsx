import Divider from '@mui/material/Divider';
import List from '@mui/material/List';
import Typography from '@mui/material/Typography';
import { MenuDrawer, MenuListItem } from 'morvel-ui';
import { useId, useState } from 'react';
import { ConfirmDialog } from '~/core/forms/ConfirmDialog';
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
  /** The menu closes once an action has succeeded. The screen shows the error of one that failed. */
  entries: {
    label: string;
    act: (() => Promise<unknown>) | undefined;
    /** A confirmation dialog then replaces the menu. For one entry at most. */
    needsConfirmation?: boolean;
  }[];
}

/** The menu of a post, thread or comment, headed by the name of its author. */
export function AuthorMenu({ open, onClose, name, cancelText, entries }: AuthorMenuProps) {
  const { t } = useTranslator('postDetail');
  const { handleLoginModal } = useLoginGuard();
  const titleId = useId();
  const [isConfirming, setConfirming] = useState(false);
  const toConfirm = entries.find(({ needsConfirmation }) => needsConfirmation);
  const cancel = cancelText ?? t('cancel');

  const [run] = useAsyncAction(
    async (act: () => Promise<unknown>) => {
      await act();
      onClose();
    },
    { open },
  );

  function close() {
    setConfirming(false);
    onClose();
  }

  return (
    <>
      <MenuDrawer
        open={open && !isConfirming}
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
          {entries.map(({ label, act, needsConfirmation }) => (
            <MenuListItem
              key={label}
              title={label}
              onClick={handleLoginModal(() => (needsConfirmation ? setConfirming(true) : act && run(act).catch(() => undefined)))}
            />
          ))}
          <MenuListItem title={cancel} onClick={onClose} />
        </List>
      </MenuDrawer>
      {toConfirm && (
        <ConfirmDialog
          open={open && isConfirming}
          onClose={close}
          title={toConfirm.label}
          content={name}
          cancelText={cancel}
          confirmText={toConfirm.label}
          onConfirm={async () => {
            await toConfirm.act?.();
            close();
          }}
          // The screen has shown it.
          onError={() => undefined}
        />
      )}
    </>
  );
}
