/*
 * Lucide's `eighth-notes` as an icon; importing it hides the browser's global `Audio`.
 */
import drawing from 'lucide/dist/esm/icons/eighth-notes.mjs';
import { lineIcon } from './lineIcon';

export const Audio = lineIcon(drawing);
