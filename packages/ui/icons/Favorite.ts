/*
 * Shows a favourite as a star, while `Like` draws a heart.
 */
import drawing from 'lucide/dist/esm/icons/star.mjs';
import { lineIcon } from './lineIcon';

export const Favorite = lineIcon(drawing);
