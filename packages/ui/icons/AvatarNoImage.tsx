/*
 * Draws a white outline of a person on a grey-blue disc. Its colours are fixed in the shapes, so
 * `color` does not change them.
 */
import SvgIcon from '@mui/material/SvgIcon';
import type { IconProps } from './LineDrawing';

export function AvatarNoImage(props: IconProps) {
  return (
    <SvgIcon viewBox="0 0 40 40" {...props}>
      <circle cx="20" cy="20" r="20" fill="#C1D0D7" />
      <g fill="none" stroke="#FFFFFF" strokeWidth="1.5" strokeLinecap="round" strokeLinejoin="round">
        <circle cx="20" cy="15.5" r="5" />
        <path d="M10.5 30c0-4.7 4.2-7 9.5-7s9.5 2.3 9.5 7" />
      </g>
    </SvgIcon>
  );
}
