import { useArtistThemeState } from '../theme/useArtistThemeState';

/** On an artist's screens the artist's own picture takes the place of the page's ground. */
export function usePageGround() {
  const [{ bgImage }] = useArtistThemeState();
  return {
    bgcolor: 'background.default',
    ...(bgImage && {
      '.artist-theme-provider &': {
        background: `url(${JSON.stringify(bgImage)}) center / cover no-repeat`,
      },
    }),
  } as const;
}
