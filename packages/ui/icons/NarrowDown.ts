/*
 * Makes the icon for narrowing a list from Lucide's list-filter lines.
 */
import drawing from 'lucide/dist/esm/icons/list-filter.mjs';
import { lineIcon } from './lineIcon';

export const NarrowDown = lineIcon(drawing);
