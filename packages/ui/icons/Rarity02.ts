/*
 * Makes this rarity icon from Lucide's sparkles, drawn as unfilled lines.
 */
import drawing from 'lucide/dist/esm/icons/sparkles.mjs';
import { lineIcon } from './lineIcon';

export const Rarity02 = lineIcon(drawing);
