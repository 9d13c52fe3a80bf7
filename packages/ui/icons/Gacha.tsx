import { LineDrawing, type IconProps } from './LineDrawing';

/** The machine that gives out capsules. */
export function Gacha(props: IconProps) {
  return (
    <LineDrawing {...props}>
      <circle cx="12" cy="8.5" r="6.5" />
      <path d="M7.8 14 6 21.5h12L16.2 14M10.5 18h3" />
      <path d="M9.8 10.3h.01M14.2 10.3h.01M12 6.6h.01" strokeWidth="2.6" />
    </LineDrawing>
  );
}
