/*
 * Makes the market icon from Lucide's handshake, not from a shop.
 */
import drawing from 'lucide/dist/esm/icons/handshake.mjs';
import { lineIcon } from './lineIcon';

export const Market = lineIcon(drawing);
