/*
 * Draws two arrows pointing to opposite corners. The grey stroke is fixed on the group, so the
 * caller's `color` has no effect on it.
 */
import SvgIcon from '@mui/material/SvgIcon';
import type { IconProps } from './LineDrawing';

export function Pinchout(props: IconProps) {
  return (
    <SvgIcon {...props}>
      <g fill="none" stroke="#97A7B0" strokeWidth="2" strokeLinecap="round" strokeLinejoin="round">
        <path d="M14.5 3H21v6.5M21 3l-7 7M9.5 21H3v-6.5M3 21l7-7" />
      </g>
    </SvgIcon>
  );
}
