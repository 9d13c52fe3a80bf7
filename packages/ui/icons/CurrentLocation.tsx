/*
 * Draws three concentric discs in one fixed blue, growing more opaque towards the centre, so that
 * the outer two look like a glow.
 */
import SvgIcon from '@mui/material/SvgIcon';
import type { IconProps } from './LineDrawing';

export function CurrentLocation(props: IconProps) {
  return (
    <SvgIcon {...props}>
      <g fill="#1990F6">
        <circle cx="12" cy="12" r="12" opacity="0.1" />
        <circle cx="12" cy="12" r="9" opacity="0.3" />
        <circle cx="12" cy="12" r="6" />
      </g>
    </SvgIcon>
  );
}
