/*
 * Turns an artist's theme document, loaded or stored, into the state the context shares. Image and
 * colours are judged apart: a refused image is reported and becomes null, while the palette still
 * applies.
 */
import type { Theme } from '@mui/material/styles';
import { captureError } from '../reports/captureError';
import { getStorageImageUrl } from './getStorageImageUrl';
import { restyle } from './restyle';
import { type ArtistThemeState, noArtistTheme } from './useArtistThemeState';

type ArtistDocument = { palette?: unknown; bgImage?: unknown } | null;

/** The state for an artist's theme document, whose colours are laid over the tenant's theme. */
export function createArtistThemeState(artistId: string, themeDocument: unknown, remoteTheme: Theme | object): ArtistThemeState {
  const document = themeDocument as ArtistDocument;
  const bgImage = getStorageImageUrl(document?.bgImage);
  if (document?.bgImage && !bgImage) captureError(new Error(`Not in the storage: ${document.bgImage}`), 'artistTheme');
  // Outside of every `RemoteThemeProvider` the tenant's theme is an empty object, with no palette
  // to lay colours over.
  const restyled = document?.palette && 'palette' in remoteTheme;
  return { artistId, bgImage, theme: restyled ? restyle(remoteTheme, document) : noArtistTheme.theme };
}
