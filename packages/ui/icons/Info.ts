/*
 * Makes an icon component of Lucide's letter i in a circle.
 */
import drawing from 'lucide/dist/esm/icons/info.mjs';
import { lineIcon } from './lineIcon';

export const Info = lineIcon(drawing);
