import Box, { type BoxProps } from '@mui/material/Box';
import { useContext } from 'react';
import { InsideMain, MainContainer } from './MainContainer';

/** A layout's content: the page's main part, unless the screen has put one around the layout. A page has only one. */
export function MainPart(props: BoxProps) {
  const Part = useContext(InsideMain) ? Box : MainContainer;
  return <Part {...props} />;
}
