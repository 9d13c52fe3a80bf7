/*
 * Fills the membership dialog with the texts for a members-only thread and the artist's name.
 * Whether it is open is up to the parent, whose `open` and `onClose` are passed through unchanged.
 */
import { MembershipDialog } from '~/features/memberships/shared/MembershipDialog';
import { useTranslator } from '~/locales/useTranslator';

interface MembersOnlyNoticeProps {
  open: boolean;
  onClose: () => void;
  /**
   * With null, the dialog still opens, but its text gets no name and its link no artist.
   */
  artist: { id: string; displayName: string } | null;
}

/** Says why a members-only thread doesn't open. */
export function MembersOnlyNotice({ artist, ...dialog }: MembersOnlyNoticeProps) {
  const { t } = useTranslator('artistThreads');
  return (
    <MembershipDialog
      {...dialog}
      title={t('viewMemberInfoTitle')}
      content={t('viewMemberInfoDesc', { displayName: artist?.displayName })}
      linkText={t('seeDetail')}
      artistId={artist?.id}
      cancelText={t('close')}
    />
  );
}
