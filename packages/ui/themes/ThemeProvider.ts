/** Lays a theme over its children. The one of `@mui/material` also brings a store of colour schemes into every first load. */
export { ThemeProvider } from '@mui/system';
