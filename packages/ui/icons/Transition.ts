/*
 * Makes the transition icon from Lucide's long right arrow, as plain lines.
 */
import drawing from 'lucide/dist/esm/icons/move-right.mjs';
import { lineIcon } from './lineIcon';

export const Transition = lineIcon(drawing);
