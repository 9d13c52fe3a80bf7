import Stack from '@mui/material/Stack';
import type { Theme } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import type { ReactNode } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { BackgroundImageHeader } from '~/core/frame/BackgroundImageHeader';
import { styleMixins } from '~/core/theme/styleMixins';
import { useArtistThemeState } from '~/core/theme/useArtistThemeState';
import type { useArtistTop } from './useArtistTop';

interface ArtistPictureProps extends Pick<ReturnType<typeof useArtistTop>['state'], 'loading' | 'artist'> {
  /** At the upper edge. */
  bar: ReactNode;
  /** Below the name. */
  children?: ReactNode;
}

const isOrganization = EnvironmentConfig.applicationType === 'organization';

/** The artist's image at full width, with the bar and the name over it. Its space is reserved while it loads. */
export function ArtistPicture({ loading, artist, bar, children }: ArtistPictureProps) {
  const [{ bgImage }] = useArtistThemeState();
  return (
    <BackgroundImageHeader
      loading={loading}
      hasSafeArea
      gradationMask
      bgImage={bgImage}
      imageUri={artist?.avatar?.mediumUri}
      expectedRatio={artist && !artist.avatar ? 0.5 : 1}
    >
      <Stack sx={{ position: 'relative', height: '100%', boxSizing: 'border-box', justifyContent: 'space-between', p: 5, pt: 2 }}>
        {bar}
        {artist && (
          <Stack spacing={2} sx={{ alignItems: 'flex-start' }}>
            {/* In a build for one artist, the image itself shows the name. */}
            <Typography variant="h1" sx={isOrganization ? readableText : styleMixins.visuallyHidden()}>
              {artist.displayName}
            </Typography>
            {isOrganization && (
              <Typography variant="caption" sx={readableText}>
                {artist.formattedAccountId}
              </Typography>
            )}
            {isOrganization && children}
          </Stack>
        )}
      </Stack>
    </BackgroundImageHeader>
  );
}

/** Keeps the name readable on any image. */
const readableText = {
  maxWidth: '100%',
  textShadow: ({ palette }: Theme) => `0 0 12px ${palette.background.default}, 0 0 3px ${palette.background.default}`,
};
