/*
 * Shows item details as a written scroll, using Lucide's `scroll-text` drawing.
 */
import drawing from 'lucide/dist/esm/icons/scroll-text.mjs';
import { lineIcon } from './lineIcon';

export const ItemInfo = lineIcon(drawing);
