/*
 * Shows a character as a face, using Lucide's `face-slightly-smiling` drawing.
 */
import drawing from 'lucide/dist/esm/icons/face-slightly-smiling.mjs';
import { lineIcon } from './lineIcon';

export const Character = lineIcon(drawing);
