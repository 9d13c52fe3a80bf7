import Box from '@mui/material/Box';
import CircularProgress from '@mui/material/CircularProgress';
import Typography from '@mui/material/Typography';
import { Icons } from 'morvel-ui';
import { type ChangeEvent, type PointerEvent, useRef, useState } from 'react';

interface SwipeToUseButtonProps {
  textOn: string;
  /** After the use. */
  textOff: string;
  loading: boolean;
  disabled: boolean;
  succeed?: boolean;
  onClick: () => Promise<unknown>;
}

const knobSize = 36;
const inset = 4;

/** A slider that confirms an action that can't be undone: the knob has to be dragged to the other end. */
export function SwipeToUseButton({ textOn, textOff, loading, disabled, succeed = false, onClick }: SwipeToUseButtonProps) {
  const track = useRef<HTMLDivElement>(null);
  /** The id of the pointer that drags the knob. */
  const activePointer = useRef<number>(null);
  /** From 0 to 1. */
  const [position, setPosition] = useState(0);
  const [committed, setCommitted] = useState(false);
  const done = committed || succeed;
  const locked = done || loading || disabled;

  async function commit() {
    activePointer.current = null;
    setCommitted(true);
    try {
      await onClick();
    } catch {
      // `onClick` has already shown the error.
      setCommitted(false);
    }
    setPosition(0);
  }

  /** Reads the offset within the track, which is right on a rotated page, too. */
  const getPosition = ({ currentTarget, nativeEvent }: PointerEvent<HTMLElement>) => {
    const length = currentTarget.clientWidth - knobSize - 2 * inset;
    return Math.min(Math.max((nativeEvent.offsetX - inset - knobSize / 2) / length, 0), 1);
  };

  function onPointerDown(event: PointerEvent) {
    if (locked || !event.isPrimary || !track.current) return;
    track.current.setPointerCapture(event.pointerId);
    activePointer.current = event.pointerId;
  }
  function onPointerMove(event: PointerEvent<HTMLElement>) {
    if (event.pointerId === activePointer.current) setPosition(getPosition(event));
  }
  function onPointerUp(event: PointerEvent<HTMLElement>) {
    if (event.pointerId !== activePointer.current) return;
    if (getPosition(event) > 0.9) void commit();
    else release();
  }
  function release() {
    activePointer.current = null;
    setPosition(0);
  }

  /** Keyboards and screen readers move the invisible range input, and confirm at its end as well. */
  function onStep({ target }: ChangeEvent<HTMLInputElement>) {
    if (target.valueAsNumber === 100) void commit();
    else setPosition(target.valueAsNumber / 100);
  }

  const at = done ? 1 : position;
  const Mark = done ? Icons.Check : Icons.Transition;
  return (
    <Box
      ref={track}
      onPointerMove={onPointerMove}
      onPointerUp={onPointerUp}
      onPointerCancel={release}
      sx={{ ...frame, bgcolor: locked ? 'grey.100' : 'primary.main' }}
    >
      {/* Until the server has answered, the text must not say that the ticket is used. */}
      {!loading && (
        <Typography key={`${done}`} variant="button" color={done ? 'textHint' : 'white'} sx={done ? fadingIn : undefined}>
          {done ? textOff : textOn}
        </Typography>
      )}
      <input
        type="range"
        aria-label={done && !loading ? textOff : textOn}
        aria-busy={loading}
        min={0}
        max={100}
        step={10}
        value={Math.round(at * 100)}
        disabled={locked}
        onChange={onStep}
        onBlur={release}
        style={{ position: 'absolute', inset: 0, margin: 0, opacity: 0, pointerEvents: 'none' }}
      />
      <Box
        onPointerDown={onPointerDown}
        sx={{
          ...knob,
          cursor: locked ? undefined : 'grab',
          bgcolor: locked ? 'grey.200' : 'white',
          transition: activePointer.current !== null ? undefined : 'left 200ms',
        }}
        style={{ left: `calc(${inset}px + ${at} * (100% - ${knobSize + 2 * inset}px))` }}
      >
        {loading ? <CircularProgress size={20} color="inherit" /> : <Mark sx={{ color: locked ? 'grey.400' : 'primary.main' }} />}
      </Box>
    </Box>
  );
}

const frame = {
  position: 'relative',
  display: 'grid',
  placeItems: 'center',
  width: 244,
  height: 44,
  borderRadius: 1,
  userSelect: 'none',
  '&:has(:focus-visible)': { outline: '2px solid', outlineColor: 'secondary.main', outlineOffset: 2 },
} as const;

const fadingIn = {
  '@keyframes fade-in': { from: { opacity: 0 } },
  animation: 'fade-in 400ms',
} as const;

const knob = {
  position: 'absolute',
  top: inset,
  display: 'grid',
  placeItems: 'center',
  width: knobSize,
  height: knobSize,
  borderRadius: 1,
  color: 'grey.400',
  // Dragging must not scroll the page.
  touchAction: 'none',
} as const;
