/*
 * Makes the timer icon from Lucide's stopwatch, drawn as unfilled lines.
 */
import drawing from 'lucide/dist/esm/icons/timer.mjs';
import { lineIcon } from './lineIcon';

export const Timer = lineIcon(drawing);
