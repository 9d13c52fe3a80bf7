/*
 * Makes the store icon from Lucide's shopping bag, drawn in outline.
 */
import drawing from 'lucide/dist/esm/icons/shopping-bag.mjs';
import { lineIcon } from './lineIcon';

export const Store = lineIcon(drawing);
