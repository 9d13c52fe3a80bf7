/*
 * Draws a plain square that fills the icon's whole 24-unit box.
 */
import SvgIcon from '@mui/material/SvgIcon';
import type { IconProps } from './LineDrawing';

export function Loading(props: IconProps) {
  return (
    <SvgIcon {...props}>
      <rect width="24" height="24" />
    </SvgIcon>
  );
}
