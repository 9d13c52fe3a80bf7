/*
 * Lucide's question mark in a speech bubble; `Help` has a plain circle.
 */
import drawing from 'lucide/dist/esm/icons/message-circle-question-mark.mjs';
import { lineIcon } from './lineIcon';

export const Inquiry = lineIcon(drawing);
