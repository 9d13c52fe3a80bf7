/*
 * Shows a modal sheet that slides up from the bottom and rests at one of several heights. The
 * handle reports drags and taps as fractions of the screen's height, and the sheet keeps them as
 * state. Closing takes two steps: first the sheet slides out while the parent still says `open`,
 * and only after that is the state reset and the parent told through onClose. The parent has to
 * set `open` to false then, or the sheet comes up again.
 */
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import Modal from '@mui/material/Modal';
import Slide from '@mui/material/Slide';
import { bottomInset } from 'morvel-ui';
import { type PointerEvent, type ReactNode, type Ref, useRef, useState } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { useCloseOnBack } from '../router/useCloseOnBack';
import { safeAreaStyles } from '../theme/safeAreaStyles';

interface BottomSheetProps {
  /** What a screen reader says when the sheet opens. */
  name: string;
  open: boolean;
  /** Called once the sheet is gone, in whatever way it was closed. */
  onClose: () => void;
  /** Heights at which the sheet comes to rest, as fractions of the screen's; 0 closes it. */
  breakpoints?: readonly number[];
  /**
   * Read when the component mounts and again after each closing; a change in between doesn't move
   * the sheet.
   */
  initialBreakpoint?: number;
  /** Shows a handle to drag the sheet by. */
  handle?: boolean;
  /**
   * If false, neither the backdrop, Escape nor going back closes the sheet, but the handle still
   * can.
   */
  backdropDismiss?: boolean;
  children?: ReactNode;
  ref?: Ref<HTMLDivElement>;
}

/** A bottom sheet that can be dragged to other heights, or closed by dragging it down. */
export function BottomSheet(props: BottomSheetProps) {
  const {
    name,
    open,
    onClose,
    breakpoints = [0, 1],
    initialBreakpoint = 1,
    handle,
    backdropDismiss = true,
    children,
    ref,
  } = props;
  // Closed from inside, while the parent's `open` is still true.
  const [dismissed, setDismissed] = useState(false);
  const [height, setHeight] = useState(initialBreakpoint);
  // The height under the finger, or null when nobody drags. While it is set, the height has no
  // transition, so the sheet follows at once.
  const [draggedHeight, setDraggedHeight] = useState<number | null>(null);

  // A 0 isn't stored as the height: the sheet keeps its height while it slides out.
  function settle(at: number) {
    setDraggedHeight(null);
    if (at === 0) setDismissed(true);
    else setHeight(at);
  }

  function onExited() {
    setDismissed(false);
    setHeight(initialBreakpoint);
    onClose();
  }

  const isOpen = open && !dismissed;
  const dismiss = backdropDismiss ? () => settle(0) : undefined;
  useCloseOnBack(isOpen ? dismiss : undefined);
  return (
    <Modal open={isOpen} onClose={dismiss} closeAfterTransition className="BottomSheet">
      <Slide in={isOpen} direction="up" onExited={onExited}>
        <Box
          ref={ref}
          role="dialog"
          aria-modal
          aria-label={name}
          // The page below would scroll along.
          onTouchMove={(event) => event.stopPropagation()}
          sx={{
            ...sheet,
            height: `${(draggedHeight ?? height) * 100}%`,
            transition: draggedHeight === null ? 'height 200ms' : 'none',
          }}
        >
          {handle && <Handle height={height} breakpoints={breakpoints} onDrag={setDraggedHeight} onRelease={settle} />}
          <Box sx={content}>{children}</Box>
        </Box>
      </Slide>
    </Modal>
  );
}

interface HandleProps {
  height: number;
  breakpoints: readonly number[];
  onDrag: (height: number) => void;
  onRelease: (breakpoint: number) => void;
}

function Handle({ height, breakpoints, onDrag, onRelease }: HandleProps) {
  const { t } = useTranslator('iconButton');
  // Where the press began, and whether it became a drag. It is kept beyond the release, because
  // the click that follows has to know.
  const start = useRef<{ y: number; moved: boolean }>(null);
  const higher = breakpoints.filter((breakpoint) => breakpoint > height);

  // Upwards is higher, though clientY shrinks: from height 0.5, a move from 600 to 400 in a window
  // of 800 gives 0.5 + 200 / 800 = 0.75. The result stays between 0 and the highest breakpoint.
  const getDraggedHeight = ({ clientY }: PointerEvent) => {
    const change = ((start.current?.y ?? clientY) - clientY) / window.innerHeight;
    return Math.min(Math.max(height + change, 0), Math.max(...breakpoints));
  };

  function onPointerDown(event: PointerEvent<HTMLElement>) {
    // Without the capture, moves would be lost as soon as the pointer leaves the low handle.
    event.currentTarget.setPointerCapture(event.pointerId);
    start.current = { y: event.clientY, moved: false };
  }
  function onPointerMove(event: PointerEvent) {
    if (!start.current) return;
    // Up to 4 pixels count as a trembling tap. Once it is a drag it stays one, even back at the
    // start.
    start.current.moved ||= Math.abs(event.clientY - start.current.y) > 4;
    if (start.current.moved) onDrag(getDraggedHeight(event));
  }
  function onPointerUp(event: PointerEvent) {
    if (!start.current?.moved) return;
    const at = getDraggedHeight(event);
    const distance = (breakpoint: number) => Math.abs(breakpoint - at);
    // The nearest breakpoint wins: of 0, 0.5 and 1, a release at 0.7 gives 0.5. The list is copied
    // because sort changes it in place.
    onRelease([...breakpoints].sort((a, b) => distance(a) - distance(b))[0]);
  }
  function onClick() {
    // Dragging the sheet also ends in a click, which must not count as a tap on it.
    const { moved } = start.current ?? {};
    start.current = null;
    // A tap goes one breakpoint up, and from the highest to the lowest: with 0, 0.5 and 1, from
    // 0.5 to 1, then to 0, which closes. A click by keyboard has no press before it and counts as
    // a tap.
    if (!moved) onRelease(higher.length ? Math.min(...higher) : Math.min(...breakpoints));
  }

  return (
    <ButtonBase
      aria-label={t(higher.length ? 'Open' : 'Close')}
      onPointerDown={onPointerDown}
      onPointerMove={onPointerMove}
      onPointerUp={onPointerUp}
      onPointerCancel={() => onRelease(height)}
      onClick={onClick}
      sx={grip}
    />
  );
}

const sheet = {
  ...bottomInset,
  position: 'absolute',
  insetInline: 0,
  bottom: 0,
  display: 'flex',
  flexDirection: 'column',
  width: '100%',
  maxWidth: 600,
  maxHeight: `calc(100% - ${safeAreaStyles.safeAreaTop})`,
  mx: 'auto',
  borderRadius: '12px 12px 0 0',
  overflow: 'hidden',
  bgcolor: 'background.default',
  outline: 'none',
} as const;

/**
 * Without minHeight 0, long content would keep this box from shrinking, and it wouldn't scroll
 * inside the sheet.
 */
const content = {
  flex: 1,
  minHeight: 0,
  overflowY: 'auto',
  overscrollBehavior: 'contain',
  bgcolor: 'background.default',
} as const;

/**
 * With touchAction "none" the browser doesn't take the drag for scrolling, which would cancel the
 * pointer.
 */
const grip = {
  position: 'absolute',
  top: 8,
  left: 46,
  right: 46,
  zIndex: 1,
  height: 30,
  touchAction: 'none',
  alignItems: 'flex-start',
  '&::before': { content: '""', width: 36, height: 5, borderRadius: 3, bgcolor: 'grey.200' },
} as const;
