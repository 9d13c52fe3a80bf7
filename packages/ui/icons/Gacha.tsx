import { type IconProps, LineDrawing } from './LineDrawing';

/** The capsule that the machine gives out. */
export function Gacha(props: IconProps) {
  return (
    <LineDrawing {...props}>
      <circle cx="12" cy="12" r="9.5" />
      <path d="M2.5 12h19a9.5 9.5 0 0 1-19 0z" fill="currentColor" />
      <path d="M7 9a5.5 5.5 0 0 1 3.5-2.7" />
    </LineDrawing>
  );
}
