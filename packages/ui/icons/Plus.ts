/*
 * Makes the plus icon from Lucide's plus; ThinPlus has the same shape.
 */
import drawing from 'lucide/dist/esm/icons/plus.mjs';
import { lineIcon } from './lineIcon';

export const Plus = lineIcon(drawing);
