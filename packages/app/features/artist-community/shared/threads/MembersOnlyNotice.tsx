/*
 * Tells in a dialog that a thread is for members and links to the artist's membership page.
 * Opening and closing are the caller's business, through `open` and `onClose`.
 */
import { Button, InformationModal } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';

interface MembersOnlyNoticeProps {
  open: boolean;
  onClose: () => void;
  /**
   * Null leaves out the button, as there is no id to build the path from; the dialog can still be
   * closed, but its text gets no name.
   */
  artist: { id: string; displayName: string } | null;
}

/** Says why a members-only thread doesn't open, and where one becomes a member. */
export function MembersOnlyNotice({ open, onClose, artist }: MembersOnlyNoticeProps) {
  const { t } = useTranslator('artistThreads');
  const { routerPages, generatePath } = useRouter();
  return (
    <InformationModal
      open={open}
      onClose={onClose}
      title={t('viewMemberInfoTitle')}
      content={t('viewMemberInfoDesc', { displayName: artist?.displayName })}
      buttons={
        artist && (
          <Button
            variant="contained"
            size="large"
            href={generatePath(routerPages.ArtistMembership, { artistId: artist.id })}
            sx={{ minWidth: 212 }}
          >
            {t('seeDetail')}
          </Button>
        )
      }
      cancelText={t('close')}
    />
  );
}
