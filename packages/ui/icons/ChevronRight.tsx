import SvgIcon from '@mui/material/SvgIcon';
import type { IconProps } from './LineDrawing';

/** With an outline, so that it can be seen on images of its own colour. */
export function ChevronRight(props: IconProps) {
  return (
    <SvgIcon {...props}>
      <path d="M8.6 3.3 17.3 12l-8.7 8.7-1.2-1.2 7.5-7.5-7.5-7.5z" stroke="#97A7B0" strokeWidth="0.5" />
    </SvgIcon>
  );
}
