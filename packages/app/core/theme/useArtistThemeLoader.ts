import { useLayoutEffect } from 'react';
import { captureError } from '../device/captureError';
import { useRemoteTheme } from './RemoteThemeProvider';
import { restyle } from './restyle';
import { storagePicture } from './storagePicture';
import { loadThemeDocument } from './themeDocuments';
import { noArtistTheme, useArtistThemeState } from './useArtistThemeState';

type ArtistDocument = { palette?: unknown; bgImage?: unknown } | null;

/** Brings the artist theme state to this artist; the tenant's colours lie below and may come later. */
export function useArtistThemeLoader(artistId: string) {
  const remoteTheme = useRemoteTheme();
  const [, setState] = useArtistThemeState();

  useLayoutEffect(() => {
    // Of two loads that overlap, the artist asked for last wins.
    let wanted = true;

    async function load() {
      const document = (await loadThemeDocument(`artists/${encodeURIComponent(artistId)}/theme.json`)) as ArtistDocument;
      const bgImage = storagePicture(document?.bgImage);
      if (document?.bgImage && !bgImage) captureError(new Error(`Not in the storage: ${document.bgImage}`), 'artistTheme');
      return { artistId, bgImage, theme: document?.palette && 'palette' in remoteTheme ? restyle(remoteTheme, document) : {} };
    }

    if (artistId === '') setState({ ...noArtistTheme, artistId });
    else
      load()
        .catch((error) => {
          captureError(error, 'artistTheme');
          return { ...noArtistTheme, artistId };
        })
        .then((state) => wanted && setState(state));
    return () => {
      wanted = false;
    };
  }, [artistId, remoteTheme, setState]);
}
