import type { ReactElement, ReactNode } from 'react';
import { Layout } from 'morvel-ui';
import { SafeAreaContainer } from './SafeAreaContainer';

interface TabScreenProps {
  bar: ReactElement;
  children?: ReactNode;
}

/** A screen above its bar. The page gets the whole height, so that it scrolls below its own header and not with it. */
export const TabScreen = ({ bar, children }: TabScreenProps) => (
  <SafeAreaContainer>
    <Layout.ContainerWithFixedBottomItem BottomItem={bar} sx={wholeHeight}>
      {children}
    </Layout.ContainerWithFixedBottomItem>
  </SafeAreaContainer>
);

const wholeHeight = {
  display: 'flex',
  flexDirection: 'column',
  '& > *': { flexGrow: 1, minHeight: 0 },
  // The page scrolls inside this box and keeps room for messages at its own end.
  '&::after': { content: 'none' },
} as const;
