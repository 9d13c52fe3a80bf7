import arrows from 'lucide/dist/esm/icons/arrow-left-right.mjs';
import type { IconProps } from './LineDrawing';
import { lineIcon } from './lineIcon';

const Arrows = lineIcon(arrows);
const cameToNothing = ['broken_off', 'dropped', 'error'];

/** Stands between the two parties of a trade, and pales when the trade came to nothing. */
export function TradeArrow({ status, ...box }: IconProps & { status?: string | null }) {
  return <Arrows {...box} {...(status && cameToNothing.includes(status) && { color: 'disabled' })} />;
}
