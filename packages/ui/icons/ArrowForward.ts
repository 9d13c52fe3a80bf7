/*
 * Makes an icon component of Lucide's arrow that points right.
 */
import drawing from 'lucide/dist/esm/icons/arrow-right.mjs';
import { lineIcon } from './lineIcon';

export const ArrowForward = lineIcon(drawing);
