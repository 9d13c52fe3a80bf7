/*
 * Lucide's `circle-exclamation-point` as an icon; importing it hides the global `Error` there.
 */
import drawing from 'lucide/dist/esm/icons/circle-exclamation-point.mjs';
import { lineIcon } from './lineIcon';

export const Error = lineIcon(drawing);
