import SvgIcon from '@mui/material/SvgIcon';
import type { IconProps } from './LineDrawing';

/** The check mark is cut out, so that the background shows through. */
export function RoundCheck(props: IconProps) {
  return (
    <SvgIcon viewBox="0 0 36 36" {...props}>
      <path fillRule="evenodd" d="M18 3a15 15 0 1 1 0 30 15 15 0 0 1 0-30zM10.2 18.5l5.5 5.5L26 13.8l-2.1-2.1-8.2 8.1-3.4-3.4z" />
    </SvgIcon>
  );
}
