/*
 * Draws a cloud with an upward arrow. The arrow sets its own line width, so `weight` changes only
 * the cloud.
 */
import { type IconProps, LineDrawing } from './LineDrawing';

export function Drop(props: IconProps) {
  return (
    <LineDrawing viewBox="0 0 56 40" weight={2.5} {...props}>
      <path d="M14 37A12 12 0 0 1 12.8 13.1 15.5 15.5 0 0 1 42.3 11.6 12.8 12.8 0 0 1 42 37h-6" />
      <path d="M28 38.5V21m-6.5 6.5L28 21l6.5 6.5" strokeWidth="2" />
    </LineDrawing>
  );
}
