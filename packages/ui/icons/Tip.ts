/*
 * Makes the icon for tipping money from Lucide's hand with coins.
 */
import drawing from 'lucide/dist/esm/icons/hand-coins.mjs';
import { lineIcon } from './lineIcon';

export const Tip = lineIcon(drawing);
