/**
 * Sets the theme for its children. The provider of `@mui/material` would also load a store of colour schemes with the first
 * screen.
 */
export { ThemeProvider } from '@mui/system';
