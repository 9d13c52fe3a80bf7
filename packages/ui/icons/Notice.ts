/*
 * Makes the notice icon from Lucide's bell, drawn as unfilled lines.
 */
import drawing from 'lucide/dist/esm/icons/bell.mjs';
import { lineIcon } from './lineIcon';

export const Notice = lineIcon(drawing);
