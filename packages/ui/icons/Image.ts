/*
 * Lucide's picture drawing as an icon; importing it hides the global `Image`.
 */
import drawing from 'lucide/dist/esm/icons/image.mjs';
import { lineIcon } from './lineIcon';

export const Image = lineIcon(drawing);
