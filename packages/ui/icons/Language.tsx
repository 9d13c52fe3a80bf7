/*
 * Draws a capital A in a rounded square, with lines in the icon's colour.
 */
import { type IconProps, LineDrawing } from './LineDrawing';

export function Language(props: IconProps) {
  return (
    <LineDrawing {...props}>
      <rect x="3" y="3" width="18" height="18" rx="2" />
      <path d="m8 16.5 4-9 4 9M9.4 13.5h5.2" />
    </LineDrawing>
  );
}
