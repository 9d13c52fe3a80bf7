/*
 * Makes the money icon from Lucide's coins, as lines without a fill.
 */
import drawing from 'lucide/dist/esm/icons/coins.mjs';
import { lineIcon } from './lineIcon';

export const Money = lineIcon(drawing);
