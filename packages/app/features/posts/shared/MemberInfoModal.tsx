/*
 * Explains that a post needs a membership and leads to the memberships of its artist. The post
 * supplies the wording and the artist, while the parent decides when the dialog is open.
 */
import type { PostBoxFragment } from '~/data/documents/fragments/PostBox.generated';
import { MembershipDialog } from '~/features/memberships/shared/MembershipDialog';
import { useTranslator } from '~/locales/useTranslator';

interface MemberInfoModalProps {
  post: PostBoxFragment;
  open: boolean;
  onClose: () => void;
}

/** Says which membership a post requires. A plan that no longer exists has no title. */
export function MemberInfoModal({ post: { planTitle, artist }, ...dialog }: MemberInfoModalProps) {
  const { t } = useTranslator('postDetail');
  // Title and text test the same `planTitle`, so they agree: both have the plan's wording, or both
  // the general one.
  return (
    <MembershipDialog
      {...dialog}
      title={planTitle ? t('viewMemberInfoTitleWithDiff') : t('viewMemberInfoTitle')}
      content={
        planTitle ? t('viewMemberInfoDescWithDiff', { planTitle }) : t('viewMemberInfoDesc', { displayName: artist?.displayName })
      }
      linkText={t('seeDetail')}
      artistId={artist?.id}
      cancelText={t('close')}
    />
  );
}
