import Box, { type BoxProps } from '@mui/material/Box';
import { keyframes } from '@mui/material/styles';
import { useEffect, useRef, useState } from 'react';
import { shareObserver } from './shareObserver';

interface FadeProps extends BoxProps {
  /** Shows the content at once, without waiting until it comes into view. */
  in?: boolean;
  /** In milliseconds. */
  timeout?: number;
}

/** Fades its content in when it first comes into view. It never fades out again. */
export function Fade({ children, ...rest }: FadeProps) {
  return children ? <FadingBox {...rest}>{children}</FadingBox> : null;
}

const watch = shareObserver();
const fadeIn = keyframes({ from: { opacity: 0 } });

// Plain CSS: a list has hundreds of these, and a transition component renders each of its children three times.
function FadingBox({ in: shown = false, timeout, sx = [], ...rest }: FadeProps) {
  const box = useRef<HTMLDivElement>(null);
  const [entered, setEntered] = useState(false);
  const waiting = !shown && !entered;

  useEffect(() => {
    if (!waiting || !box.current) return;
    // A box without height never counts as in view, so it is shown at once.
    return watch(box.current, (entry) => {
      if (!entry || entry.isIntersecting || entry.boundingClientRect.height === 0) setEntered(true);
    });
  }, [waiting]);

  return (
    <Box
      ref={box}
      {...rest}
      sx={[
        {
          '@media (prefers-reduced-motion: no-preference)': waiting
            ? { opacity: 0 }
            : { animation: `${fadeIn} ${timeout || 600}ms ease-in-out` },
        },
        sx,
      ].flat()}
    />
  );
}
