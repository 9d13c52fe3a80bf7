import type { Theme } from '@mui/material/styles';
import { createContext, type Dispatch, type SetStateAction, useContext } from 'react';

export type ArtistThemeState = {
  /** Whose theme this is. */
  artistId: string | null;
  /** The address of the artist's background picture. */
  bgImage: string | null;
  /** Empty where the artist has no colours of their own: the theme around the screen holds. */
  theme: Theme | Record<string, never>;
};

export const noArtistTheme: ArtistThemeState = { artistId: null, bgImage: null, theme: {} };

export type ArtistThemePair = readonly [ArtistThemeState, Dispatch<SetStateAction<ArtistThemeState>>];

export const ArtistThemeContext = createContext<ArtistThemePair>([noArtistTheme, () => {}]);

/** The theme and background picture of the artist whose screen is open, and the setter. */
export const useArtistThemeState = () => useContext(ArtistThemeContext);
