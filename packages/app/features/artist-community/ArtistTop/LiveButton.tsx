/*
 * Renders nothing without a stream, otherwise a button that is either a link to the stream or the
 * opener of a dialog. Which of the two is decided at each render from the stream and the artist's
 * patron, and only the dialog way sets the open state. The dialog is rendered beside the button
 * and leads on to the artist's membership page.
 */
import { useState } from 'react';
import { Button, Icons, InformationModal } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import type { useArtistTop } from './useArtistTop';

type LiveButtonProps = Pick<ReturnType<typeof useArtistTop>['state'], 'artist' | 'artistId' | 'liveStream'>;

/** Leads to the artist's stream; where that is for members only, everybody else learns so. */
export function LiveButton({ artist, artistId, liveStream }: LiveButtonProps) {
  const { routerPages, generatePath } = useRouter();
  const [open, setOpen] = useState(false);
  // Both hooks stand above this return, because React needs the same hooks in the same order
  // whether or not there is a stream.
  if (!liveStream) return null;

  // An artist not yet known counts as one without a patron: a premium stream with artist undefined
  // opens the dialog, a stream that isn't premium is a link for everybody.
  const isClosed = liveStream.isPremium && !artist?.patron;
  const way = isClosed
    ? { 'aria-haspopup': 'dialog' as const, onClick: () => setOpen(true) }
    : { href: generatePath(routerPages.LiveDetail, { liveStreamId: liveStream.id }) };
  return (
    <>
      <Button
        variant="contained"
        size="small"
        startIcon={<Icons.Live color="inherit" />}
        {...way}
        sx={{ bgcolor: 'like.tap', color: 'white', '&:hover': { bgcolor: 'like.tap' } }}
      >
        LIVE
      </Button>
      <MemberOnlyLiveModal
        open={open}
        onClose={() => setOpen(false)}
        artistId={artistId}
        displayName={artist?.displayName ?? ''}
      />
    </>
  );
}

interface MemberOnlyLiveModalProps {
  open: boolean;
  onClose: () => void;
  artistId: string;
  displayName: string;
}

function MemberOnlyLiveModal({ open, onClose, artistId, displayName }: MemberOnlyLiveModalProps) {
  const { t } = useTranslator('artistTop');
  const { routerPages, generatePath } = useRouter();
  return (
    <InformationModal
      open={open}
      onClose={onClose}
      title={t('liveViewMemberTitle')}
      content={t('liveViewMemberDesc', { displayName })}
      cancelText={t('cancel')}
      buttons={
        <Button
          variant="contained"
          size="large"
          href={generatePath(routerPages.ArtistMembership, { artistId })}
          sx={{ minWidth: 212 }}
        >
          {t('seeMore')}
        </Button>
      }
    />
  );
}
