/*
 * Makes the icon for hints from Lucide's light bulb; Tip shows coins.
 */
import drawing from 'lucide/dist/esm/icons/lightbulb.mjs';
import { lineIcon } from './lineIcon';

export const Tips = lineIcon(drawing);
