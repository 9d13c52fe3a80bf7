import Box from '@mui/material/Box';
import { alpha, type Theme } from '@mui/material/styles';
import { Fade } from 'morvel-ui';
import { AppHeader } from '~/core/frame/AppHeader';
import { safeAreaStyles } from '~/core/theme/safeAreaStyles';
import type { useUserProfile } from './useUserProfile';

const toolbarHeight = 56;
const heroHeight = 400;

/** In place of a wallpaper: the fan may have chosen none, or have taken it away again. */
const wallpaperFallback = ({ palette }: Theme) =>
  `linear-gradient(${alpha(palette.primary.main, 0.4)}, ${palette.background.default})`;

/** The top of a fan's profile: the back button, over the wallpaper and avatar if the fan has chosen any. */
export function UserProfileHero({ isCustom, user }: Pick<ReturnType<typeof useUserProfile>['state'], 'isCustom' | 'user'>) {
  const { wallpaperItem, avatarItem } = user?.customProfile ?? {};
  const wallpaper = wallpaperItem?.wallpaperResources?.wallpaperResource?.mediumUri;
  const avatar = avatarItem?.avatarResources?.avatarResource?.mediumUri;
  return (
    <Box
      component="section"
      sx={{
        position: 'relative',
        isolation: 'isolate',
        overflow: 'hidden',
        // The images reach under the status bar; the toolbar is below it.
        height: isCustom ? heroHeight : 'auto',
        background: isCustom && !wallpaper ? wallpaperFallback : undefined,
      }}
    >
      {wallpaper && (
        <Fade in sx={{ position: 'absolute', inset: 0, zIndex: -1 }}>
          <Box
            component="img"
            id="wallpaper-img"
            src={wallpaper}
            alt=""
            sx={{ width: '100%', height: '100%', objectFit: 'cover' }}
          />
        </Fade>
      )}
      {avatar && (
        <Fade in sx={{ position: 'absolute', insetInline: 0, bottom: 0, zIndex: -1, display: 'flex', justifyContent: 'center' }}>
          <img id="avatar-img" src={avatar} alt="" height={heroHeight - toolbarHeight} />
        </Fade>
      )}
      <AppHeader back sx={{ bgcolor: 'transparent', mt: safeAreaStyles.safeAreaTop }} />
    </Box>
  );
}
