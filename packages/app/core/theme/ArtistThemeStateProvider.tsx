import { type ReactNode, useState } from 'react';
import { ArtistThemeContext, noArtistTheme } from './useArtistThemeState';

/** Holds the theme of the artist whose screen was open last, so that the artist's next screen has it at once. */
export function ArtistThemeStateProvider({ children }: { children: ReactNode }) {
  return <ArtistThemeContext value={useState(noArtistTheme)}>{children}</ArtistThemeContext>;
}
