/*
 * Draws two overlapping sheets. The rear one is an open path, so its lines stop short of the front
 * sheet.
 */
import { type IconProps, LineDrawing } from './LineDrawing';

export function Copy(props: IconProps) {
  return (
    <LineDrawing viewBox="0 0 19 18" weight={1.4} {...props}>
      <rect x="6" y="5.5" width="11.5" height="11" rx="1.5" />
      <path d="M3 11.5h-.2a1.3 1.3 0 0 1-1.3-1.3V2.8a1.3 1.3 0 0 1 1.3-1.3h8.4a1.3 1.3 0 0 1 1.3 1.3V3" />
    </LineDrawing>
  );
}
