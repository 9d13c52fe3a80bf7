import type { Theme } from '@mui/material/styles';
import { ThemeProvider } from 'morvel-ui';
import { type ReactNode, useMemo } from 'react';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { useRouter } from '../router/useRouter';
import { useArtistThemeLoader } from './useArtistThemeLoader';
import { ArtistThemeContext, type ArtistThemePair, noArtistTheme, useArtistThemeState } from './useArtistThemeState';

type ArtistThemeProviderProps = {
  /** Defaults to the artist of the route, or else the build's own. */
  artistId?: string | null;
  children: ReactNode;
};

/** Applies an artist's theme. Wrap it around everything on a screen that belongs to one artist. */
export function ArtistThemeProvider({ artistId, children }: ArtistThemeProviderProps) {
  const { router } = useRouter();
  const wanted = artistId ?? router.query.artistId ?? EnvironmentConfig.artistId;
  useArtistThemeLoader(wanted);

  const [state, setState] = useArtistThemeState();
  // While loading, the state is still that of the artist whose screen was open before.
  const shown = state.artistId === wanted ? state : noArtistTheme;
  const pair: ArtistThemePair = useMemo(() => [shown, setState], [shown, setState]);

  return (
    <ArtistThemeContext value={pair}>
      <ThemeProvider<Partial<Theme>> theme={shown.theme}>
        <div className="artist-theme-provider">{children}</div>
      </ThemeProvider>
    </ArtistThemeContext>
  );
}
