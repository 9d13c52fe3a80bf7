/*
 * Makes the serial number icon from Lucide's hash sign, as plain lines.
 */
import drawing from 'lucide/dist/esm/icons/hash.mjs';
import { lineIcon } from './lineIcon';

export const Serial = lineIcon(drawing);
