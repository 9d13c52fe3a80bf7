import { type ReactNode, useState } from 'react';
import { ArtistThemeContext, noArtistTheme } from './useArtistThemeState';

export function ArtistThemeStateProvider({ children }: { children: ReactNode }) {
  return <ArtistThemeContext value={useState(noArtistTheme)}>{children}</ArtistThemeContext>;
}
