import { type Row, table } from './store.ts';

/** Colours by the names of the app's palette, for the dark and the light theme. */
interface Theme extends Row {
  palette?: Record<'dark' | 'light', Record<string, Record<string, string>>>;
  bgImage?: string;
}

export const tenantThemes = table<Theme>('TenantTheme');
export const artistThemes = table<Theme>('ArtistTheme');

const hue = (main: string, light: string, dark: string) => ({ secondary: { main, light, dark } });

/** Texts stay readable on dark and on light ground, and switches go with the blue buttons of the light theme. */
export function fillThemes() {
  tenantThemes.put({
    id: 'theme',
    palette: { dark: hue('#e6b866', '#f8edd8', '#5f3e0e'), light: hue('#1a6a9c', '#e3f1fa', '#0f4568') },
  });
  artistThemes.put({
    id: 'artist-1',
    palette: { dark: hue('#f0a3b8', '#fbe7ed', '#6f2740'), light: hue('#a23a5a', '#fbe7ed', '#6f2740') },
    bgImage: 'artists/artist-1/background.jpg',
  });
}
