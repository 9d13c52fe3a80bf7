/*
 * Lucide's check mark inside a circle, drawn as a line icon.
 */
import drawing from 'lucide/dist/esm/icons/circle-check.mjs';
import { lineIcon } from './lineIcon';

export const CheckCircle = lineIcon(drawing);
