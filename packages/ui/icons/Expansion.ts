/*
 * Makes an icon of Lucide's `maximize-2`, arrows pointing to opposite corners.
 */
import drawing from 'lucide/dist/esm/icons/maximize-2.mjs';
import { lineIcon } from './lineIcon';

export const Expansion = lineIcon(drawing);
