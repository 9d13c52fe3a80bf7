/*
 * Makes the ticket icon from Lucide's drawing of the same name.
 */
import drawing from 'lucide/dist/esm/icons/ticket.mjs';
import { lineIcon } from './lineIcon';

export const Ticket = lineIcon(drawing);
