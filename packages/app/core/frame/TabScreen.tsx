import { Layout } from 'morvel-ui';
import type { ReactElement, ReactNode } from 'react';
import { safeAreaStyles } from '../theme/safeAreaStyles';
import { SafeAreaContainer } from './SafeAreaContainer';

interface TabScreenProps {
  bar: ReactElement;
  /** Puts the bar first in the tab order: tabs, or a comment's composer, are reached without passing the whole page. */
  barFirst?: boolean;
  children?: ReactNode;
}

/**
 * A screen with a fixed bar below it. The page gets the whole height, so that it scrolls below its own header and not with it.
 * The bar needs a background of its own.
 */
export const TabScreen = ({ bar, barFirst, children }: TabScreenProps) => (
  <SafeAreaContainer>
    <Layout.ContainerWithFixedBottomItem BottomItem={bar} bottomFirst={barFirst} sx={wholeHeight}>
      {children}
    </Layout.ContainerWithFixedBottomItem>
  </SafeAreaContainer>
);

const wholeHeight = {
  // The page keeps room for the home indicator at its own end, and the bar covers that. So while there is no bar, the page
  // reaches the window's edge.
  mb: `calc(-1 * ${safeAreaStyles.safeAreaBottom})`,
  display: 'flex',
  flexDirection: 'column',
  '& > *': { flexGrow: 1, minHeight: 0 },
  // The page scrolls inside this box and keeps room for messages at its own end.
  '&::after': { content: 'none' },
} as const;
