import Box from '@mui/material/Box';
import Divider from '@mui/material/Divider';
import List from '@mui/material/List';
import { MenuDrawer, MenuListItem } from 'morvel-ui';
import { useEffect, useId, useState } from 'react';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useTranslator } from '~/locales/useTranslator';
import type { LiveComment } from '../shared/stream/comments';
import { CommentHead } from '../shared/widgets/CommentHead';

interface LiveCommentMenuProps {
  /** Undefined: the menu is closed. */
  comment: LiveComment | undefined;
  onClose: () => void;
  onReport: (comment: LiveComment) => Promise<unknown>;
  onBlock: (comment: LiveComment) => Promise<unknown>;
}

/** Reports a comment or blocks its author. The menu shows the comment, since in a crowd another one may have moved under the finger. */
export function LiveCommentMenu({ comment, onClose, onReport, onBlock }: LiveCommentMenuProps) {
  const { t } = useTranslator('liveDetail');
  const nameId = useId();
  const [run] = useAsyncAction(async (act: typeof onReport) => {
    if (comment) await act(comment);
    onClose();
  });
  // Still shown while the menu closes.
  const [shown, setShown] = useState(comment);
  if (comment && comment !== shown) setShown(comment);

  // New comments come meanwhile. If the row got the focus back as usual, the list would scroll up to it and stay there.
  const isOpen = !!comment;
  useEffect(() => {
    const opener = isOpen && document.activeElement;
    return () => {
      if (opener instanceof HTMLElement) opener.focus({ preventScroll: true });
    };
  }, [isOpen]);

  return (
    <MenuDrawer
      open={!!comment}
      onClose={onClose}
      disableRestoreFocus
      slotProps={{ paper: { role: 'dialog', 'aria-modal': true, 'aria-labelledby': nameId } }}
    >
      <Box id={nameId} sx={{ px: 6, py: 5 }}>
        {shown && <CommentHead comment={shown} />}
      </Box>
      <Divider />
      <List>
        <MenuListItem title={t('report')} onClick={() => run(onReport)} />
        <MenuListItem title={t('block')} onClick={() => run(onBlock)} />
        <MenuListItem title={t('cancel')} onClick={onClose} />
      </List>
    </MenuDrawer>
  );
}
