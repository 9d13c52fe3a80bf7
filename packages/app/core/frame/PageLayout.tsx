import Box from '@mui/material/Box';
import type { ReactNode } from 'react';
import { primaryHeader, useSafeAreaViewConfig } from '../pageState/SafeAreaViewConfigProvider';
import { useScrollRestore } from '../pageState/ScrollRestoreProvider';
import { useRouter } from '../router/useRouter';
import type { Failure } from '../screen/getLoadFailure';
import { safeAreaStyles } from '../theme/safeAreaStyles';
import { AppHeader, type AppHeaderProps } from './AppHeader';
import { LayoutContainer } from './LayoutContainer';
import { LegalFooter } from './LegalFooter';
import { LoadFailure } from './LoadFailure';
import { MainPart } from './MainPart';

interface PageLayoutProps {
  children?: ReactNode;
  header?: AppHeaderProps;
  /** Room at both sides: true for the usual one, or a number of spacing steps. */
  margin?: boolean | number;
  /** False: the page is as long as its content. */
  isFullScreen?: boolean;
  /** The content brings its own scrolling. */
  disabledScroll?: boolean;
  /** Adds a footer, where `isFullScreen` is false. */
  hasFooter?: boolean;
  /** Why there is nothing to show. It is shown in place of the content, and the header stays. */
  failure?: Failure;
}

const headerAndFooter = 148;

/** The layout of the console's screens, with a header in the application's own colour. */
export function PageLayout({
  children,
  header,
  margin,
  isFullScreen = true,
  disabledScroll,
  hasFooter,
  failure,
}: PageLayoutProps) {
  const { router } = useRouter();
  const { ref } = useScrollRestore(router.pathname);
  useSafeAreaViewConfig(primaryHeader);

  const content = failure ? <LoadFailure failure={failure} /> : children;
  const { safeAreaTop, safeAreaBottom } = safeAreaStyles;
  return (
    <LayoutContainer
      sx={{
        display: 'grid',
        gridTemplateRows: header ? 'auto minmax(0, 1fr)' : 'minmax(0, 1fr)',
        gridTemplateColumns: 'minmax(0, 1fr)',
        height: isFullScreen ? '100%' : 'auto',
        maxHeight: '100%',
      }}
    >
      {header && <AppHeader {...header} color="primary.main" />}
      <MainPart ref={ref} margin={margin} overflowY={disabledScroll ? undefined : 'auto'}>
        {isFullScreen ? (
          content
        ) : (
          <>
            <Box
              sx={{ ...(hasFooter && { minHeight: `calc(100vh - ${headerAndFooter}px - ${safeAreaTop} - ${safeAreaBottom})` }) }}
            >
              {content}
            </Box>
            {hasFooter && <LegalFooter />}
          </>
        )}
      </MainPart>
    </LayoutContainer>
  );
}
