/*
 * Makes the counterpart of Magazine from Lucide's open book with text lines.
 */
import drawing from 'lucide/dist/esm/icons/book-open-text.mjs';
import { lineIcon } from './lineIcon';

export const MagazineOn = lineIcon(drawing);
