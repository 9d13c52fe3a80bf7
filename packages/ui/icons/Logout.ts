/*
 * Makes the logout icon from Lucide's log-out drawing, as unfilled lines.
 */
import drawing from 'lucide/dist/esm/icons/log-out.mjs';
import { lineIcon } from './lineIcon';

export const Logout = lineIcon(drawing);
