import SvgIcon from '@mui/material/SvgIcon';
import type { IconProps } from './LineDrawing';

/** With an outline, so that it can be seen on images of its own colour. */
export function ChevronLeft(props: IconProps) {
  return (
    <SvgIcon {...props}>
      <path d="M15.4 3.3 6.7 12l8.7 8.7 1.2-1.2L9.1 12l7.5-7.5z" stroke="#97A7B0" strokeWidth="0.5" />
    </SvgIcon>
  );
}
