/*
 * Makes the reply icon from Lucide's square speech bubble with dots.
 */
import drawing from 'lucide/dist/esm/icons/message-square-more.mjs';
import { lineIcon } from './lineIcon';

export const Reply = lineIcon(drawing);
