/*
 * Makes an icon component of Lucide's arrow that points left.
 */
import drawing from 'lucide/dist/esm/icons/arrow-left.mjs';
import { lineIcon } from './lineIcon';

export const ArrowBack = lineIcon(drawing);
