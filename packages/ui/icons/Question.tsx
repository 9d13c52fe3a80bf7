/*
 * Draws a question mark in a fixed grey. Its dot is a line only 0.01 long, which the round caps
 * widen to the stroke's 2.5 units.
 */
import SvgIcon from '@mui/material/SvgIcon';
import type { IconProps } from './LineDrawing';

export function Question(props: IconProps) {
  return (
    <SvgIcon {...props}>
      <g fill="none" stroke="#97A7B0" strokeWidth="2.5" strokeLinecap="round" strokeLinejoin="round">
        <path d="M7.5 8a4.5 4.5 0 1 1 6.8 3.9c-1.4.8-2.3 1.6-2.3 3.3M12 20h.01" />
      </g>
    </SvgIcon>
  );
}
