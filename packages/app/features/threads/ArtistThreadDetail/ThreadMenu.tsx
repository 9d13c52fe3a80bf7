/*
 * Picks the menu entries for a thread, depending on who looks at it, and leaves showing them to
 * `AuthorMenu`. Each entry has a label and an `act` that returns a promise. Deleting and blocking
 * are wrapped here to show a message on success; reporting is passed on as it is.
 */
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import type { ThreadBoxFragment } from '~/data/documents/fragments/ThreadBox.generated';
import { AuthorMenu, type AuthorMenuProps } from '~/features/comments/shared/AuthorMenu';
import { useTranslator } from '~/locales/useTranslator';

export interface ThreadMenuProps extends Pick<AuthorMenuProps, 'open' | 'onClose'> {
  thread: ThreadBoxFragment;
  /** The signed-in user. */
  userId: string | undefined;
  onReportAuthor: () => Promise<unknown>;
  /**
   * Gets the author's id, while the other two actions take no argument and rely on the caller to
   * know the thread.
   */
  onBlockAuthor: (userId: string) => Promise<unknown>;
  onDeleteThread: () => Promise<unknown>;
}

/** The author can edit or delete the thread, others can report or block the author. */
export function ThreadMenu({ thread, userId, onReportAuthor, onBlockAuthor, onDeleteThread, ...menu }: ThreadMenuProps) {
  const { t } = useTranslator('threadDetail');
  const { t: tCommon } = useTranslator();
  const { router, routerPages, generatePath } = useRouter();
  const { showMessage } = useMessage();
  const { id: threadId, artistId, createdByUser: author } = thread;

  // Being async, it returns a promise like the other actions; the navigation itself isn't awaited.
  async function edit() {
    router.push(generatePath(routerPages.ArtistThreadEdit, { artistId: artistId ?? '', threadId }));
  }
  async function remove() {
    await onDeleteThread();
    // Comes only after a successful deletion: if `onDeleteThread` rejects, no message is shown and
    // the error goes to whoever called `act`.
    showMessage(t('deleteComplete'), 'success');
  }
  async function block() {
    await onBlockAuthor(author?.id ?? '');
    showMessage(t('blockUserSuccess'), 'success');
  }

  const forAuthor = [
    { label: t('edit'), act: edit },
    { label: t('delete'), act: remove },
  ];
  const forOthers = [
    { label: t('report'), act: onReportAuthor },
    { label: t('block'), act: block, needsConfirmation: true },
  ];
  // Compares the ids, since some users have no account id.
  const entries = author?.id === userId ? forAuthor : forOthers;
  return <AuthorMenu {...menu} name={author?.displayName} entries={entries} cancelText={tCommon('cancel')} />;
}
