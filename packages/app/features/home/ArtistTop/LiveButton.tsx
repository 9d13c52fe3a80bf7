import { Button, Icons } from 'morvel-ui';
import { useState } from 'react';
import { useRouter } from '~/core/router/useRouter';
import { MembersOnlyLiveDialog } from '~/features/live/shared/MembersOnlyLiveDialog';
import type { useArtistTop } from './useArtistTop';

type LiveButtonProps = Pick<ReturnType<typeof useArtistTop>['state'], 'artist' | 'liveStream'>;

/** Leads to the artist's stream; where that is for members only, everybody else learns so. */
export function LiveButton({ artist, liveStream }: LiveButtonProps) {
  const { routerPages, generatePath } = useRouter();
  const [open, setOpen] = useState(false);
  if (!liveStream) return null;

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
      <MembersOnlyLiveDialog open={open} onClose={() => setOpen(false)} artist={artist} />
    </>
  );
}
