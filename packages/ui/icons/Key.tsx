/*
 * Draws a closed padlock, not a key: a body with a shackle and a keyhole.
 */
import { type IconProps, LineDrawing } from './LineDrawing';

export function Key(props: IconProps) {
  return (
    <LineDrawing {...props}>
      <rect x="4" y="10.5" width="16" height="11" rx="2" />
      <path d="M7.5 10.5V7a4.5 4.5 0 0 1 9 0v3.5M12 15v2" />
    </LineDrawing>
  );
}
