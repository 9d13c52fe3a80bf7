/*
 * Makes the management icon from Lucide's briefcase, with no weight preset.
 */
import drawing from 'lucide/dist/esm/icons/briefcase.mjs';
import { lineIcon } from './lineIcon';

export const Management = lineIcon(drawing);
