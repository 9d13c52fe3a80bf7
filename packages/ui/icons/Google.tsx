/*
 * Draws the four-coloured letter G from thick strokes instead of filled shapes. Each path has its
 * own colour, so `color` has no effect, and the shared width sets the letter's thickness.
 */
import SvgIcon from '@mui/material/SvgIcon';
import type { IconProps } from './LineDrawing';

export function Google(props: IconProps) {
  return (
    <SvgIcon viewBox="0 0 128 128" {...props}>
      <g fill="none" strokeWidth="22">
        <path d="M24.3 42.9A45 45 0 0 1 97.4 33.9" stroke="#EA4335" />
        <path d="M24.3 85.1A45 45 0 0 1 24.3 42.9" stroke="#FBBC05" />
        <path d="M92.9 98.5A45 45 0 0 1 24.3 85.1" stroke="#34A853" />
        <path d="M64 64h45A45 45 0 0 1 92.9 98.5" stroke="#4285F4" />
      </g>
    </SvgIcon>
  );
}
