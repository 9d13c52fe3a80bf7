/*
 * Makes an icon component of Lucide's `x`, two crossed lines.
 */
import drawing from 'lucide/dist/esm/icons/x.mjs';
import { lineIcon } from './lineIcon';

export const Close = lineIcon(drawing);
