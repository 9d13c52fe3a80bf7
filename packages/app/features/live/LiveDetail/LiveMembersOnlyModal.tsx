import { useState } from 'react';
import { Button, InformationModal } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';

interface LiveMembersOnlyModalProps {
  open: boolean;
  artistId: string;
  displayName: string;
}

/** Tells how to become somebody who may watch. */
export function LiveMembersOnlyModal({ open, artistId, displayName }: LiveMembersOnlyModalProps) {
  const { t } = useTranslator('artistTop');
  const { routerPages, generatePath } = useRouter();
  const [isDismissed, setIsDismissed] = useState(false);
  const close = () => setIsDismissed(true);
  if (!open && isDismissed) setIsDismissed(false);
  return (
    <InformationModal
      open={open && !isDismissed}
      onClose={close}
      title={t('liveViewMemberTitle')}
      content={t('liveViewMemberDesc', { displayName })}
      cancelText={t('cancel')}
      buttons={
        <Button
          size="large"
          href={artistId ? generatePath(routerPages.ArtistMembership, { artistId }) : undefined}
          sx={{ minWidth: 212 }}
        >
          {t('seeMore')}
        </Button>
      }
    />
  );
}
