/*
 * Makes an icon component of Lucide's arrow that points up.
 */
import drawing from 'lucide/dist/esm/icons/arrow-up.mjs';
import { lineIcon } from './lineIcon';

export const ArrowUpward = lineIcon(drawing);
