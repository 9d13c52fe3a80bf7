/*
 * Makes an icon of Lucide's downward chevron; `ArrowDownward` has a shaft.
 */
import drawing from 'lucide/dist/esm/icons/chevron-down.mjs';
import { lineIcon } from './lineIcon';

export const DownArrow = lineIcon(drawing);
