/*
 * Makes the send icon from Lucide's paper plane, as unfilled lines.
 */
import drawing from 'lucide/dist/esm/icons/send.mjs';
import { lineIcon } from './lineIcon';

export const Send = lineIcon(drawing);
