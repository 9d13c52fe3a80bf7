/*
 * Makes the trade request icon from Lucide's repeat, two arrows in a loop.
 */
import drawing from 'lucide/dist/esm/icons/repeat.mjs';
import { lineIcon } from './lineIcon';

export const TradeRequest = lineIcon(drawing);
