import type drawings from 'lucide/dist/esm/icons/x.mjs';
import { LineDrawing, type IconProps } from './LineDrawing';

type Options = {
  /** Paints the shapes as well, for marks that must read as one solid form. */
  solid?: boolean;
  weight?: number;
};

/** An icon out of a drawing of the icon library. */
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
