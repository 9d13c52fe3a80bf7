/*
 * Turns the current live stream into a button that either leads to the stream or opens a dialog,
 * and renders nothing without a stream.
 */
import { Button, Icons } from 'morvel-ui';
import { useState } from 'react';
import { useRouter } from '~/core/router/useRouter';
import { MembersOnlyLiveDialog } from '~/features/live/shared/MembersOnlyLiveDialog';
import type { useArtistTop } from './useArtistTop';

type LiveButtonProps = Pick<ReturnType<typeof useArtistTop>['state'], 'artist' | 'artistId' | 'currentUser' | 'liveStream'>;

/** A link to the artist's live stream. If that is for members only, other fans get a dialog that says so. */
export function LiveButton({ artist, artistId, currentUser, liveStream }: LiveButtonProps) {
  const { routerPages, generatePath } = useRouter();
  const [open, setOpen] = useState(false);
  // Has to stay below the hooks, so that their number is the same when a stream starts or ends.
  if (!liveStream) return null;

  // For a premium stream, a fan without `patron` is shut out, and so is a guest, whose undefined
  // `uid` can't equal `artistId`. The artist's own account gets the link.
  const isClosed = liveStream.isPremium && !artist?.patron && currentUser?.uid !== artistId;
  const linkOrDialog = isClosed
    ? { 'aria-haspopup': 'dialog' as const, onClick: () => setOpen(true) }
    : { href: generatePath(routerPages.LiveDetail, { liveStreamId: liveStream.id }) };
  return (
    <>
      <Button
        variant="contained"
        size="small"
        startIcon={<Icons.Live color="inherit" />}
        {...linkOrDialog}
        sx={{ bgcolor: 'like.tap', color: 'white', '&:hover': { bgcolor: 'like.tap' } }}
      >
        LIVE
      </Button>
      <MembersOnlyLiveDialog open={open} onClose={() => setOpen(false)} artist={artist} />
    </>
  );
}
