/*
 * Makes the pencil icon from Lucide's drawing of the same name.
 */
import drawing from 'lucide/dist/esm/icons/pencil.mjs';
import { lineIcon } from './lineIcon';

export const Pencil = lineIcon(drawing);
