/*
 * Makes an icon component of Lucide's arrow that points down.
 */
import drawing from 'lucide/dist/esm/icons/arrow-down.mjs';
import { lineIcon } from './lineIcon';

export const ArrowDownward = lineIcon(drawing);
