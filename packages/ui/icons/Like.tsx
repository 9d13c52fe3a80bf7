/*
 * Draws a heart that is solid when either flag is set, but takes the `like.tap` colour only when
 * `liked`.
 */
import heart from 'lucide/dist/esm/icons/heart.mjs';
import type { IconProps } from './LineDrawing';
import { lineIcon } from './lineIcon';

const Outlined = lineIcon(heart);
const Filled = lineIcon(heart, { solid: true });

export function Like({ liked, filled, sx = [], ...box }: IconProps & { liked?: boolean; filled?: boolean }) {
  const Heart = liked || filled ? Filled : Outlined;
  // The liked colour comes last, so it wins over one in the caller's `sx`.
  return <Heart sx={[sx, liked ? { color: 'like.tap' } : []].flat()} {...box} />;
}
