/*
 * Draws a filled play triangle in a rounded square, both in the icon's colour.
 */
import { type IconProps, LineDrawing } from './LineDrawing';

export function Live(props: IconProps) {
  return (
    <LineDrawing {...props}>
      <rect x="3" y="3" width="18" height="18" rx="2" />
      <path d="M10 8.5v7l5.5-3.5z" fill="currentColor" />
    </LineDrawing>
  );
}
