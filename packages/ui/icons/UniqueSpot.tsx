/*
 * Draws a map pin like Spot's, but on a 40-unit grid and in a fixed blue that ignores `color`. The
 * even-odd rule cuts out the inner circle.
 */
import SvgIcon from '@mui/material/SvgIcon';
import type { IconProps } from './LineDrawing';

export function UniqueSpot(props: IconProps) {
  return (
    <SvgIcon viewBox="0 0 40 40" {...props}>
      <path
        fill="#1640A1"
        fillRule="evenodd"
        d="M20 3c7.5 0 13.5 5.8 13.5 13.2 0 8.5-7.4 16-11.8 20.1a2.5 2.5 0 0 1-3.4 0C13.9 32.2 6.5 24.7 6.5 16.2 6.5 8.8 12.5 3 20 3zm0 8a5.3 5.3 0 1 0 0 10.6A5.3 5.3 0 0 0 20 11z"
      />
    </SvgIcon>
  );
}
