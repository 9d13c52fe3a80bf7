/*
 * Fills the shared membership dialog with the texts for a live stream that only members may watch,
 * and passes `open` and `onClose` on unchanged.
 */
import { MembershipDialog } from '~/features/memberships/shared/MembershipDialog';
import { useTranslator } from '~/locales/useTranslator';

interface MembersOnlyLiveDialogProps {
  open: boolean;
  onClose: () => void;
  /**
   * Without an artist the text gets an empty name and the dialog gets no id.
   */
  artist: { id: string; displayName: string } | null | undefined;
}

/** Says that a stream is for members only, with a link to the membership. */
export function MembersOnlyLiveDialog({ artist, ...dialog }: MembersOnlyLiveDialogProps) {
  const { t } = useTranslator('artistTop');
  return (
    <MembershipDialog
      {...dialog}
      title={t('liveViewMemberTitle')}
      content={t('liveViewMemberDesc', { displayName: artist?.displayName ?? '' })}
      linkText={t('seeMore')}
      artistId={artist?.id}
      cancelText={t('cancel')}
    />
  );
}
