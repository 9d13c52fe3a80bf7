import Box, { type BoxProps } from '@mui/material/Box';
import { createContext } from 'react';

/** Whether a component is inside `<main>` already. A page has only one. */
export const InsideMain = createContext(false);

/** The page's `<main>`, to which screen readers can jump. */
export const MainContainer = (props: BoxProps) => (
  <InsideMain value>
    <Box component="main" {...props} />
  </InsideMain>
);
