import type { Theme } from '@mui/material/styles';
import { createContext, type Dispatch, type SetStateAction, useContext } from 'react';

export type ArtistThemeState = {
  /** Whose theme this is. */
  artistId: string | null;
  /** URL of the artist's background image. */
  bgImage: string | null;
  /** Empty if the artist has no colours of their own: then the surrounding theme applies. */
  theme: Theme | Record<string, never>;
};

export const noArtistTheme: ArtistThemeState = { artistId: null, bgImage: null, theme: {} };

export type ArtistThemePair = readonly [ArtistThemeState, Dispatch<SetStateAction<ArtistThemeState>>];

export const ArtistThemeContext = createContext<ArtistThemePair>([noArtistTheme, () => {}]);

/** The theme and background image of the artist whose screen is open, and the setter. */
export const useArtistThemeState = () => useContext(ArtistThemeContext);
