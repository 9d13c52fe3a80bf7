/*
 * Makes the up arrow from Lucide's upward chevron, with lineIcon's defaults.
 */
import drawing from 'lucide/dist/esm/icons/chevron-up.mjs';
import { lineIcon } from './lineIcon';

export const UpArrow = lineIcon(drawing);
