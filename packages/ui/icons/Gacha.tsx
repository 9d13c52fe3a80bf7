import { LineDrawing, type IconProps } from './LineDrawing';

/** The machine that gives out capsules. */
export function Gacha(props: IconProps) {
  return (
    <LineDrawing {...props}>
      <path d="M5 13a8 8 0 1 1 14 0M4 13h16v7a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2zM10 17.5h4" />
      <circle cx="12" cy="8" r="2.5" />
      <path d="M9.5 8h5" />
    </LineDrawing>
  );
}
