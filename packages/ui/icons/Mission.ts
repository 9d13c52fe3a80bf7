/*
 * Makes the mission icon from Lucide's target, whose rings stay unfilled.
 */
import drawing from 'lucide/dist/esm/icons/target.mjs';
import { lineIcon } from './lineIcon';

export const Mission = lineIcon(drawing);
