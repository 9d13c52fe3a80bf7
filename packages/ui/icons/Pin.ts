/*
 * Makes the pin from Lucide's map-pin, in outline; Spot is a filled one.
 */
import drawing from 'lucide/dist/esm/icons/map-pin.mjs';
import { lineIcon } from './lineIcon';

export const Pin = lineIcon(drawing);
