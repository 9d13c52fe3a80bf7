/*
 * Shows the artist's picture and bar with a button that opens the unblock menu, and an explanation
 * below. The bar gets no children here, so the ranking, mission and live links of the normal
 * header are absent.
 */
import Typography from '@mui/material/Typography';
import { Button, balancedText } from 'morvel-ui';
import { useState } from 'react';
import { createLazyComponent } from '~/core/widgets/createLazyComponent';
import { useTranslator } from '~/locales/useTranslator';
import { ArtistPicture } from './ArtistPicture';
import { ArtistTopBar } from './ArtistTopBar';
import type { useArtistTop } from './useArtistTop';

const UnblockPopover = createLazyComponent(() => import('./UnblockPopover'), 'UnblockPopover');

/** Replaces the home of an artist whom the fan has blocked. */
export function BlockedArtistPage({ state }: Pick<ReturnType<typeof useArtistTop>, 'state'>) {
  const { t } = useTranslator('artistTop');
  // Holds two things at once: null means that the menu is closed, and an element means that it is
  // open and placed at that button. `onClose` therefore only has to set null.
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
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
      <UnblockPopover open={!!anchor} anchor={anchor} onClose={() => setAnchor(null)}>
        {t('unBlock', { artistAccountId: state.artist?.formattedAccountId })}
      </UnblockPopover>
      <Typography sx={{ position: 'relative', p: 5, textAlign: 'center', ...balancedText }}>
        {t('blockedArtistDescription')}
      </Typography>
    </>
  );
}
