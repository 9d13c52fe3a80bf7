/*
 * Draws a white star on a blue disc, both in fixed colours. The star's stroke has round joins,
 * which softens its points.
 */
import SvgIcon from '@mui/material/SvgIcon';
import type { IconProps } from './LineDrawing';

export function EventPoint(props: IconProps) {
  return (
    <SvgIcon {...props}>
      <circle cx="12" cy="12" r="11" fill="#1970D4" />
      <path
        d="m12 5.5 1.9 4 4.4.6-3.2 3 .8 4.4-3.9-2.1-3.9 2.1.8-4.4-3.2-3 4.4-.6z"
        fill="#FFFFFF"
        stroke="#FFFFFF"
        strokeLinejoin="round"
      />
    </SvgIcon>
  );
}
