/*
 * Shows the blocked artist's picture and top bar, a note, and a button that opens a menu with the
 * single entry to unblock. The menu has no flag of its own: it is open as long as `anchor` holds
 * the pressed button, which also gives it its place.
 */
import MenuItem from '@mui/material/MenuItem';
import Popover from '@mui/material/Popover';
import Typography from '@mui/material/Typography';
import { useState } from 'react';
import { Button } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import { ArtistPicture } from './ArtistPicture';
import { ArtistTopBar } from './ArtistTopBar';
import type { useArtistTop } from './useArtistTop';

interface BlockedArtistPageProps extends Pick<ReturnType<typeof useArtistTop>, 'state'> {
  /**
   * Its result is ignored, so the caller must handle a rejected promise itself.
   */
  onUnBlock: () => unknown;
}

/** All that is left of the home of an artist whom the fan has blocked. */
export function BlockedArtistPage({ state, onUnBlock }: BlockedArtistPageProps) {
  const { t } = useTranslator('artistTop');
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  const close = () => setAnchor(null);

  // The menu closes right after the call, without waiting for the unblocking to finish. This page
  // doesn't change by itself then; it shows whatever `state` it is given.
  function unblock() {
    onUnBlock();
    close();
  }
  return (
    <>
      <ArtistPicture {...state} bar={<ArtistTopBar {...state} />}>
        <Button
          variant="outlined"
          color="error"
          size="small"
          aria-haspopup="menu"
          onClick={({ currentTarget }) => setAnchor(currentTarget)}
        >
          {t('blocking')}
        </Button>
      </ArtistPicture>
      <Popover
        id="unblock-popover"
        anchorEl={anchor}
        open={!!anchor}
        onClose={close}
        anchorOrigin={{ vertical: 'bottom', horizontal: 'left' }}
      >
        <MenuItem onClick={unblock}>{t('unBlock', { artistAccountId: state.artist?.formattedAccountId })}</MenuItem>
      </Popover>
      <Typography sx={{ position: 'relative', p: 5, textAlign: 'center' }}>{t('blockedArtistDescription')}</Typography>
    </>
  );
}
