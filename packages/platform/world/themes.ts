import { table, type Row } from './store.ts';

/** Colours by the names of the app's palette, for the dark and the light theme. */
interface Theme extends Row {
  palette?: Record<'dark' | 'light', Record<string, Record<string, string>>>;
  bgImage?: string;
}

export const tenantThemes = table<Theme>('TenantTheme');
export const artistThemes = table<Theme>('ArtistTheme');

export function fillThemes() {
  tenantThemes.put({ id: 'theme', palette: { dark: { secondary: { main: '#e0b36a' } }, light: { secondary: { main: '#a0641e' } } } });
  artistThemes.put({
    id: 'artist-1',
    palette: { dark: { secondary: { main: '#7fc4b8' } }, light: { secondary: { main: '#1f7a6c' } } },
    bgImage: 'artists/artist-1/background.jpg',
  });
}
