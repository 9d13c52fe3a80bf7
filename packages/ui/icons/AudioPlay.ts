/*
 * Lucide's `play` drawing as an icon, requested in its solid form.
 */
import drawing from 'lucide/dist/esm/icons/play.mjs';
import { lineIcon } from './lineIcon';

export const AudioPlay = lineIcon(drawing, { solid: true });
