import { table, type Row } from './store.ts';

/** Colours by the names of the app's palette, for the dark and the light theme. */
interface Theme extends Row {
  palette?: Record<'dark' | 'light', Record<string, Record<string, string>>>;
  bgImage?: string;
}

export const tenantThemes = table<Theme>('TenantTheme');
export const artistThemes = table<Theme>('ArtistTheme');

/** The same hue on dark and on light ground; texts stay readable on both. */
const hue = (onDark: string, onLight: string, light: string, dark: string) => ({
  dark: { secondary: { main: onDark, light, dark } },
  light: { secondary: { main: onLight, light, dark } },
});

export function fillThemes() {
  tenantThemes.put({ id: 'theme', palette: hue('#e6b866', '#8a5a14', '#f8edd8', '#5f3e0e') });
  artistThemes.put({
    id: 'artist-1',
    palette: hue('#f0a3b8', '#a23a5a', '#fbe7ed', '#6f2740'),
    bgImage: 'artists/artist-1/background.jpg',
  });
}
