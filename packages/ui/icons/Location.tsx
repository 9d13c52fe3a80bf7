import { type IconProps, LineDrawing } from './LineDrawing';

export function Location(props: IconProps) {
  return (
    <LineDrawing {...props}>
      <path d="M3.5 10.8 20.5 3.5l-7.3 17-2.4-7.3z" />
    </LineDrawing>
  );
}
