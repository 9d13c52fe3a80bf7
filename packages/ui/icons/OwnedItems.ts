/*
 * Makes the owned-items icon from Lucide's package, a box in outline.
 */
import drawing from 'lucide/dist/esm/icons/package.mjs';
import { lineIcon } from './lineIcon';

export const OwnedItems = lineIcon(drawing);
