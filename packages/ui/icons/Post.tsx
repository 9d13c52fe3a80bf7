/*
 * Draws a sheet with a folded corner and two text lines, all in a single path for LineDrawing.
 */
import { type IconProps, LineDrawing } from './LineDrawing';

export function Post(props: IconProps) {
  return (
    <LineDrawing {...props}>
      <path d="M13.5 3H7a2 2 0 0 0-2 2v14a2 2 0 0 0 2 2h10a2 2 0 0 0 2-2V8.5zM13.5 3v5.5H19M9 13h6M9 17h4" />
    </LineDrawing>
  );
}
