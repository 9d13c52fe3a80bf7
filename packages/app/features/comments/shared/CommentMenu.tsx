/*
 * Picks the menu entries by comparing the comment's author with the reader, and wraps the
 * callbacks for `AuthorMenu`, which runs them and closes the menu afterwards.
 */
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';
import { AuthorMenu, type AuthorMenuProps } from './AuthorMenu';
import { authorOf, type CommentActions, type CommentRow } from './types';

interface CommentMenuProps
  extends Pick<AuthorMenuProps, 'open' | 'onClose'>,
    Pick<CommentActions, 'onDeleteComment' | 'onReportUser' | 'onBlockUser'> {
  comment: CommentRow;
  /** Of the reader. */
  userId?: string;
}

/** What can be done about a comment: its author deletes it, others report or block. */
export function CommentMenu(props: CommentMenuProps) {
  const { open, onClose, comment, userId, onDeleteComment, onReportUser, onBlockUser } = props;
  const { t } = useTranslator('postDetail');
  const { showMessage } = useMessage();
  const author = authorOf(comment);

  // The message waits for the deletion. A rejection skips it and travels on to `AuthorMenu`, which
  // then leaves the menu open.
  async function remove() {
    await onDeleteComment?.(comment.id);
    showMessage(t('deleteReply'), 'success');
  }
  async function block() {
    await onBlockUser?.(author?.id ?? '');
    showMessage(t('blockUserSuccess'), 'success');
  }
  // Returns the promise of the callback, so the menu stays open until the report is through.
  // Unlike the other two, it shows no message here.
  const report = async () => onReportUser?.(comment.id, author?.id ?? '', author?.formattedAccountId ?? '');

  // A guest's `userId` is empty and differs from the author's id, so guests see the entries for
  // others.
  const forAuthor = [{ label: t('delete'), act: remove }];
  const forOthers = [
    { label: t('report'), act: report },
    { label: t('block'), act: block, needsConfirmation: true },
  ];
  return (
    <AuthorMenu
      open={open}
      onClose={onClose}
      name={author?.displayName}
      entries={author?.id === userId ? forAuthor : forOthers}
    />
  );
}
