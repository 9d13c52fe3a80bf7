/*
 * Makes a right arrow from Lucide's chevron, the same drawing as Next.
 */
import drawing from 'lucide/dist/esm/icons/chevron-right.mjs';
import { lineIcon } from './lineIcon';

export const RightArrow = lineIcon(drawing);
