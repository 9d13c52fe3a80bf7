/*
 * Shows a drawer headed by the comment author's name, with entries that depend on whether the
 * reader wrote it. A tap passes through the login guard, then through `run`, which awaits the
 * chosen action and closes the menu. The actions come in as properties; this component adds only
 * the success messages.
 */
import List from '@mui/material/List';
import Typography from '@mui/material/Typography';
import { useId } from 'react';
import { MenuDrawer, MenuListItem } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import { useOneAtATime } from '../forms/useOneAtATime';
import { useLoginGuard } from '../loginPrompt/useLoginGuard';
import { useMessage } from '../messages/useMessage';
import { authorOf, type CommentActions, type CommentRow } from './types';

interface CommentMenuProps extends Pick<CommentActions, 'onDeleteComment' | 'onReportUser' | 'onBlockUser'> {
  open: boolean;
  onClose: () => void;
  comment: CommentRow;
  /** Of the reader. */
  userId?: string;
}

/** What can be done about a comment: its author deletes it, others report or block. */
export function CommentMenu(props: CommentMenuProps) {
  const { open, onClose, comment, userId, onDeleteComment, onReportUser, onBlockUser } = props;
  const { t } = useTranslator('postDetail');
  const { showMessage } = useMessage();
  const { handleLoginModal } = useLoginGuard();
  // Ties the heading to the dialog as its accessible name, with an id that stays unique when
  // several menus are mounted.
  const titleId = useId();
  const author = authorOf(comment);

  const [run] = useOneAtATime(async (act: () => Promise<unknown>) => {
    // Closing comes after the await, so a rejected action skips it and the menu stays open for
    // another try.
    await act();
    onClose();
  }, open);
  // After a failure the menu is still there; the screen has said what went wrong.
  const entry = (label: string, act: () => Promise<unknown>) => (
    <MenuListItem title={label} onClick={handleLoginModal(() => run(act).catch(() => undefined))} />
  );

  async function remove() {
    // A truthy answer counts as failure and suppresses the success message; `undefined` counts as
    // success. `block` reads its answer the same way.
    const failed = await onDeleteComment?.(comment.id);
    if (!failed) showMessage(t('deleteReply'), 'success');
  }
  async function block() {
    const failed = await onBlockUser?.(author?.id ?? '');
    if (!failed) showMessage(t('blockUserSuccess'), 'success');
  }
  // Shows no message and ignores the answer, unlike the other two actions.
  const report = async () => onReportUser?.(comment.id, author?.id ?? '', author?.formattedAccountId ?? '');

  return (
    <MenuDrawer
      open={open}
      onClose={onClose}
      slotProps={{ paper: { role: 'dialog', 'aria-modal': true, 'aria-labelledby': titleId } }}
    >
      <Typography id={titleId} variant="h5" component="h2" noWrap sx={{ px: 6, pt: 5, pb: 3, textAlign: 'center' }}>
        {author?.displayName}
      </Typography>
      <List>
        {author?.id === userId ? (
          entry(t('delete'), remove)
        ) : (
          <>
            {entry(t('report'), report)}
            {entry(t('block'), block)}
          </>
        )}
        <MenuListItem title={t('cancel')} onClick={onClose} />
      </List>
    </MenuDrawer>
  );
}
