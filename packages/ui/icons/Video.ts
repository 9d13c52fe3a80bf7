/*
 * Makes the video icon from Lucide's clapperboard, drawn as unfilled lines.
 */
import drawing from 'lucide/dist/esm/icons/clapperboard.mjs';
import { lineIcon } from './lineIcon';

export const Video = lineIcon(drawing);
