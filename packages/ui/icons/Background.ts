/*
 * Shows a background as Lucide's `image-up`, a picture with an upward arrow.
 */
import drawing from 'lucide/dist/esm/icons/image-up.mjs';
import { lineIcon } from './lineIcon';

export const Background = lineIcon(drawing);
