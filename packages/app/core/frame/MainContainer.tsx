import Box, { type BoxProps } from '@mui/material/Box';
import { createContext } from 'react';

export const InsideMain = createContext(false);

/** What a page is about: screen readers jump to it. */
export const MainContainer = (props: BoxProps) => (
  <InsideMain value>
    <Box component="main" {...props} />
  </InsideMain>
);
