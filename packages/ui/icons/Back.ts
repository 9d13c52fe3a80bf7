/*
 * Makes an icon component of Lucide's chevron that points left.
 */
import drawing from 'lucide/dist/esm/icons/chevron-left.mjs';
import { lineIcon } from './lineIcon';

export const Back = lineIcon(drawing);
