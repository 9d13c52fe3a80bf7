/*
 * Lucide's loudspeaker with a cross beside it, as an icon.
 */
import drawing from 'lucide/dist/esm/icons/volume-x.mjs';
import { lineIcon } from './lineIcon';

export const AudioOff = lineIcon(drawing);
