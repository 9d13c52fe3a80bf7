import { useArtistThemeState } from '../theme/useArtistThemeState';

/** The page's background: on an artist's screens the artist's own image, else the theme's colour. */
export function usePageBackground() {
  const [{ bgImage }] = useArtistThemeState();
  return {
    bgcolor: 'background.default',
    ...(bgImage && {
      '.artist-theme-provider &': {
        background: `url(${JSON.stringify(bgImage)}) center / cover no-repeat border-box`,
        '@media (forced-colors: active)': { backgroundImage: 'none' },
      },
    }),
  } as const;
}
