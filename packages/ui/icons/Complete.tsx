import SvgIcon from '@mui/material/SvgIcon';
import type { IconProps } from './LineDrawing';

/** The check mark is cut out, so that the background shows through. */
export function Complete(props: IconProps) {
  return (
    <SvgIcon viewBox="0 0 36 36" {...props}>
      <path fillRule="evenodd" d="M18 0a18 18 0 1 1 0 36 18 18 0 0 1 0-36zM8.7 18.6l6.6 6.6L27.6 13l-2.5-2.5-9.8 9.7-4.1-4.1z" />
    </SvgIcon>
  );
}
