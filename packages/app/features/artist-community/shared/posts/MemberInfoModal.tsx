/*
 * Explains in a dialog which membership a locked post needs and links to the artist's membership
 * page. The caller holds `open`; the dialog reports through `onClose` alone.
 */
import { Button, InformationModal } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import type { PostBoxFragment } from '~/data/documents/fragments/PostBox.generated';
import { useTranslator } from '~/locales/useTranslator';

interface MemberInfoModalProps {
  post: PostBoxFragment;
  open: boolean;
  onClose: () => void;
}

/** Says which membership opens a post. */
export function MemberInfoModal({ post: { planId, planTitle, artist }, open, onClose }: MemberInfoModalProps) {
  // `planId` switches title and description together: with it the text names `planTitle`, without
  // it the artist. If the artist has no id, no path is generated and the button has no target.
  const { t } = useTranslator('postDetail');
  const { routerPages, generatePath } = useRouter();
  return (
    <InformationModal
      open={open}
      onClose={onClose}
      title={planId ? t('viewMemberInfoTitleWithDiff') : t('viewMemberInfoTitle')}
      content={
        planId ? t('viewMemberInfoDescWithDiff', { planTitle }) : t('viewMemberInfoDesc', { displayName: artist?.displayName })
      }
      buttons={
        <Button
          size="large"
          href={artist?.id && generatePath(routerPages.ArtistMembership, { artistId: artist.id })}
          sx={{ minWidth: 212 }}
        >
          {t('seeDetail')}
        </Button>
      }
      cancelText={t('close')}
    />
  );
}
