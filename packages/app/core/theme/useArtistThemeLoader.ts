import { useLayoutEffect } from 'react';
import { captureError } from '../reports/captureError';
import { getStorageImageUrl } from './getStorageImageUrl';
import { useRemoteTheme } from './RemoteThemeProvider';
import { restyle } from './restyle';
import { loadThemeDocument } from './themeDocuments';
import { noArtistTheme, useArtistThemeState } from './useArtistThemeState';

type ArtistDocument = { palette?: unknown; bgImage?: unknown } | null;

/** Loads an artist's theme into `useArtistThemeState`. It extends the tenant's theme, which may arrive later. */
export function useArtistThemeLoader(artistId: string) {
  const remoteTheme = useRemoteTheme();
  const [, setState] = useArtistThemeState();

  useLayoutEffect(() => {
    // If two requests overlap, the latest artist wins.
    let wanted = true;

    async function load() {
      const path = `artists/${encodeURIComponent(artistId)}/theme.json`;
      const document = artistId ? ((await loadThemeDocument(path)) as ArtistDocument) : null;
      if (!wanted) return;
      const bgImage = getStorageImageUrl(document?.bgImage);
      if (document?.bgImage && !bgImage) captureError(new Error(`Not in the storage: ${document.bgImage}`), 'artistTheme');
      const restyled = document?.palette && 'palette' in remoteTheme;
      setState({ artistId, bgImage, theme: restyled ? restyle(remoteTheme, document) : {} });
    }

    load().catch((error) => {
      captureError(error, 'artistTheme');
      if (wanted) setState({ ...noArtistTheme, artistId });
    });
    return () => {
      wanted = false;
    };
  }, [artistId, remoteTheme, setState]);
}
