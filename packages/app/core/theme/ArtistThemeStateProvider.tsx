import { type ReactNode, useState } from 'react';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { createArtistThemeState } from './createArtistThemeState';
import { useRemoteTheme } from './RemoteThemeProvider';
import { getArtistThemePath, getStoredThemeDocument } from './themeDocuments';
import { ArtistThemeContext } from './useArtistThemeState';

/**
 * Holds the theme of the artist whose screen was open last, so that the artist's next screen has it at once. Begins with that of
 * the build's own artist, as the last visit found it.
 */
export function ArtistThemeStateProvider({ children }: { children: ReactNode }) {
  const remoteTheme = useRemoteTheme();
  const { artistId } = EnvironmentConfig;
  const state = useState(() =>
    createArtistThemeState(artistId, getStoredThemeDocument(getArtistThemePath(artistId)), remoteTheme),
  );
  return <ArtistThemeContext value={state}>{children}</ArtistThemeContext>;
}
