import SvgIcon from '@mui/material/SvgIcon';
import type { IconProps } from './LineDrawing';

/** Makes an icon from a company's mark: an SVG file with a single path. */
export function brandIcon(file: string) {
  const path = /\sd="([^"]+)"/.exec(file)?.[1];
  return function Icon(props: IconProps) {
    return (
      <SvgIcon {...props}>
        <path d={path} />
      </SvgIcon>
    );
  };
}
