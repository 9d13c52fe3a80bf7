import arrows from 'lucide/dist/esm/icons/arrow-left-right.mjs';
import type { IconProps } from './LineDrawing';
import { lineIcon } from './lineIcon';

const Arrows = lineIcon(arrows);
const failedStatuses = ['broken_off', 'dropped', 'error'];

/** The arrows between the two parties of a trade, greyed out if it was called off or has failed. */
export function TradeArrow({ status, ...box }: IconProps & { status?: string | null }) {
  return <Arrows {...box} {...(status && failedStatuses.includes(status) && { color: 'disabled' })} />;
}
