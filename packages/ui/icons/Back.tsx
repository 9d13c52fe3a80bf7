import { type IconProps, LineDrawing } from './LineDrawing';

/** Larger than the other chevrons: it stands alone in a corner of the screen. */
export function Back(props: IconProps) {
  return (
    <LineDrawing {...props}>
      <path d="M16 4 8 12l8 8" />
    </LineDrawing>
  );
}
