/*
 * Shows a two-line excerpt of the profile text and opens the dialog with all of it. The button
 * depends on `artist` and the excerpt on `profile`, so the button is there even when no text is.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { Button, SkeletonText } from 'morvel-ui';
import { useState } from 'react';
import { styleMixins } from '~/core/theme/styleMixins';
import { useTranslator } from '~/locales/useTranslator';
import { ArtistProfileDialog } from './ArtistProfileDialog';
import type { useArtistTop } from './useArtistTop';

interface ArtistProfileSectionProps
  extends Pick<ReturnType<typeof useArtistTop>['state'], 'loading' | 'artist' | 'profile' | 'currentUser'> {
  onClickShare: () => unknown;
}

/**
 * Shared by the button and the empty box that stands in for it during loading, so the sections
 * below don't move when it appears.
 */
const buttonHeight = 28;

/** The first lines of the artist's profile text, and a button that opens the whole profile. */
export function ArtistProfileSection({ loading, artist, profile, currentUser, onClickShare }: ArtistProfileSectionProps) {
  const { t } = useTranslator('artistTop');
  // Undefined until the first click, and the dialog isn't mounted before that. Closing sets it to
  // false, not back to undefined, so the dialog stays mounted and is told to close instead of
  // being torn out.
  const [open, setOpen] = useState<boolean>();
  // Lines for the text are reserved just for a signed-in fan, as guests get no profile. The
  // button's space is reserved for both.
  return (
    <Box component="section" sx={{ px: 5 }}>
      {loading && currentUser && <SkeletonText variant="body2" numberOfLine={2} />}
      {loading && <Box sx={{ height: buttonHeight }} />}
      {profile?.profileText && (
        <Typography variant="body2" sx={styleMixins.lineCamp(2)}>
          {profile.profileText}
        </Typography>
      )}
      {artist && (
        <Button
          variant="text"
          color="primary"
          size="small"
          aria-haspopup="dialog"
          onClick={() => setOpen(true)}
          sx={{ px: 0, height: buttonHeight }}
        >
          {t('seeArtistProfile')}
        </Button>
      )}
      {open !== undefined && (
        <ArtistProfileDialog
          open={open}
          onClose={() => setOpen(false)}
          displayName={artist?.displayName ?? ''}
          profile={profile}
          onClickShare={onClickShare}
        />
      )}
    </Box>
  );
}
