/*
 * Lucide's `pause` drawing as an icon, requested in its solid form.
 */
import drawing from 'lucide/dist/esm/icons/pause.mjs';
import { lineIcon } from './lineIcon';

export const AudioPause = lineIcon(drawing, { solid: true });
