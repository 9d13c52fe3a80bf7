/*
 * Makes the unpublished icon from Lucide's minus sign in a circle.
 */
import drawing from 'lucide/dist/esm/icons/circle-minus.mjs';
import { lineIcon } from './lineIcon';

export const Unpublished = lineIcon(drawing);
