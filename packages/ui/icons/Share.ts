/*
 * Makes the share icon from Lucide's share-2, the three linked dots.
 */
import drawing from 'lucide/dist/esm/icons/share-2.mjs';
import { lineIcon } from './lineIcon';

export const Share = lineIcon(drawing);
