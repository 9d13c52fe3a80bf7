import type { SxProps, Theme } from '@mui/material/styles';
import { type ReactNode, type Ref, type RefObject, useImperativeHandle } from 'react';
import { useScrollRestore } from '../pageState/ScrollRestoreProvider';
import { useRouter } from '../router/useRouter';
import type { Failure } from '../screen/getLoadFailure';
import { AppHeader, type AppHeaderProps } from './AppHeader';
import { LayoutContainer } from './LayoutContainer';
import { LoadFailure } from './LoadFailure';
import { MainPart } from './MainPart';
import { useStickToBottom } from './useStickToBottom';

/** The layout's scrolling element, with functions to listen to its events. */
export interface ScrollArea {
  ref: RefObject<HTMLDivElement | null>;
  addEventListener: (type: string, listener: EventListener) => void;
  removeEventListener: (type: string, listener: EventListener) => void;
}

export interface BaseLayoutProps {
  children?: ReactNode;
  header?: AppHeaderProps;
  /** Room at both sides: true for the usual one, or a number of spacing steps. */
  margin?: boolean | number;
  /** As high as its parent, not as its content. */
  isFullScreen?: boolean;
  /** The content brings its own scrolling. */
  disabledScroll?: boolean;
  scrollFromBottom?: boolean;
  showScrollBar?: boolean;
  /** Why there is nothing to show. It is shown in place of the content, and the header stays. */
  failure?: Failure;
  sx?: SxProps<Theme>;
  ref?: Ref<ScrollArea>;
}

/** The layout of the fans' screens: a header, and below it a column that scrolls and restores its position. */
export function BaseLayout(props: BaseLayoutProps) {
  const {
    children,
    header,
    margin,
    isFullScreen = false,
    disabledScroll,
    scrollFromBottom = false,
    showScrollBar = false,
    failure,
    sx = [],
    ref,
  } = props;
  const { router } = useRouter();
  const { ref: area } = useScrollRestore(router.pathname, scrollFromBottom);
  useStickToBottom(area, scrollFromBottom);

  useImperativeHandle(
    ref,
    () => ({
      ref: area,
      addEventListener: (type, listener) => area.current?.addEventListener(type, listener),
      removeEventListener: (type, listener) => area.current?.removeEventListener(type, listener),
    }),
    [area],
  );

  return (
    <LayoutContainer
      className="BaseLayout"
      sx={[
        {
          display: 'grid',
          gridTemplateRows: header ? 'auto minmax(0, 1fr)' : 'minmax(0, 1fr)',
          gridTemplateColumns: 'minmax(0, 1fr)',
          height: isFullScreen ? '100%' : 'auto',
          maxHeight: '100%',
        },
        sx,
      ].flat()}
    >
      {header && <AppHeader {...header} />}
      <MainPart ref={area} margin={margin} overflowY={disabledScroll ? undefined : 'scroll'} showScrollBar={showScrollBar}>
        {failure ? <LoadFailure failure={failure} /> : children}
      </MainPart>
    </LayoutContainer>
  );
}
