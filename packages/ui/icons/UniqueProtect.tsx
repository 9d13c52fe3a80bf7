/*
 * Draws a light shield with a check mark on a blue disc that fills the 35-unit box. All colours
 * are fixed, so `color` changes nothing, while other props go to SvgIcon.
 */
import SvgIcon from '@mui/material/SvgIcon';
import type { IconProps } from './LineDrawing';

export function UniqueProtect(props: IconProps) {
  return (
    <SvgIcon viewBox="0 0 35 35" {...props}>
      <circle cx="17.5" cy="17.5" r="17.5" fill="#1640A1" />
      <g fill="none" stroke="#F1F5F6" strokeWidth="2" strokeLinecap="round" strokeLinejoin="round">
        <path d="M17.5 7.5 9.5 10.5V17c0 5 3.3 8.6 8 10.5 4.7-1.9 8-5.5 8-10.5v-6.5z" />
        <path d="m14 17.5 2.5 2.5 4.5-4.5" />
      </g>
    </SvgIcon>
  );
}
