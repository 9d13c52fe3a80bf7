/*
 * Makes the trash icon from Lucide's bin, drawn as unfilled lines.
 */
import drawing from 'lucide/dist/esm/icons/trash.mjs';
import { lineIcon } from './lineIcon';

export const Trash = lineIcon(drawing);
