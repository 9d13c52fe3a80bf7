/*
 * Makes the merchandise icon from Lucide's shirt, drawn as an outline.
 */
import drawing from 'lucide/dist/esm/icons/shirt.mjs';
import { lineIcon } from './lineIcon';

export const Merch = lineIcon(drawing);
