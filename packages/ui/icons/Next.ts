/*
 * Makes the "next" icon from Lucide's right chevron, which RightArrow uses too.
 */
import drawing from 'lucide/dist/esm/icons/chevron-right.mjs';
import { lineIcon } from './lineIcon';

export const Next = lineIcon(drawing);
