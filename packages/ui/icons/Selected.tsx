import SvgIcon from '@mui/material/SvgIcon';
import type { IconProps } from './LineDrawing';

/** The check mark is cut out, so that the background shows through. */
export function Selected(props: IconProps) {
  return (
    <SvgIcon {...props}>
      <path fillRule="evenodd" d="M12 1a11 11 0 1 1 0 22 11 11 0 0 1 0-22zM6.2 12.4l4.2 4.2 7.6-7.6-1.6-1.6-6 6-2.6-2.6z" />
    </SvgIcon>
  );
}
