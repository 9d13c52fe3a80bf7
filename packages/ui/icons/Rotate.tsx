/*
 * Draws two arrows circling each other on a 20-unit grid. The props come last, so a caller can
 * replace the `viewBox` and `weight`.
 */
import { type IconProps, LineDrawing } from './LineDrawing';

export function Rotate(props: IconProps) {
  return (
    <LineDrawing viewBox="0 0 20 20" weight={1.45} {...props}>
      <path d="M2.5 9A7.6 7.6 0 0 1 16 5.3L17.5 7M17.5 2.5V7H13M17.5 11A7.6 7.6 0 0 1 4 14.7L2.5 13M2.5 17.5V13H7" />
    </LineDrawing>
  );
}
