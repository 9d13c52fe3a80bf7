import { LineDrawing, type IconProps } from './LineDrawing';

/** The machine that gives out capsules. */
export function Gacha(props: IconProps) {
  return (
    <LineDrawing {...props}>
      <path d="M5.5 12.5a7 7 0 1 1 13 0zM6.5 12.5 5 21.5h14l-1.5-9" />
      <circle cx="12" cy="17" r="1.8" />
      <path d="M9 8.5h.01M12.5 6h.01M15 9h.01" />
    </LineDrawing>
  );
}
