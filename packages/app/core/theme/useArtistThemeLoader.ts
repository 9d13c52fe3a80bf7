import { useLayoutEffect } from 'react';
import { captureError } from '../reports/captureError';
import { createArtistThemeState } from './createArtistThemeState';
import { useRemoteTheme } from './RemoteThemeProvider';
import { getArtistThemePath, getStoredThemeDocument, loadThemeDocument } from './themeDocuments';
import { useArtistThemeState } from './useArtistThemeState';

async function loadArtistDocument(artistId: string) {
  if (!artistId) return null;
  const path = getArtistThemePath(artistId);
  try {
    return await loadThemeDocument(path);
  } catch (error) {
    captureError(error, 'artistTheme');
    return getStoredThemeDocument(path);
  }
}

/** Loads an artist's theme into `useArtistThemeState`. It extends the tenant's theme, which may arrive later. */
export function useArtistThemeLoader(artistId: string) {
  const remoteTheme = useRemoteTheme();
  const [, setState] = useArtistThemeState();

  useLayoutEffect(() => {
    // If two requests overlap, the latest artist wins.
    let isLatest = true;
    loadArtistDocument(artistId).then((document) => {
      if (isLatest) setState(createArtistThemeState(artistId, document, remoteTheme));
    });
    return () => {
      isLatest = false;
    };
  }, [artistId, remoteTheme, setState]);
}
