/*
 * Draws the top of a customised profile in layers: the wallpaper at the back, the avatar over it,
 * the header and buttons in front. The measured wallpaper gives the section its height. The sounds
 * of both items go to the sound chooser, and the settings button opens the menu, whose open state
 * is held here.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import { Fade, IconButton } from 'morvel-ui';
import { useState } from 'react';
import { AppHeader } from '~/core/frame/AppHeader';
import { isEncrypted } from '~/core/media/mediaResource';
import { WallpaperVideo } from '~/core/media/WallpaperVideo';
import { safeAreaStyles } from '~/core/theme/safeAreaStyles';
import { styleMixins } from '~/core/theme/styleMixins';
import { useImageRatio } from '~/core/widgets/useImageRatio';
import type { CustomProfileConnectionFragment } from '~/data/documents/fragments/CustomProfileConnection.generated';
import { CustomProfileMenu } from './CustomProfileMenu';
import { ProfileSoundChooser } from './ProfileSoundChooser';

interface CustomProfileHeroProps {
  customProfile: CustomProfileConnectionFragment | null | undefined;
}

/** The fan's avatar in front of the wallpaper, whose own ratio sets the height. */
export function CustomProfileHero({ customProfile }: CustomProfileHeroProps) {
  const [menuOpen, setMenuOpen] = useState(false);
  // The empty object stands in for a missing profile or item, as destructuring undefined would
  // throw.
  const { avatarResource, voiceResource } = customProfile?.avatarItem?.avatarResources ?? {};
  const { wallpaperResource, audioResource } = customProfile?.wallpaperItem?.wallpaperResources ?? {};
  // Encryption is what marks a wallpaper as a video here: such a resource goes to WallpaperVideo,
  // any other becomes a CSS background.
  const isVideo = isEncrypted(wallpaperResource);
  // For a video, its still image, which has the same ratio.
  const wallpaper = isVideo ? wallpaperResource?.uri : wallpaperResource?.mediumUri;
  // The wallpaper is drawn once image is set, for a video too, while the avatar doesn't wait for
  // it.
  const { image, ratio } = useImageRatio(wallpaper);
  const avatar = avatarResource?.mediumUri;

  return (
    <Box
      component="section"
      sx={{ position: 'relative', isolation: 'isolate', overflow: 'hidden', width: '100%', ...styleMixins.bgImageHeight(ratio) }}
    >
      {image && (
        <Fade in sx={{ position: 'absolute', inset: 0, zIndex: -2 }}>
          {isVideo ? (
            <WallpaperVideo resource={wallpaperResource} width="100%" />
          ) : (
            <Box sx={{ height: '100%', background: `url(${JSON.stringify(image.src)}) center / cover no-repeat` }} />
          )}
        </Fade>
      )}
      {avatar && (
        <Fade in sx={avatarPosition}>
          <img id="avatar-img" src={avatar} alt="" width={232} />
        </Fade>
      )}
      <AppHeader sx={{ bgcolor: 'transparent', mt: safeAreaStyles.safeAreaTop }} />
      <Stack spacing={3} sx={{ position: 'absolute', top: `calc(12px + ${safeAreaStyles.safeAreaTop})`, right: 12 }}>
        <IconButton.Setting size="small" bgcolor="grey.50" onClick={() => setMenuOpen(true)} />
        <ProfileSoundChooser audioResource={audioResource} voiceResource={voiceResource} />
      </Stack>
      <CustomProfileMenu open={menuOpen} onClose={() => setMenuOpen(false)} />
    </Box>
  );
}

/**
 * Lies between the wallpaper at -2 and the content in front. The section's isolation keeps these
 * negative layers inside it; without that they could slip behind the page's background.
 */
const avatarPosition = {
  position: 'absolute',
  insetInline: 0,
  bottom: 0,
  zIndex: -1,
  display: 'flex',
  justifyContent: 'center',
} as const;
