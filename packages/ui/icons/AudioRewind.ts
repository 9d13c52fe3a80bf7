/*
 * Lucide's `rewind` drawing as an icon, the solid counterpart of `AudioForward`.
 */
import drawing from 'lucide/dist/esm/icons/rewind.mjs';
import { lineIcon } from './lineIcon';

export const AudioRewind = lineIcon(drawing, { solid: true });
