/*
 * Makes the mail icon from Lucide's envelope, drawn as unfilled lines.
 */
import drawing from 'lucide/dist/esm/icons/mail.mjs';
import { lineIcon } from './lineIcon';

export const Mail = lineIcon(drawing);
