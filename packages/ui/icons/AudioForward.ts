/*
 * Lucide's `fast-forward` drawing as an icon, requested in its solid form.
 */
import drawing from 'lucide/dist/esm/icons/fast-forward.mjs';
import { lineIcon } from './lineIcon';

export const AudioForward = lineIcon(drawing, { solid: true });
