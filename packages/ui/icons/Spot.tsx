/*
 * Draws a filled map pin in the icon's colour. The even-odd rule turns the inner circle, of radius
 * 3.2, into a hole that shows the background.
 */
import SvgIcon from '@mui/material/SvgIcon';
import type { IconProps } from './LineDrawing';

export function Spot(props: IconProps) {
  return (
    <SvgIcon {...props}>
      <path
        fillRule="evenodd"
        d="M12 1.5c4.6 0 8.2 3.5 8.2 8 0 5.2-4.6 9.8-7.2 12.5a1.4 1.4 0 0 1-2 0C8.4 19.3 3.8 14.7 3.8 9.5c0-4.5 3.6-8 8.2-8zm0 4.9a3.2 3.2 0 1 0 0 6.4 3.2 3.2 0 0 0 0-6.4z"
      />
    </SvgIcon>
  );
}
