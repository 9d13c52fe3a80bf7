/*
 * Makes an icon component of Lucide's calendar sheet with marked days.
 */
import drawing from 'lucide/dist/esm/icons/calendar-days.mjs';
import { lineIcon } from './lineIcon';

export const Calendar = lineIcon(drawing);
