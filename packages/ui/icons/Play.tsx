/*
 * Draws a play triangle on a translucent black disc. Only the triangle, which has no fill of its
 * own, follows the icon's colour.
 */
import SvgIcon from '@mui/material/SvgIcon';
import type { IconProps } from './LineDrawing';

export function Play(props: IconProps) {
  return (
    <SvgIcon {...props}>
      <circle cx="12" cy="12" r="12" fill="#000000" fillOpacity="0.64" />
      <path d="M9.5 7.9v8.2a.8.8 0 0 0 1.2.7l7-4.1a.8.8 0 0 0 0-1.4l-7-4.1a.8.8 0 0 0-1.2.7z" />
    </SvgIcon>
  );
}
