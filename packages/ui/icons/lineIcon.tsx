import type drawings from 'lucide/dist/esm/icons/x.mjs';
import { type IconProps, LineDrawing } from './LineDrawing';

type Options = {
  /** Fills the shapes as well, for icons that must look solid. */
  solid?: boolean;
  weight?: number;
};

/** Makes a component from one of Lucide's icons. */
export function lineIcon(drawing: typeof drawings, { solid, weight }: Options = {}) {
  return function Icon(props: IconProps) {
    return (
      <LineDrawing weight={weight} {...props}>
        {drawing.map(([Shape, attributes], index) => (
          <Shape key={index} {...attributes} fill={solid ? 'currentColor' : undefined} />
        ))}
      </LineDrawing>
    );
  };
}
