/*
 * Lucide's question mark in a circle; `Inquiry` has a speech bubble.
 */
import drawing from 'lucide/dist/esm/icons/circle-question-mark.mjs';
import { lineIcon } from './lineIcon';

export const Help = lineIcon(drawing);
