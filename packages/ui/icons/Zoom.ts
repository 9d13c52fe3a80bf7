/*
 * Makes the zoom icon from Lucide's magnifying glass with a plus.
 */
import drawing from 'lucide/dist/esm/icons/zoom-in.mjs';
import { lineIcon } from './lineIcon';

export const Zoom = lineIcon(drawing);
