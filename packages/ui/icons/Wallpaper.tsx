/*
 * Draws a phone-shaped frame with hills on a 20-unit grid. The sun is a 0.01-long line that relies
 * on round caps to appear as a dot.
 */
import { type IconProps, LineDrawing } from './LineDrawing';

export function Wallpaper(props: IconProps) {
  return (
    <LineDrawing viewBox="0 0 20 20" weight={1.45} {...props}>
      <rect x="4.5" y="1.5" width="11" height="17" rx="2" />
      <path d="m4.5 14.5 3.2-3.2 5 5m-2.2-2.2 2-2 3 3M11.8 6.5h.01" />
    </LineDrawing>
  );
}
