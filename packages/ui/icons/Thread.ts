/*
 * Makes the thread icon from Lucide's two overlapping speech bubbles, unfilled.
 */
import drawing from 'lucide/dist/esm/icons/messages-square.mjs';
import { lineIcon } from './lineIcon';

export const Thread = lineIcon(drawing);
