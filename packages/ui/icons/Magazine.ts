/*
 * Makes the magazine icon from Lucide's open book, the one without text.
 */
import drawing from 'lucide/dist/esm/icons/book-open.mjs';
import { lineIcon } from './lineIcon';

export const Magazine = lineIcon(drawing);
