/*
 * Makes the "more" icon from Lucide's horizontal ellipsis, with lineIcon's defaults.
 */
import drawing from 'lucide/dist/esm/icons/ellipsis.mjs';
import { lineIcon } from './lineIcon';

export const More = lineIcon(drawing);
