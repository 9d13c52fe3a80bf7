/*
 * Lucide's loudspeaker with sound waves, as the counterpart of `AudioOff`.
 */
import drawing from 'lucide/dist/esm/icons/volume-2.mjs';
import { lineIcon } from './lineIcon';

export const AudioOn = lineIcon(drawing);
